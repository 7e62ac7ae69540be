#include "framework/core/AGame.h"

#include <mutex>

#include "engine/core/RunStatic.h"
#include "engine/core/Runtime.h"
#include "framework/core/EndOfFrameQueue.h"
#include "framework/core/versions/GameVersion.h"

namespace velk
{
namespace
{

RunStatic<Ref<AGame>> TheGame;
RunStatic<bool> IsQuitting{false};

// The only thing here that other threads touch.
class MainThreadQueue
{
public:
    void Add(std::function<void()> callback)
    {
        std::lock_guard lock(_mutex);
        if (_isOpen)
            _callbacks.push_back(std::move(callback));
    }
    std::vector<std::function<void()>> TakeAll()
    {
        std::lock_guard lock(_mutex);
        return std::exchange(_callbacks, {});
    }
    void SetOpen(bool open)
    {
        std::lock_guard lock(_mutex);
        _isOpen = open;
        _callbacks.clear();
    }

private:
    std::mutex _mutex;
    std::vector<std::function<void()>> _callbacks;
    bool _isOpen = true;
};

MainThreadQueue& Queue()
{
    static MainThreadQueue& queue = *new MainThreadQueue;
    return queue;
}

// Opens the queue again when the next run begins.
struct QueueReopener
{
    ~QueueReopener() { Queue().SetOpen(true); }
};
RunStatic<QueueReopener> TheQueueReopener;

// The game's own subclass: the first one registered that isn't DefaultGame.
const Type& GetCustomGameManagerType()
{
    for (const Type* type : TypeRegistry::Instance().SubtypesOf(Type::Of<AGame>()))
        if (type != &Type::Of<DefaultGame>())
            return *type;
    return Type::Of<DefaultGame>();
}

} // namespace

void AGame::Describe(TypeBuilder<AGame>& type)
{
    type.Base<Component>()
        .Field("_IsChildDirected", &AGame::_IsChildDirected)
        .Field("GameVersion", &AGame::GameVersion);
}

AGame::AGame() : _endOfFrameQueue(Make<EndOfFrameQueue>())
{
    // Set before any create hook runs, so that services of the same scene find it.
    *TheGame = this;
}

// ---- The one game object -------------------------------------------------------------------------

Ref<AGame> AGame::Instance()
{
    if (*TheGame || *IsQuitting || !Runtime::IsPlaying())
        return *IsQuitting ? nullptr : *TheGame;
    SceneObject& object = SceneObject::New("Game");
    object.Add(GetCustomGameManagerType());
    object.SetName((*TheGame)->GetNameForInstanceCreation());
    return *TheGame;
}

Ref<AGame> AGame::ExistingInstance()
{
    return *IsQuitting ? nullptr : *TheGame;
}

bool AGame::HasInstance()
{
    return Runtime::IsPlaying() && ExistingInstance();
}

bool AGame::IsChildDirected()
{
    Ref<AGame> game = Instance();
    return game && game->_IsChildDirected;
}

std::string AGame::GetNameForInstanceCreation() const
{
    return GetType().Name();
}

void AGame::OnCreate()
{
    if (AGame* other = *TheGame; other && other != this)
        Destroy(other);
    if (UseKeepAcrossSceneLoads())
        Owner().KeepAcrossSceneLoads();

    (void)*TheQueueReopener;
    RegisterEndOfFrameHandler(*_endOfFrameQueue);
    Runtime::OnFocus().Add({this, &AGame::OnApplicationFocus});
    Runtime::OnPause().Add({this, &AGame::OnApplicationPause});
    Runtime::OnQuit().Add({this, &AGame::OnApplicationQuit});
    Initialize();
}

void AGame::OnDestroy()
{
    *IsQuitting = true;
    *TheGame = nullptr;
    Queue().SetOpen(false);
    _services.clear();
}

// ---- Services ------------------------------------------------------------------------------------

void AGame::RegisterService(TypeKey type, Tracked* service)
{
    if (!service)
        throw Error("[AGame] RegisterService<>() - Service is null");
    if (Ref<AGame> game = Instance())
        game->RegisterGameService(type, *service);
}

void AGame::RegisterGameService(TypeKey type, Tracked& service)
{
    _services[type] = {&service, nullptr};

    if (auto* handler = dynamic_cast<IApplicationPauseHandler*>(&service))
        _pauseHandlers.Add(*handler);
    if (auto* handler = dynamic_cast<IUpdateHandler*>(&service))
        _updateHandlers.Add(*handler);
    if (auto* handler = dynamic_cast<IOnEndOfFrameHandler*>(&service))
        RegisterEndOfFrameHandler(*handler);
    if (auto* handler = dynamic_cast<IApplicationQuitHandler*>(&service))
        _quitHandlers.Add(*handler);

    if (auto waiting = _pendingPromises.extract(type))
        waiting.mapped()->Dispatch(service);
    OnServiceRegistered(type, service);
}

void AGame::Unhook(Tracked& service)
{
    if (auto* handler = dynamic_cast<IApplicationPauseHandler*>(&service))
        _pauseHandlers.Remove(*handler);
    if (auto* handler = dynamic_cast<IUpdateHandler*>(&service))
        _updateHandlers.Remove(*handler);
    if (auto* handler = dynamic_cast<IOnEndOfFrameHandler*>(&service))
        UnregisterEndOfFrameHandler(*handler);
    if (auto* handler = dynamic_cast<IApplicationQuitHandler*>(&service))
        _quitHandlers.Remove(*handler);
}

bool AGame::UnregisterService(TypeKey type, Tracked* service)
{
    Ref<AGame> game = ExistingInstance();
    return game && service && game->UnregisterGameService(type, *service);
}

Ref<Tracked> AGame::UnregisterService(TypeKey type)
{
    Ref<Tracked> service = Service(type);
    if (service)
        ExistingInstance()->UnregisterGameService(type, *service);
    return service;
}

bool AGame::UnregisterGameService(TypeKey type, Tracked& service)
{
    RegisteredService* registered = GetService(type);
    if (!registered || registered->Object.Get() != &service)
        return false;
    Unhook(service);
    bool removed = _services.erase(type) > 0;
    OnServiceUnregistered(type, service);
    return removed;
}

AGame::RegisteredService* AGame::Find(TypeKey type)
{
    AGame* game = *IsQuitting ? nullptr : TheGame->Get();
    return game ? game->GetService(type) : nullptr;
}

AGame::RegisteredService* AGame::GetService(TypeKey type)
{
    auto found = _services.find(type);
    return found == _services.end() || !found->second.Object ? nullptr : &found->second;
}

Ref<Tracked> AGame::Service(TypeKey type)
{
    RegisteredService* service = Find(type);
    return service ? service->Object : nullptr;
}

bool AGame::IsServiceRegistered(TypeKey type)
{
    return Find(type) != nullptr;
}

// ---- Frame, pause, quit --------------------------------------------------------------------------

void AGame::OnFrame()
{
    _updateHandlers.ForEach("Update", [](IUpdateHandler& handler) { handler.Update(); });

    for (const auto& callback : Queue().TakeAll())
    {
        try
        {
            callback();
        }
        catch (...)
        {
            engine::detail::LogCallbackError("CallOnMainThread", std::current_exception());
        }
    }
}

void AGame::OnApplicationPause(bool paused)
{
    _pauseHandlers.ForEach("OnApplicationPause", [paused](IApplicationPauseHandler& handler) {
        handler.OnApplicationPause(paused);
    });
}

void AGame::OnApplicationQuit()
{
    _quitHandlers.ForEach("OnApplicationQuit",
                          [](IApplicationQuitHandler& handler) { handler.OnApplicationQuit(); });
}

void AGame::CallOnMainThread(std::function<void()> callback)
{
    if (callback)
        Queue().Add(std::move(callback));
}

// ---- End of frame --------------------------------------------------------------------------------

void AGame::RegisterEndOfFrameHandler(IOnEndOfFrameHandler& handler)
{
    handler.OnEndOfFrameCallbackChange().Add({this, &AGame::OnEndOfFrameCallbackChange});
    if (handler.EndOfFrameCallbackEnabled())
        OnEndOfFrameCallbackChange(handler, true);
}

void AGame::UnregisterEndOfFrameHandler(IOnEndOfFrameHandler& handler)
{
    std::erase(_activeEndOfFrameHandlers, &handler);
    handler.OnEndOfFrameCallbackChange().Remove({this, &AGame::OnEndOfFrameCallbackChange});
}

void AGame::OnEndOfFrameCallbackChange(IOnEndOfFrameHandler& handler, bool enabled)
{
    auto active = std::ranges::find(_activeEndOfFrameHandlers, &handler, &Ref<IOnEndOfFrameHandler>::Get);
    bool isActive = active != _activeEndOfFrameHandlers.end();
    if (enabled == isActive)
        return;
    if (!enabled)
    {
        _activeEndOfFrameHandlers.erase(active);
        return;
    }
    _activeEndOfFrameHandlers.emplace_back(&handler);
    _endOfFramePass.emplace_back(&handler);
    if (!_endOfFrameRoutine.IsRunning())
        _endOfFrameRoutine = Start(RunEndOfFrameHandlers());
}

Routine AGame::RunEndOfFrameHandlers()
{
    do
    {
        co_await EndOfFrame();
        CallEndOfFrameHandlers();
    } while (!_activeEndOfFrameHandlers.empty());
}

// A handler that is active when the pass begins is called once, even if it was disabled meanwhile; one
// enabled during the pass joins it.
void AGame::CallEndOfFrameHandlers()
{
    _endOfFramePass = _activeEndOfFrameHandlers;
    for (size_t i = 0; i < _endOfFramePass.size(); ++i)
    {
        Ref<IOnEndOfFrameHandler> handler = _endOfFramePass[i];
        if (!handler)
            continue;
        try
        {
            handler->OnEndOfFrame();
        }
        catch (...)
        {
            engine::detail::LogCallbackError("OnEndOfFrame", std::current_exception());
        }
    }
    _endOfFramePass.clear();
    std::erase_if(_activeEndOfFrameHandlers, [](const auto& handler) { return !handler; });
}

void AGame::AddEOFCallback(Action<> callback, Tracked* linkedObject)
{
    if (Ref<AGame> game = Instance())
        game->_endOfFrameQueue->Add(std::move(callback), linkedObject);
}

bool AGame::RemoveEOFCallback(const Action<>& callback, Tracked* linkedObject)
{
    Ref<AGame> game = ExistingInstance();
    return game && game->_endOfFrameQueue->Remove(callback, linkedObject);
}

bool AGame::ContainsEOFCallback(const Action<>& callback, Tracked* linkedObject)
{
    Ref<AGame> game = ExistingInstance();
    return game && game->_endOfFrameQueue->Contains(callback, linkedObject);
}

void AGame::AddEOFSignal(Signal<>& signal, Tracked* owner)
{
    if (Ref<AGame> game = Instance())
        game->_endOfFrameQueue->Add(signal, owner);
}

bool AGame::RemoveEOFSignal(const Signal<>& signal)
{
    Ref<AGame> game = ExistingInstance();
    return game && game->_endOfFrameQueue->Remove(signal);
}

bool AGame::ContainsEOFSignal(const Signal<>& signal)
{
    Ref<AGame> game = ExistingInstance();
    return game && game->_endOfFrameQueue->Contains(signal);
}

} // namespace velk
