#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// As wide as a phone, or as its width where the parent has room for all of it. It stays in the middle.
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
