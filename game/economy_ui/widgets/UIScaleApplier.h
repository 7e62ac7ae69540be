#pragma once

#include "engine/ui/Canvas.h"
#include "game/Framework.h"

namespace game
{

// The remote value "ui_scale" makes the interface smaller.
class AUIScaleApplier : public Component
{
public:
    static void Describe(TypeBuilder<AUIScaleApplier>& type) { type.Base<Component>(); }
    static float Scale(); // above 0, up to 1
    void OnStart() override;

protected:
    virtual void Apply(float scale) = 0;
};

class UICanvasScaleApplier : public AUIScaleApplier
{
public:
    static void Describe(TypeBuilder<UICanvasScaleApplier>& type);

protected:
    void Apply(float scale) override;

private:
    Ref<CanvasScaler> _targetCanvasScaler;
    glm::vec2 _baseRefSize{720, 1280};
};

class UITransformScaleApplier : public AUIScaleApplier
{
protected:
    void Apply(float scale) override { Owner().SetLocalScale(scale); }
};

} // namespace game
