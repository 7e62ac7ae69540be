#include "game/shell/hints/HintMessagesManager.h"

#include "framework/core/scene/SceneObjectExtensions.h"
#include "framework/view/window/WindowManager.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/events/AEventManager.h"
#include "game/shell/hints/HintMessageController.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/SoundModel.h"

namespace game
{

void HintMessagesManager::Describe(TypeBuilder<HintMessagesManager>& type)
{
    using Self = HintMessagesManager;
    type.Base<Component>()
        .Field("template", &Self::_template)
        .Field("pool", &Self::_pool)
        .Field("allSlotsOccupied", &Self::_allSlotsOccupiedTerm)
        .Field("trackIsFull", &Self::_trackIsFullTerm)
        .Field("tryAgainLater", &Self::_tryAgainLaterTerm)
        .Field("unavailableOffline", &Self::_unavailableOfflineTerm)
        .Field("questNotFinished", &Self::_questNotFinishedTerm)
        .Field("nothingToMerge", &Self::_nothingToMergeTerm)
        .Field("insufficientFunds", &Self::_insufficientFundsTerm)
        .Field("delivered", &Self::_deliveredTerm)
        .Field("eventOver", &Self::_eventOverTerm)
        .Field("colorNegative", &Self::_colorNegative)
        .Field("colorPositive", &Self::_colorPositive);
}

void HintMessagesManager::OnStart()
{
    Singleton::OnStart();
    if (const Ref<WindowManager> windows = MergerGame::WindowMgr())
        windows->OnWindowEventSignal().Add({this, &HintMessagesManager::OnWindowEvent});
    GameMode::OnGameModeChanged().Add({this, &HintMessagesManager::DismissLatest});
}

// A message in a window doesn't come back when the window does.
void HintMessagesManager::OnWindowEvent(WindowEventType type, WindowDetail* window)
{
    const SceneObject* root = window ? window->RootSceneObject() : nullptr;
    if (type == WindowEventType::Closed && root && _latestMessage && _latestMessage->IsChildOf(*root))
        DismissLatest();
}

void HintMessagesManager::DismissLatest()
{
    if (_latestMessage)
        Despawn(*_latestMessage);
}

void HintMessagesManager::SpawnMessage(const std::string& term, const Color& color, glm::vec3 position,
                                       const Canvas& canvas)
{
    SoundModel::Play(&SoundModel::InsufficientFunds);
    Show(term, color, position, canvas);
}

void HintMessagesManager::Show(const std::string& term, const Color& color, glm::vec3 position,
                               const Canvas& canvas)
{
    HintMessagesManager& self = *Instance();
    self.DismissLatest(); // two can't be read at once, and the same one shouldn't pile up
    SceneObject& message = self._pool->Spawn(*self._template, &canvas.Owner());
    SetLayer(message, canvas.Owner().Layer(), true); // windows have a camera of their own
    message.SetPosition(position);
    self._latestMessage = &message;
    if (auto* controller = message.Get<HintMessageController>())
    {
        controller->SetTerm(term);
        controller->SetColor(color);
        controller->SetSortingLayer(canvas.SortingLayer());
    }
}

void HintMessagesManager::Refuse(const SceneObject& object, const std::string& term)
{
    if (const Canvas* canvas = Canvas::Of(object))
        SpawnMessage(term, ColorNegative(), object.Position(), *canvas);
}

bool HintMessagesManager::RefuseIfEventIsOver(const SceneObject& button)
{
    const Ref<AEventManager> events = AEventManager::Instance();
    const Ref<GameMode> mode = GameMode::Current();
    if (!events || !mode || !events->IsFinishing(*mode->Definition()))
        return false;
    Refuse(button, Instance()->_eventOverTerm.Term());
    return true;
}

void HintMessagesManager::Confirm(const SceneObject& object, const std::string& term)
{
    if (const Canvas* canvas = Canvas::Of(object))
        Show(term, Instance()->_colorPositive, object.Position(), *canvas);
}

void HintMessagesManager::Despawn(SceneObject& message)
{
    if (Ref<HintMessagesManager> manager = Instance())
        manager->_pool->Despawn(message);
}

} // namespace game
