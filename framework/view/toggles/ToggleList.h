#pragma once

#include "framework/core/scene/SceneBehaviours.h"
#include "framework/view/toggles/AToggleableBehaviour.h"

namespace velk
{

enum class VisibilityChange
{
    Ignore,
    Activate,
    Deactivate, // both apply to the object
    Enable,
    Disable // both apply to its picture and text
};

// What a state does to one object. An object that gets hidden keeps its look.
class Togglable : public IToggleable
{
public:
    static void Describe(TypeBuilder<Togglable>& type);

    Ref<SceneObject> Target;

    bool State() const override { return _state; }
    void SetState(bool state) override;

private:
    struct Look
    {
        static void Describe(TypeBuilder<Look>& type);
        VisibilityChange Visibility = VisibilityChange::Ignore;
        Ref<SpriteStylePreset> Sprite; // if null, unchanged
        Ref<ColorStylePreset> Color;   // if null, unchanged
    };
    bool ApplyVisibility(VisibilityChange change) const; // returns false if hidden

    Look _on, _off;
    bool _state = false;
};

class ToggleList : public AToggleableBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleList>& type);

protected:
    void UpdateState() override;

private:
    std::vector<Togglable> _toggles;
    std::vector<Ref<AToggleableBehaviour>> _toggleableBehaviours;
};

} // namespace velk
