#include "framework/view/notifications/InGameNotificationManager.h"

#include "framework/core/sequence/Actions.h"

namespace velk
{

// Moves the cards up to their places as long as there are any.
class IngameNotificationStacker : public ARoutineSequenceAction
{
public:
    explicit IngameNotificationStacker(InGameNotificationManager& manager) : _manager(&manager) {}

protected:
    Routine RoutineMethod() override
    {
        while (_manager && !_manager->_activeNotifications.empty())
        {
            _manager->ProcessWaitingList(); // destroyed cards may have made room
            _manager->RaiseCards();
            co_await NextFrame();
        }
    }

private:
    Ref<InGameNotificationManager> _manager;
};

void InGameNotificationManager::Describe(TypeBuilder<InGameNotificationManager>& type)
{
    using Self = InGameNotificationManager;
    type.Base<BaseParentViewBehaviour>()
        .Field("regInGlobalManager", &Self::_regInGlobalManager)
        .Field("template", &Self::_notificationTemplate)
        .Field("parent", &Self::_parentTransform)
        .Field("maxActive", &Self::_maxActiveNotifications)
        .Field("spacing", &Self::_spacing)
        .Field("speed", &Self::_speed);
}

void InGameNotificationManager::OnCreate()
{
    BaseParentViewBehaviour::OnCreate();
    if (_regInGlobalManager)
        AGame::RegisterService<IInGameNotificationManager>(this);
}

void InGameNotificationManager::OnStart()
{
    BaseParentViewBehaviour::OnStart();
    if (!_sequencer)
        Initialize(AGame::Service<ISequencer>());
}

void InGameNotificationManager::OnDestroy()
{
    AGame::UnregisterService<IInGameNotificationManager>(this);
    BaseParentViewBehaviour::OnDestroy();
}

void InGameNotificationManager::Initialize(Ref<ISequencer> sequencer)
{
    _sequencer = std::move(sequencer);
    for (int i = 0; i < _maxActiveNotifications; ++i) // show what was requested earlier
        ProcessWaitingList();
}

// ---- Requests ---------------------------------------------------------------------------------------

void InGameNotificationManager::RegisterListeners(IEventAggregator& events)
{
    events.Register<CustomNotificationEvent>({this, &InGameNotificationManager::OnNotificationEvent});
    events.Register<CustomLocalizedNotificationEvent>(
        {this, &InGameNotificationManager::OnLocalizedNotificationEvent});
    events.Register<CustomUniversalNotificationEvent>(
        {this, &InGameNotificationManager::OnUniversalNotificationEvent});
}

void InGameNotificationManager::UnRegisterListeners(IEventAggregator& events)
{
    events.Unregister<CustomNotificationEvent>({this, &InGameNotificationManager::OnNotificationEvent});
    events.Unregister<CustomLocalizedNotificationEvent>(
        {this, &InGameNotificationManager::OnLocalizedNotificationEvent});
    events.Unregister<CustomUniversalNotificationEvent>(
        {this, &InGameNotificationManager::OnUniversalNotificationEvent});
}

void InGameNotificationManager::OnNotificationEvent(CustomNotificationEvent& event)
{
    if (event.TitleText.empty())
        ShowNotification(Make<InGameInfoNotification>(event.InfoText, event.Icon));
    else
        ShowNotification(
            Make<InGameNotification>(event.TitleText, event.InfoText, event.TitleColor, event.Icon));
}

void InGameNotificationManager::OnLocalizedNotificationEvent(CustomLocalizedNotificationEvent& event)
{
    if (event.TitleTerm.empty())
        ShowNotification(Make<LocalizedInGameInfoNotification>(event.InfoTerm, event.Icon));
    else
        ShowNotification(
            Make<LocalizedInGameNotification>(event.TitleTerm, event.InfoTerm, event.TitleColor, event.Icon));
}

void InGameNotificationManager::OnUniversalNotificationEvent(CustomUniversalNotificationEvent& event)
{
    ShowNotification(Make<UniversalInGameInfoNotification>(event.Translation, event.Icon));
}

void InGameNotificationManager::ShowNotification(Ref<IInGameNotification> notification)
{
    Ref<AInGameNotification> cardNotification = dynamic_cast<AInGameNotification*>(notification.Get());
    if (!cardNotification)
        return;
    _waitingList.push_back(std::move(cardNotification));
    ProcessWaitingList();
}

// ---- Cards ------------------------------------------------------------------------------------------

void InGameNotificationManager::ProcessWaitingList()
{
    for (auto* cards : {&_activeNotifications, &_inactiveNotifications})
        std::erase_if(*cards, [](const auto& card) { return !card; }); // destroyed with their parent
    if (!_sequencer || _waitingList.empty() || int(_activeNotifications.size()) >= _maxActiveNotifications)
        return;
    const Ref<AInGameNotification> notification = _waitingList.front();
    _waitingList.pop_front();

    AInGameNotificationController& card = GetNotificationController();
    card.OnComplete.Add({this, &InGameNotificationManager::OnNotificationComplete});
    const float y = _activeNotifications.empty() ? 0 : PositionBelow(*_activeNotifications.back());
    card.Owner().SetAnchoredPosition(glm::vec2(0, y));
    _activeNotifications.push_back(&card);
    notification->Apply(card.View());
    card.StartAnimation(*_sequencer);
    RunStacker();
}

AInGameNotificationController& InGameNotificationManager::GetNotificationController()
{
    if (_inactiveNotifications.empty())
        return *Instantiate(_notificationTemplate->Owner(),
                            _parentTransform ? _parentTransform.Get() : &Owner())
                    .Get<AInGameNotificationController>();
    AInGameNotificationController& card = *_inactiveNotifications.back();
    _inactiveNotifications.pop_back();
    return card;
}

void InGameNotificationManager::OnNotificationComplete(AInGameNotificationController& card)
{
    card.OnComplete.Remove({this, &InGameNotificationManager::OnNotificationComplete});
    std::erase(_activeNotifications, &card);
    _inactiveNotifications.push_back(&card);
    ProcessWaitingList();
}

void InGameNotificationManager::RunStacker()
{
    if (_ingameNotificationStacker && _ingameNotificationStacker->IsActive())
        return;
    _ingameNotificationStacker = Make<IngameNotificationStacker>(*this);
    _sequencer->AddSingleImmediate(_ingameNotificationStacker);
}

// ---- Positions --------------------------------------------------------------------------------------

float InGameNotificationManager::PositionBelow(const AInGameNotificationController& card) const
{
    return card.Owner().AnchoredPosition().y - card.Owner().SizeDelta().y - _spacing;
}

void InGameNotificationManager::RaiseCards() const
{
    float targetY = 0;
    for (const Ref<AInGameNotificationController>& card : _activeNotifications)
    {
        const float raisedY = card->Owner().AnchoredPosition().y + _speed;
        card->Owner().SetAnchoredPosition(glm::vec2(0, std::min(raisedY, targetY)));
        targetY = PositionBelow(*card);
    }
}

} // namespace velk
