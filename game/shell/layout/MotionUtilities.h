#pragma once

#include <glm/vec2.hpp>

#include "engine/core/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Texture.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// A column that stacks upwards: the last child on top.
class VerticalLayoutGroupInverted : public VerticalLayoutGroup
{
public:
    static void Describe(TypeBuilder<VerticalLayoutGroupInverted>& type) { type.Base<VerticalLayoutGroup>(); }
    VerticalLayoutGroupInverted();

protected:
    bool IsReversed() const override { return true; }
};

// Pulls a value towards another one, past it and back.
class Vector2Spring
{
public:
    Vector2Spring(glm::vec2 start, float strength, float damping)
        : Strength(strength), Damping(damping), TargetValue(start), _value(start)
    {
    }

    float Strength, Damping; // what is left of the speed after a second
    glm::vec2 TargetValue;

    glm::vec2 Value() const { return _value; }
    glm::vec2 Velocity() const { return _velocity; }
    void SetValueImmediate(glm::vec2 value);
    void Update(float seconds);

private:
    glm::vec2 _value;
    glm::vec2 _velocity{0.f};
};

// Keeps an object at its height while its parent jumps; it eases back to its place.
class VerticalStabilizer : public Component
{
public:
    static void Describe(TypeBuilder<VerticalStabilizer>& type);

    float Weight = 0.3f; // of the way back, in each fixed step
    float YLimit = 10;   // from its place

    void OnStart() override;
    void OnFixedStep() override;

private:
    float _lastYPos = 0; // in the world
};

// Lets the parts of a window appear one after the other.
class WindowElementsPopInAnimator : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<WindowElementsPopInAnimator>& type);
    void OnShow() override;

private:
    struct PopInSettings
    {
        static void Describe(TypeBuilder<PopInSettings>& type);
        Ref<SceneObject> ElementTransform;
        bool OverrideDelay = false;
        float DelayOverride = 0; // seconds after the one before
        bool SkipIfInactive = false;
    };

    std::vector<PopInSettings> _elementsToAnimate;
    float _initialDelay = 0.2f;
    float _elementPopInDuration = 0.5f;
    float _elementPopInInterval = 0.3f;
};

// An image in four colours that run into each other.
class SmoothGradient : public Image
{
public:
    static void Describe(TypeBuilder<SmoothGradient>& type);

    Color TopLeftColor{0, 0, 0, 0}, TopRightColor{0, 0, 0, 0};
    Color BottomLeftColor{0, 0, 0, 1}, BottomRightColor{0, 0, 0, 1};

    void Fill(MeshBuffer& mesh) override;
};

// Shows another part of its picture, or repeats it.
class ImageWithOverriddenUvs : public Image
{
public:
    static void Describe(TypeBuilder<ImageWithOverriddenUvs>& type);

    float MinU = 0, MaxU = 1, MinV = 0, MaxV = 1;

    float TransformU(float u) const { return MinU + (MaxU - MinU) * u; }
    float TransformV(float v) const { return MinV + (MaxV - MinV) * v; }
    void Fill(MeshBuffer& mesh) override;
};

// Degrees from one direction round to another. It may pass through 0.
struct AngleRange
{
    static void Describe(TypeBuilder<AngleRange>& type);

    float From = 0, To = 0;

    bool Contains(float angle) const;
    static float To360Range(float angle);
};

// Who grows from nothing to its full size as it appears.
class IGrowsWhenShown
{
public:
    virtual ~IGrowsWhenShown() = default;
};

namespace TransformUtils
{

// Gives the object and its parents their full size where one of them has none or is still growing, so that it
// can be measured. True when something was changed; the actions undo it.
bool EnsureNonZeroScale(SceneObject& object, std::vector<Action<>>& revertActions);

} // namespace TransformUtils

namespace CanvasHelper
{

// Where something on one canvas has to stand to be seen at the same place on another.
glm::vec3 TransformPosition(const SceneObject& source, const Canvas& target);
glm::vec3 TransformPosition(glm::vec3 position, const Canvas& source, const Canvas& target);

} // namespace CanvasHelper

namespace Texture2DExtensions
{

// A copy of a run-time picture whose pixels can be read.
Ref<Texture> ToReadable(const Texture& texture);

} // namespace Texture2DExtensions

} // namespace game
