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
    virtual float GetScrolled(const SceneObject& content) const = 0; // away from the start
    virtual float GetPrimaryAxisSizeComponent(const SceneObject& object) const = 0;
    virtual glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const = 0;
    virtual glm::vec2 StartPivot() const = 0; // the edge that the fog lies at

private:
    void OnScrollPosChanged();

    Ref<ScrollView> _scrollRect; // without one: that on its own object
    float _thresholdOverflow = 10;
    Ref<SceneObject> _startFog, _endFog; // each may be none
};

class HorizontalScrollerFogController : public AScrollerFogController
{
public:
    static void Describe(TypeBuilder<HorizontalScrollerFogController>& type)
    {
        type.Base<AScrollerFogController>();
    }

protected:
    float GetScrolled(const SceneObject& content) const override { return -content.AnchoredPosition().x; }
    float GetPrimaryAxisSizeComponent(const SceneObject& object) const override { return object.Size().x; }
    glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const override { return {scale, 1, 1}; }
    glm::vec2 StartPivot() const override { return {0, 0.5f}; }
};

class VerticalScrollerFogController : public AScrollerFogController
{
public:
    static void Describe(TypeBuilder<VerticalScrollerFogController>& type)
    {
        type.Base<AScrollerFogController>();
    }

protected:
    float GetScrolled(const SceneObject& content) const override { return content.AnchoredPosition().y; }
    float GetPrimaryAxisSizeComponent(const SceneObject& object) const override { return object.Size().y; }
    glm::vec3 GetScaleVectorAlongPrimaryAxis(float scale) const override { return {1, scale, 1}; }
    glm::vec2 StartPivot() const override { return {0.5f, 1}; }
};

} // namespace game
