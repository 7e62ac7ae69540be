#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "game/Framework.h"

namespace game
{

struct EventNewUnitLevelWindowClosed;

// In an event based on a full game of its own: shows a button that leads to the game once the player has seen
// enough of the event, and invites them once at that moment.
class EventFullGameCrossPromoController : public Component
{
public:
    static void Describe(TypeBuilder<EventFullGameCrossPromoController>& type);

    void OnEnable() override;

private:
    void OnGameModeChanged() { Show(IsGameOffered()); }
    void OnApplicationPause(bool paused);
    bool IsGameOffered() const;
    void OnNewUnitWindowClosed(const EventNewUnitLevelWindowClosed& event);
    bool TryInvite();
    void OnPromptRejected() { Show(true); }
    void OnClick();

    void Show(bool show);

    Ref<CanvasGroup> _canvasGroup;
    Ref<Button> _fullGameButton; // may be null
    Ref<Image> _eventIcon;
    int _promptToDownloadAfterDiscoveringUnitLvl = 5;
    bool _hasOpenedInvitation = false; // with the button, since the invitation became due
};

} // namespace game
