#pragma once

#include "framework/core/AGame.h"

namespace velk
{

// How a service survives the end of its scene.
enum class DestroyProtectionType
{
    None,
    MoveUnderGlobalManager, // becomes a child of the game object
    KeepAcrossSceneLoads
};

// A component that provides the service T while it is alive. T is an interface it implements or its own
// class. A derived class decides when the service is ready, and then calls `ApplyDestroyProtectionType` and
// `OnLoaded`.
template <class T>
class ABaseServiceManager : public Component
{
public:
    static void Describe(TypeBuilder<ABaseServiceManager>& type)
    {
        type.template Base<Component>()
            .Field("regInGlobalManager", &ABaseServiceManager::_regInGlobalManager)
            .Field("destroyProtectionType", &ABaseServiceManager::_destroyProtectionType);
    }

    void OnDestroy() override { UnregisterService(); }

    virtual void RegisterAsService() { AGame::RegisterService(typeid(T), this); }
    virtual void UnregisterService() { AGame::UnregisterService(typeid(T), this); }
    virtual void OnLoaded()
    {
        if (_regInGlobalManager)
            RegisterAsService();
    }

protected:
    void ApplyDestroyProtectionType()
    {
        switch (_destroyProtectionType)
        {
        case DestroyProtectionType::None:
            return;
        case DestroyProtectionType::MoveUnderGlobalManager:
            if (Ref<AGame> game = AGame::Instance())
                Owner().SetParent(&game->Owner());
            return;
        case DestroyProtectionType::KeepAcrossSceneLoads:
            Owner().KeepAcrossSceneLoads();
            return;
        }
        throw ArgumentOutOfRange("destroyProtectionType", std::to_string(int(_destroyProtectionType)));
    }

    bool _regInGlobalManager = true;
    DestroyProtectionType _destroyProtectionType = DestroyProtectionType::MoveUnderGlobalManager;
};

// Registered as soon as it is created, before any component's first frame.
template <class T>
class AServiceManager : public ABaseServiceManager<T>
{
public:
    void OnCreate() override
    {
        this->ApplyDestroyProtectionType();
        ABaseServiceManager<T>::OnCreate();
        this->OnLoaded();
    }
};

// The simple form: always registered, and destroyed with its scene.
template <class T>
class AService : public Component
{
public:
    void OnCreate() override { AGame::RegisterService(typeid(T), this); }
    void OnDestroy() override { AGame::UnregisterService(typeid(T), this); }
};

} // namespace velk
