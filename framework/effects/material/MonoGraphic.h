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

    Color GetColor() { return Prepared().GetColor(); }
    void SetColor(const Color& color) { Prepared().SetColor(color); }
    Sprite* GetSprite() { return Prepared().GetSprite(); }
    void SetSprite(Sprite* sprite) { Prepared().SetSprite(sprite); }

    Tween DOColor(const Color& color, float animationTime);
    Tween DOFade(float value, float animationTime);

    void OnCreate() override { Prepared(); }

private:
    RendererWrapper& Prepared(); // renderers may have been added since
    RendererWrapper _wrapper;
};

} // namespace velk
