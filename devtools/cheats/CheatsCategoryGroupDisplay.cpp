#include "devtools/cheats/CheatsCategoryGroupDisplay.h"

namespace devtools
{

using namespace engine;

void CheatsCategoryGroupDisplay::Describe(TypeBuilder<CheatsCategoryGroupDisplay>& type)
{
    using Self = CheatsCategoryGroupDisplay;
    type.Base<Component>()
        .Field("container", &Self::Container)
        .Field("toggle", &Self::SelectionToggle)
        .Field("toggleGraphic", &Self::_graphic)
        .Field("header", &Self::Header)
        .Field("enabledDuringSelectionMode", &Self::EnabledDuringSelectionMode);
}

std::optional<std::string> CheatsCategoryGroupDisplay::HeaderText() const
{
    return Header ? std::optional(Header->GetText()) : std::nullopt;
}

void CheatsCategoryGroupDisplay::SetHeaderText(const std::string& text)
{
    if (Header)
        Header->SetText(text);
}

void CheatsCategoryGroupDisplay::SetSelected(bool selected)
{
    SelectionToggle->SetOn(selected);
    if (_graphic)
        _graphic->SetAlpha(ToggleAlpha(selected, _selectionModeEnabled));
}

void CheatsCategoryGroupDisplay::SetSelectionModeEnabled(bool enabled)
{
    if (enabled == _selectionModeEnabled)
        return;
    _selectionModeEnabled = enabled;
    for (const Ref<SceneObject>& object : EnabledDuringSelectionMode)
        object->SetActive(enabled);
}

} // namespace devtools
