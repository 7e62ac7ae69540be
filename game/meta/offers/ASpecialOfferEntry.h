#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "framework/data/timers/TimerController.h"
#include "framework/view/behaviours/ParentViewBehaviour.h"
#include "game/meta/offers/SpecialOfferContext.h"

namespace game
{

class GameModeDefinition;

// Opens the running offer when tapped. It is shown in the main game for as long as the offer's time runs.
// Once tapped, it stays in place while the window is open, even if the offer ends meanwhile.
class ASpecialOfferEntry : public ParentViewBehaviour
{
public:
    static void Describe(TypeBuilder<ASpecialOfferEntry>& type);

    using ParentViewBehaviour::OnShowView;
    void OnShowView(BaseParentViewBehaviour* parentView) override;
    void OnShow() override;

protected:
    static bool IsOfferRunning();
    static bool IsMainMode();

    virtual void SetPresent(bool present, bool animate) = 0;
    virtual SpecialOfferSource Source() const = 0;
    virtual void OnClicked();

private:
    void UpdateShowState(bool animate);
    void OnModeStartsChanging(GameModeDefinition*);
    void OnModeChanged();
    void OnTimerStateChange(TimerState newState);
    void OnTimeChange(double seconds);
    void OnWindowClosed(std::optional<SpecialOfferWindowResult> result);

    Ref<Button> _offerButton;
    Ref<AText> _timeText; // may be null
    bool _buttonClicked = false;
    bool _isModeChanging = false; // there is no board to show it on
};

} // namespace game
