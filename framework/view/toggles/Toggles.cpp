#include "framework/view/toggles/Toggles.h"

namespace velk
{

void AToggleableBehaviour::Describe(TypeBuilder<AToggleableBehaviour>& type)
{
    type.Base<Component>().Field("state", &AToggleableBehaviour::_state);
}

// ---- Objects ------------------------------------------------------------------------------------

void ToggleAnimator::Describe(TypeBuilder<ToggleAnimator>& type)
{
    type.Base<AToggleableBehaviour>()
        .Field("animator", &ToggleAnimator::_targetAnimator)
        .Field("restart", &ToggleAnimator::_restartAnimWhenTurnedOn)
        .Field("stateName", &ToggleAnimator::_stateName);
}

void ToggleAnimator::SetState(bool state)
{
    const bool isTurnedOn = state && !State();
    AToggleableBehaviour::SetState(state);
    if (isTurnedOn && _restartAnimWhenTurnedOn && _targetAnimator)
        _targetAnimator->Play(_stateName);
}

void ToggleAnimator::UpdateState()
{
    if (_targetAnimator)
        _targetAnimator->SetEnabled(State());
}

void ToggleBehaviour::Describe(TypeBuilder<ToggleBehaviour>& type)
{
    type.Base<AToggleableBehaviour>().Field("target", &ToggleBehaviour::_targetBehaviour, Field::Main);
}

void ToggleBehaviour::UpdateState()
{
    if (_targetBehaviour)
        _targetBehaviour->SetEnabled(State());
}

void ToggleSceneObject::Describe(TypeBuilder<ToggleSceneObject>& type)
{
    type.Base<AToggleableBehaviour>()
        .Field("on", &ToggleSceneObject::_onSceneObject)
        .Field("off", &ToggleSceneObject::_offSceneObject);
}

void ToggleSceneObject::UpdateState()
{
    if (_onSceneObject)
        _onSceneObject->SetActive(State());
    if (_offSceneObject)
        _offSceneObject->SetActive(!State());
}

// ---- Pictures and texts -------------------------------------------------------------------------

void AToggleGraphic::Describe(TypeBuilder<AToggleGraphic>& type)
{
    type.Base<AToggleableBehaviour>()
        .Field("visibleOn", &AToggleGraphic::_visibleOnState)
        .Field("visibleOff", &AToggleGraphic::_visibleOffState)
        .Field("changeColor", &AToggleGraphic::_changeColor)
        .Field("onColor", &AToggleGraphic::_onStateColor)
        .Field("offColor", &AToggleGraphic::_offStateColor)
        .Field("onStyle", &AToggleGraphic::_onColor)
        .Field("offStyle", &AToggleGraphic::_offColor);
}

void AToggleGraphic::UpdateState()
{
    auto* graphic = Owner().Get<Graphic>();
    if (!graphic)
        return;
    const bool isVisible = State() ? _visibleOnState : _visibleOffState;
    graphic->SetEnabled(isVisible);
    if (isVisible)
        Draw(*graphic);
}

void AToggleGraphic::Draw(Graphic& graphic)
{
    if (!_changeColor)
        return;
    if (!_onColor && !_offColor)
        graphic.SetColor(State() ? _onStateColor : _offStateColor);
    else if (const Ref<ColorStylePreset>& style = State() ? _onColor : _offColor)
        graphic.SetColor(style->Color);
}

void ToggleImage::Describe(TypeBuilder<ToggleImage>& type)
{
    type.Base<AToggleGraphic>()
        .Field("changeSprite", &ToggleImage::_changeSprite)
        .Field("onSprite", &ToggleImage::_onSprite)
        .Field("offSprite", &ToggleImage::_offSprite)
        .Field("onSpriteStyle", &ToggleImage::_onStyle)
        .Field("offSpriteStyle", &ToggleImage::_offStyle);
}

void ToggleImage::Draw(Graphic& graphic)
{
    auto* image = dynamic_cast<Image*>(&graphic);
    if (image && _changeSprite)
    {
        if (!_onStyle && !_offStyle)
            image->SetSprite(State() ? _onSprite : _offSprite);
        else if (const Ref<SpriteStylePreset>& style = State() ? _onStyle : _offStyle)
            image->SetSprite(style->Sprite);
    }
    AToggleGraphic::Draw(graphic);
}

// ---- Several ------------------------------------------------------------------------------------

void ToggleItems::Describe(TypeBuilder<ToggleItems>& type)
{
    type.Base<AToggleableBehaviour>().Field("items", &ToggleItems::Items);
}

void ToggleItems::UpdateState()
{
    for (int i = 0; i < int(Items.size()); ++i)
        SetToggleableAt(i, State());
}

void ToggleItems::SetToggleableAt(int index, bool state)
{
    Items[index]->SetState(state);
}

void ToggleItemsGroup::Describe(TypeBuilder<ToggleItemsGroup>& type)
{
    type.Base<ToggleItems>()
        .Field("startIndex", &ToggleItemsGroup::_startIndex)
        .Field("count", &ToggleItemsGroup::_count);
}

void ToggleItemsGroup::Setup(bool state, int startIndex, int count)
{
    _startIndex = startIndex;
    _count = count;
    SetState(state);
}

void ToggleItemsGroup::SetToggleableAt(int index, bool)
{
    const bool isInRange = index >= _startIndex && (_count < 0 || index < _startIndex + _count);
    ToggleItems::SetToggleableAt(index, isInRange);
}

// ---- Variables ----------------------------------------------------------------------------------

void ToggleByBoolVariable::Describe(TypeBuilder<ToggleByBoolVariable>& type)
{
    type.Base<Component>()
        .Field("variable", &ToggleByBoolVariable::_variableToggle)
        .Field("toggle", &ToggleByBoolVariable::_toggleableBehaviour);
}

void ToggleByBoolVariable::OnCreate()
{
    _variableToggle->RegisterAutoUpdate({this, &ToggleByBoolVariable::OnVariableChanged});
}

void ToggleByBoolVariable::OnDestroy()
{
    _variableToggle->UnregisterAutoUpdate({this, &ToggleByBoolVariable::OnVariableChanged});
}

void ToggleByBoolVariable::OnVariableChanged(VariableOf<bool>& variable, bool)
{
    if (_toggleableBehaviour)
        _toggleableBehaviour->SetState(variable.Value());
}

} // namespace velk
