#pragma once

#include <functional>
#include <typeindex>
#include <unordered_map>

#include "engine/core/Component.h"
#include "engine/core/Promise.h"
#include "framework/core/HandlerList.h"
#include "framework/core/Handlers.h"

namespace velk
{

class EndOfFrameQueue;
class GameVersion;

// The class or interface that a service is registered under.
using TypeKey = std::type_index;

// The one persistent game object. It holds the services, calls the update, pause, quit and end-of-frame
// handlers, and runs callbacks from other threads. It is created on first use, as the game's own subclass if
// there is one, and survives every scene load. After quitting it does nothing and returns null or false.
class AGame : public Component
{
public:
    static void Describe(TypeBuilder<AGame>& type);
    AGame();

    // Creates it if there is none, unless the app isn't running or is quitting.
    static Ref<AGame> Instance();
    // Never creates it.
    static Ref<AGame> ExistingInstance();
    static bool HasInstance();
    static bool IsChildDirected();

    // ---- Services ---------------------------------------------------------------------------------
    //     AGame::RegisterService<IAds>(this);
    //     AGame::Service<IAds>()->ShowBanner();      // throws NullReference when there is none
    //     if (Ref<IAds> ads = AGame::Service<IAds>())
    // A reference-counted object stays alive while it is registered. Replacing a service leaves the old one
    // in the handler lists it joined, so unregister it first.
    template <class T>
    static void RegisterService(T* service)
    {
        RegisterService(typeid(T), AsTracked(service));
    }
    static void RegisterService(TypeKey type, Tracked* service);

    // Only if exactly this object is registered.
    template <class T>
    static bool UnregisterService(T* service)
    {
        return UnregisterService(typeid(T), AsTracked(service));
    }
    static bool UnregisterService(TypeKey type, Tracked* service);
    // Unregisters whatever is registered under T and returns it.
    template <class T>
    static Ref<T> UnregisterService()
    {
        return dynamic_cast<T*>(UnregisterService(typeid(T)).Get());
    }
    static Ref<Tracked> UnregisterService(TypeKey type);

    template <class T>
    static Ref<T> Service()
    {
        RegisteredService* service = Find(typeid(T));
        if (!service)
            return nullptr;
        if (!service->TypedRef)
            service->TypedRef = std::make_shared<Ref<T>>(dynamic_cast<T*>(service->Object.Get()));
        return *static_cast<Ref<T>*>(service->TypedRef.get());
    }
    static Ref<Tracked> Service(TypeKey type);

    template <class T>
    static bool IsServiceRegistered()
    {
        return IsServiceRegistered(typeid(T));
    }
    static bool IsServiceRegistered(TypeKey type);
    template <class T>
    static bool IsServiceRegisteredWith(T* service)
    {
        return service && Service(typeid(T)).Get() == AsTracked(service);
    }

    // Resolved at once, or by the next registration under T. Its listeners take a `Ref<T>` or a `T*`.
    template <class T>
    static Ref<Promise<Ref<T>>> WhenService();

    // ---- Deferred calls ---------------------------------------------------------------------------
    // Callable from any thread. Callbacks run once, in order, in the frame's update step. Capture only
    // values: references and delegates belong to the main thread.
    static void CallOnMainThread(std::function<void()> callback);

    // At the end of this frame, after drawing. The same callback is queued once for each linked object.
    static void AddEOFCallback(Action<> callback, Tracked* linkedObject = nullptr);
    static bool RemoveEOFCallback(const Action<>& callback, Tracked* linkedObject = nullptr);
    static bool ContainsEOFCallback(const Action<>& callback, Tracked* linkedObject = nullptr);

    // Dispatches the signal at the end of this frame, once however often it is added. `owner` is the object
    // that holds it, null for run-wide signals.
    static void AddEOFSignal(Signal<>& signal, Tracked* owner);
    static bool RemoveEOFSignal(const Signal<>& signal);
    static bool ContainsEOFSignal(const Signal<>& signal);

    void RegisterEndOfFrameHandler(IOnEndOfFrameHandler& handler);
    void UnregisterEndOfFrameHandler(IOnEndOfFrameHandler& handler);

