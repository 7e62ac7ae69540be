#pragma once

#include "engine/ui/ScrollView.h"
#include "game/Framework.h"

namespace game
{

// Fog over the ends of a list, where more of it lies hidden.
class AScrollerFogController : public Component
{
public:
    static void Describe(TypeBuilder<AScrollerFogController>& type);

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

protected:
    // How far a content at this place has been scrolled.
    virtual float GetPrimaryAxisComponent(glm::vec2 place) const = 0;
    virtual float GetPrimaryAxisSizeComponent(const SceneObject& object) const = 0;
    virtual glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const = 0;
    virtual void
    SetupPivots() = 0; // at the edge that a fog grows from; that at the other end is turned round
    void SetPivots(glm::vec2 pivot) const;

    Ref<SceneObject> StartFog, EndFog; // each may be none

private:
    void OnScrollPosChanged();

    Ref<ScrollView> _scrollRect; // without one: that on its own object
    float _thresholdOverflow = 10;
};

class HorizontalScrollerFogController : public AScrollerFogController
{
protected:
    float GetPrimaryAxisComponent(glm::vec2 place) const override { return -place.x; }
    float GetPrimaryAxisSizeComponent(const SceneObject& object) const override { return object.Size().x; }
    glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const override { return {scale, 1, 1}; }
    void SetupPivots() override { SetPivots({0, 0.5f}); }
};

class VerticalScrollerFogController : public AScrollerFogController
{
protected:
    float GetPrimaryAxisComponent(glm::vec2 place) const override { return place.y; }
    float GetPrimaryAxisSizeComponent(const SceneObject& object) const override { return object.Size().y; }
    glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const override { return {1, scale, 1}; }
    void SetupPivots() override { SetPivots({0.5f, 0}); }
};

} // namespace game
