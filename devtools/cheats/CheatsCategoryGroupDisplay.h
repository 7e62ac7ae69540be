#pragma once

#include <optional>

#include "devtools/cheats/CheatsBaseToggle.h"
#include "engine/ui/Text.h"

namespace devtools
{

// The rows of one category, below their header.
class CheatsCategoryGroupDisplay : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatsCategoryGroupDisplay>& type);

    engine::Ref<engine::SceneObject> Container;
    engine::Ref<engine::Toggle> SelectionToggle;
    engine::Ref<engine::AText> Header; // may be null
    std::vector<engine::Ref<engine::SceneObject>> EnabledDuringSelectionMode;

    std::optional<std::string> HeaderText() const;
    void SetHeaderText(const std::string& text);
    bool IsSelected() const { return SelectionToggle->IsOn(); }
    void SetSelected(bool selected);
    bool SelectionModeEnabled() const { return _selectionModeEnabled; }
    void SetSelectionModeEnabled(bool enabled);

private:
    engine::Ref<engine::Graphic> _graphic; // the toggle's mark
    bool _selectionModeEnabled = true;
};

} // namespace devtools
