#pragma once

#include "engine/base/Color.h"
#include "engine/core/SpawnPool.h"
#include "engine/ui/Canvas.h"
#include "framework/core/Singleton.h"
#include "framework/view/window/IWindowManager.h"
#include "game/model/terms/GameModeTermSelector.h"

namespace game
{

// Short lines that rise and fade where the player touched, to say why something can't be done, or that it was
// done.
//
//     HintMessagesManager::Refuse(slot, HintMessagesManager::TrackIsFullTerm());
class HintMessagesManager : public Singleton<HintMessagesManager>
{
public:
    static void Describe(TypeBuilder<HintMessagesManager>& type);

    static std::string AllSlotsOccupiedTerm() { return Instance()->_allSlotsOccupiedTerm.Term(); }
    static std::string TrackIsFullTerm() { return Instance()->_trackIsFullTerm.Term(); }
    static std::string TryAgainLaterTerm() { return Instance()->_tryAgainLaterTerm.Term(); }
    static std::string UnavailableOfflineTerm() { return Instance()->_unavailableOfflineTerm.Term(); }
    static std::string QuestNotFinishedTerm() { return Instance()->_questNotFinishedTerm.Term(); }
    static std::string NothingToMergeTerm() { return Instance()->_nothingToMergeTerm.Term(); }
    static std::string InsufficientFundsTerm() { return Instance()->_insufficientFundsTerm.Term(); }
    static std::string DeliveredTerm() { return Instance()->_deliveredTerm.Term(); }
    static Color ColorNegative() { return Instance()->_colorNegative; }

    static void SpawnMessage(const std::string& term, const Color& color, glm::vec3 position,
                             const Canvas& canvas);
    // Tells the player why a touch on this object does nothing.
    static void Refuse(const SceneObject& object, const std::string& term);
    // For buttons that take diamonds or show a video. In an event that is over, where an open window still
    // keeps the player, what they get would be lost. Returns false anywhere else.
    static bool RefuseIfEventIsOver(const SceneObject& button);
    // Tells the player what a touch on this object has done, where they can't see it.
    static void Confirm(const SceneObject& object, const std::string& term);
    static void Despawn(SceneObject& message);

    void OnStart() override;

private:
    void OnWindowEvent(WindowEventType type, WindowDetail* window);
    void DismissLatest();
    static void Show(const std::string& term, const Color& color, glm::vec3 position, const Canvas& canvas);

    Ref<SceneObject> _template;
    Ref<SpawnPool> _pool;
    GameModeTermSelector _allSlotsOccupiedTerm, _trackIsFullTerm, _tryAgainLaterTerm, _unavailableOfflineTerm,
        _questNotFinishedTerm, _nothingToMergeTerm, _insufficientFundsTerm, _deliveredTerm, _eventOverTerm;
    Color _colorNegative, _colorPositive;
    Ref<SceneObject> _latestMessage;
};

} // namespace game