    Ref<velk::GameVersion> GameVersion; // of the running build

    // ---- For the game's subclass ------------------------------------------------------------------
    virtual bool UseKeepAcrossSceneLoads() const = 0;
    virtual std::string GetNameForInstanceCreation() const;
    virtual void Initialize() {}
    virtual void OnApplicationFocus(bool) {}
    virtual void OnApplicationPause(bool paused);
    virtual void OnApplicationQuit();

    void OnCreate() override;
    void OnDestroy() override;
    void OnFrame() override;

protected:
    struct RegisteredService
    {
        Ref<Tracked> Object;
        std::shared_ptr<void> TypedRef; // a Ref of the class it is registered under, made on first use
    };
    // Every look-up goes through this. Null if there is no such service.
    virtual RegisteredService* GetService(TypeKey type);
    virtual void OnServiceRegistered(TypeKey, Tracked&) {}
    virtual void OnServiceUnregistered(TypeKey, Tracked&) {}

private:
    struct PromiseCaster
    {
        virtual ~PromiseCaster() = default;
        virtual bool Dispatch(Tracked& service) = 0;
    };
    template <class T>
    struct PromiseCasterOf : PromiseCaster
    {
        Ref<Promise<Ref<T>>> TargetPromise = Make<Promise<Ref<T>>>();
        bool Dispatch(Tracked& service) override
        {
            T* typed = dynamic_cast<T*>(&service);
            if (typed)
                TargetPromise->Resolve(typed);
            return typed != nullptr;
        }
    };

    template <class T>
    static Tracked* AsTracked(T* service)
    {
        if constexpr (std::is_base_of_v<Tracked, T>)
            return service;
        else
            return dynamic_cast<Tracked*>(service);
    }

    static RegisteredService* Find(TypeKey type);
    void RegisterGameService(TypeKey type, Tracked& service);
    bool UnregisterGameService(TypeKey type, Tracked& service);
    void Unhook(Tracked& service);

    void OnEndOfFrameCallbackChange(IOnEndOfFrameHandler& handler, bool enabled);
    Routine RunEndOfFrameHandlers();
    void CallEndOfFrameHandlers();

    bool _IsChildDirected = false;

    HandlerList<IApplicationPauseHandler> _pauseHandlers;
    HandlerList<IApplicationQuitHandler> _quitHandlers;
    HandlerList<IUpdateHandler> _updateHandlers;

    std::vector<Ref<IOnEndOfFrameHandler>> _activeEndOfFrameHandlers;
    std::vector<Ref<IOnEndOfFrameHandler>> _endOfFramePass; // grows while it runs
    RoutineHandle _endOfFrameRoutine;
    Ref<EndOfFrameQueue> _endOfFrameQueue;

    // Each class has a single name string, so its address is enough.
    struct TypeKeyHash
    {
        size_t operator()(TypeKey type) const { return std::hash<const void*>()(type.name()); }
    };
    std::unordered_map<TypeKey, RegisteredService, TypeKeyHash> _services;
    std::unordered_map<TypeKey, std::unique_ptr<PromiseCaster>> _pendingPromises;
};

// Used when the game has no subclass of its own.
class DefaultGame : public AGame
{
public:
    bool UseKeepAcrossSceneLoads() const override { return true; }
    std::string GetNameForInstanceCreation() const override { return "[Game]"; }
};

// `co_await WaitForService<IAds>();`
template <class T>
Wait WaitForService()
{
    return Until([] { return AGame::IsServiceRegistered<T>(); });
}

template <class T>
Ref<Promise<Ref<T>>> AGame::WhenService()
{
    Ref<AGame> game = Instance();
    if (Ref<T> service = Service<T>())
    {
        auto promise = Make<Promise<Ref<T>>>();
        promise->Resolve(service);
        return promise;
    }
    if (!game)
        return Make<Promise<Ref<T>>>(); // quitting: never resolved

    auto& caster = game->_pendingPromises[typeid(T)];
    if (!caster)
        caster = std::make_unique<PromiseCasterOf<T>>();
    return static_cast<PromiseCasterOf<T>&>(*caster).TargetPromise;
}

} // namespace velk
