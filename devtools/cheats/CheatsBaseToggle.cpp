#include "devtools/cheats/CheatsBaseToggle.h"

namespace devtools
{

using namespace engine;

void CheatsBaseToggle::Describe(TypeBuilder<CheatsBaseToggle>& type)
{
    type.Base<Component>()
        .Field("toggle", &CheatsBaseToggle::SelectionModeToggle)
        .Field("toggleGraphic", &CheatsBaseToggle::_graphic)
        .Field("selectionMode", &CheatsBaseToggle::_selectionModeEnabled);
}

void CheatsBaseToggle::OnCreate()
{
    SelectionModeToggle->Owner().SetActive(_selectionModeEnabled);
    SelectionModeToggle->OnValueChanged.Add({this, &CheatsBaseToggle::OnToggleChanged});
    SetSelectionModeEnabled(false);
}

void CheatsBaseToggle::OnStart()
{
    Component::OnStart();
    SelectionModeToggle->SetOn(false);
    RefreshGraphic();
}

void CheatsBaseToggle::SetSelectionModeEnabled(bool enabled)
{
    if (enabled == _selectionModeEnabled)
        return;
    _selectionModeEnabled = enabled;
    SelectionModeToggle->Owner().SetActive(enabled);
    HandleSelectionModeChange();
    RefreshGraphic();
}

void CheatsBaseToggle::SetSelected(bool selected)
{
    SelectionModeToggle->SetOnSilently(selected);
    OnToggleChanged();
}

void CheatsBaseToggle::OnToggleChanged()
{
    RefreshGraphic();
    OnToggleChangeEvent(*SelectionModeToggle);
    HandleSelectionChange();
}

void CheatsBaseToggle::RefreshGraphic()
{
    if (_graphic)
        _graphic->SetAlpha(ToggleAlpha(IsSelected(), _selectionModeEnabled));
}

} // namespace devtools
