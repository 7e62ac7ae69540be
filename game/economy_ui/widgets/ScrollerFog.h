#pragma once

#include "engine/ui/ScrollView.h"
#include "game/Framework.h"

namespace game
{

// Fog over the ends of a list, shown where more of it is hidden.
class AScrollerFogController : public Component
{
public:
    static void Describe(TypeBuilder<AScrollerFogController>& type);

    void OnCreate() override;
    void OnEnable() override;

protected:
    // How far the content has been scrolled when it is at `position`.
    virtual float GetPrimaryAxisComponent(glm::vec2 position) const = 0;
    virtual float GetPrimaryAxisSizeComponent(const SceneObject& object) const = 0;
    virtual glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const = 0;
    virtual void SetupPivots() = 0; // at the edge that a fog grows from; the one at the end is rotated
    void SetPivots(glm::vec2 pivot) const;

    Ref<SceneObject> StartFog, EndFog; // each may be null

private:
    void OnScrollPosChanged();

    Ref<ScrollView> _scrollRect; // if null, the one on the same object
    float _thresholdOverflow = 10;
};

class HorizontalScrollerFogController : public AScrollerFogController
{
protected:
    float GetPrimaryAxisComponent(glm::vec2 position) const override { return -position.x; }
    float GetPrimaryAxisSizeComponent(const SceneObject& object) const override { return object.Size().x; }
    glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const override { return {scale, 1, 1}; }
    void SetupPivots() override { SetPivots({0, 0.5f}); }
};

class VerticalScrollerFogController : public AScrollerFogController
{
protected:
    float GetPrimaryAxisComponent(glm::vec2 position) const override { return position.y; }
    float GetPrimaryAxisSizeComponent(const SceneObject& object) const override { return object.Size().y; }
    glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const override { return {1, scale, 1}; }
    void SetupPivots() override { SetPivots({0.5f, 0}); }
};

} // namespace game
