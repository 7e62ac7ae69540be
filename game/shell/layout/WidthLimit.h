#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// As wide as its parent, up to a width. In a wider one it stays in the middle.
class WidthLimit : public Component
{
public:
    static void Describe(TypeBuilder<WidthLimit>& type);

    void OnCreate() override;

private:
    void Fit();

    float _width = 1080;
};

} // namespace game
