#pragma once

#include "engine/core/RunStatic.h"
#include "engine/core/Scene.h"
#include "framework/core/Engine.h"

namespace velk
{

// A component with one instance at a time, across scenes; the newest wins. T is the derived class. Once an
// instance has been destroyed other than by `DestroyTemporarily`, `GetInstance` finds and creates nothing for
// the rest of the run.
template <class T>
class Singleton : public Component
{
public:
    // Never creates anything.
    static Ref<T> Instance() { return _state->Instance; }
    // Found in the loaded scenes or created.
    static Ref<T> GetInstance();

    void DestroyTemporarily()
    {
        _state->IsDestroyedTemporarily = true;
        Destroy(this);
    }

    void OnCreate() override
    {
        if (T* older = _state->Instance; older && older != this)
            Destroy(older);
        Claim(static_cast<T&>(*this));
        Initialize();
    }
    virtual void Initialize() {}
    void OnDestroy() override
    {
        _state->IsQuitting |= !_state->IsDestroyedTemporarily;
        _state->IsDestroyedTemporarily = false;
    }

private:
    struct State
    {
        Ref<T> Instance;
        bool IsQuitting = false;
        bool IsDestroyedTemporarily = false;
    };

    static void Claim(T& instance)
    {
        SceneObject& owner = instance.Owner();
        if (owner.Name().find("(singleton)") == std::string::npos)
            owner.SetName("(singleton) " + owner.Name());
        owner.KeepAcrossSceneLoads();
        _state->Instance = &instance;
    }

    static inline RunStatic<State> _state;
};

template <class T>
Ref<T> Singleton<T>::GetInstance()
{
    if (_state->IsQuitting)
        return nullptr;
    if (_state->Instance)
        return _state->Instance;

    std::vector<T*> found = Scenes::FindComponents<T>();
    if (found.empty())
        return &SceneObject::New("(singleton) " + Type::Of<T>().Name()).template Add<T>();
    _state->Instance = found.front();
    if (found.size() == 1)
        Claim(*found.front());
    return _state->Instance;
}

} // namespace velk
