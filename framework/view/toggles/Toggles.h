#pragma once

#include "engine/motion/Animator.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Image.h"
#include "framework/core/scene/SceneBehaviours.h"
#include "framework/data/variables/Variable.h"
#include "framework/view/toggles/AToggleableBehaviour.h"

namespace velk
{

// The animator runs only while on.
class ToggleAnimator : public AToggleableBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleAnimator>& type);
    void SetState(bool state) override;

protected:
    void UpdateState() override;

private:
    Ref<Animator> _targetAnimator;
    bool _restartAnimWhenTurnedOn = false;
    std::string _stateName;
};

class ToggleBehaviour : public AToggleableBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleBehaviour>& type);

protected:
    void UpdateState() override;

private:
    Ref<Component> _targetBehaviour;
};

// Shows one object while on and another while off; either may be null.
class ToggleSceneObject : public AToggleableBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleSceneObject>& type);

protected:
    void UpdateState() override;

private:
    Ref<SceneObject> _onSceneObject, _offSceneObject;
};

// Changes the visibility and colour of the picture or text on its own object. If either state has a colour
// style, colours come only from the styles, and a state without one leaves the colour as it is.
class AToggleGraphic : public AToggleableBehaviour
{
public:
    static void Describe(TypeBuilder<AToggleGraphic>& type);

protected:
    void UpdateState() override;
    virtual void Draw(Graphic& graphic);

private:
    bool _visibleOnState = true, _visibleOffState = true;
    bool _changeColor = false;
    Color _onStateColor{1, 1, 1};
    Color _offStateColor{0.5f, 0.5f, 0.5f};
    Ref<ColorStylePreset> _onColor, _offColor;
};

class ToggleText : public AToggleGraphic
{
};

class ToggleImage : public AToggleGraphic
{
public:
    static void Describe(TypeBuilder<ToggleImage>& type);

protected:
    void Draw(Graphic& graphic) override;

private:
    bool _changeSprite = false;
    Ref<Sprite> _onSprite, _offSprite;
    Ref<SpriteStylePreset> _onStyle, _offStyle; // same rule as for colours
};

// Passes its state on.
class ToggleItems : public AToggleableBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleItems>& type);
    std::vector<Ref<AToggleableBehaviour>> Items;

protected:
    void UpdateState() override;
    virtual void SetToggleableAt(int index, bool state);
};

// A range of items is on and the rest off, whatever its own state: three of five stars.
class ToggleItemsGroup : public ToggleItems
{
public:
    static void Describe(TypeBuilder<ToggleItemsGroup>& type);
    // A negative count means all items from `startIndex` on.
    virtual void Setup(bool state, int startIndex, int count);

protected:
    void SetToggleableAt(int index, bool state) override;

private:
    int _startIndex = 0;
    int _count = -1;
};

// Follows a variable.
class ToggleByBoolVariable : public Component
{
public:
    static void Describe(TypeBuilder<ToggleByBoolVariable>& type);
    void OnCreate() override;
    void OnDestroy() override;

private:
    void OnVariableChanged(VariableOf<bool>& variable, bool);

    Ref<BoolVariable> _variableToggle;
    Ref<AToggleableBehaviour> _toggleableBehaviour;
};

} // namespace velk
