#pragma once

#include "engine/motion/Tween.h"
#include "framework/effects/material/RendererWrapper.h"

namespace velk
{

// One interface to whatever draws its object: colour, picture, fading.
class MonoGraphic : public Component
{
public:
    static void Describe(TypeBuilder<MonoGraphic>& type);

    Color GetColor() { return GetWrapper().GetColor(); }
    void SetColor(const Color& color) { GetWrapper().SetColor(color); }
    Sprite* GetSprite() { return GetWrapper().GetSprite(); }
    void SetSprite(Sprite* sprite) { GetWrapper().SetSprite(sprite); }

    Tween DOColor(const Color& color, float animationTime);
    Tween DOFade(float value, float animationTime);

    void OnCreate() override { GetWrapper(); }

private:
    RendererWrapper& GetWrapper(); // looks for a renderer until there is one
    RendererWrapper _wrapper;
};

} // namespace velk
