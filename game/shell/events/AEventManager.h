#pragma once

#include "framework/core/Singleton.h"
#include "framework/view/localization/LocalizableString.h"
#include "game/shell/events/EventDefinition.h"

namespace game
{

// What other code can ask about live events; without a rotation there are none. Must exist before the first
// save is opened, because it decides which mode's saves are called "main".
class AEventManager : public Singleton<AEventManager>
{
public:
    static void Describe(TypeBuilder<AEventManager>& type);

    Ref<game::EventDefinitions> Definitions;
    Ref<GameModeDefinition> MainGameMode() const
    {
        return Definitions ? Definitions->MainGameMode : Ref<GameModeDefinition>();
    }
    const std::vector<Ref<EventDefinition>>& EventDefinitions() const;
    Ref<EventDefinition> GetEventByID(const std::string& id) const; // null if unknown

    virtual Ref<EventDefinition> CurrentEvent() const { return {}; }
    virtual Ref<EventDefinition> NextEvent() const { return {}; } // known while no event is running
    virtual Ref<EventDefinition> LastEvent() const { return {}; } // the last one that began
    virtual std::string CurrentEventID() const { return {}; }
    virtual std::string NextEventID() const { return {}; }
    virtual std::string LastEventID() const { return {}; }
    virtual int EventCounter() const { return 0; }
    // The earnings in the last event, once it is over and its progress has been deleted.
    virtual double LastEventEarnings() const { return 0; }
    // Until the running event ends or, if there is none, until the next one begins.
    virtual double GetSecondsRemaining() const { return 0; }
    // An event of this mode is over and its progress is about to be deleted: it can't be entered any more.
    virtual bool IsFinishing(const GameModeDefinition&) const { return false; }
    virtual double GetSecondsSinceEnd() const { return 0; } // of that event

    // The player knows that this event is running, so it needn't be announced at every start of the game.
    virtual bool IsAnnounced() const { return false; }

    int UnitLvlToUnlock() const;  // in the main game
    LocalizableString ReturnTerm; // names the way back to the main game

    Signal<EventDefinition*> SignalCurrentEventChanged, SignalNextEventChanged;
};

} // namespace game
