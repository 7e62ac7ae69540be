#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Makes an object `_width` wide if the parent has room for that, otherwise no wider than a phone. It stays in
// the middle.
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
