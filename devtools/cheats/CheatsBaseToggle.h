#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Toggle.h"

namespace devtools
{

// How strongly the mark of a toggle shows: faint while nothing can be selected.
constexpr float ToggleAlpha(bool isOn, bool selectionModeEnabled)
{
    return !isOn ? 0.f : selectionModeEnabled ? 1.f : 0.2f;
}

// A row that can be selected while its panel is in selection mode; its toggle is hidden otherwise.
class CheatsBaseToggle : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatsBaseToggle>& type);

    engine::Ref<engine::Toggle> SelectionModeToggle;
    engine::Action<engine::Toggle&> OnToggleChangeEvent;

    bool SelectionModeEnabled() const { return _selectionModeEnabled; }
    void SetSelectionModeEnabled(bool enabled);
    bool IsSelected() const { return SelectionModeToggle->IsOn(); }
    void SetSelected(bool selected); // notifies listeners, like a tap

    void OnCreate() override;
    void OnStart() override;

protected:
    virtual void HandleSelectionModeChange() {}
    virtual void HandleSelectionChange() {}

private:
    void RefreshGraphic();
    void OnToggleChanged();

    engine::Ref<engine::Graphic> _graphic; // the toggle's mark
    bool _selectionModeEnabled = false;
};

class CheatsToggleOptionsButton : public CheatsBaseToggle
{
public:
    static void Describe(engine::TypeBuilder<CheatsToggleOptionsButton>& type)
    {
        type.Base<CheatsBaseToggle>();
    }
};

} // namespace devtools
