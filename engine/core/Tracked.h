#pragma once

#include <concepts>
#include <cstddef>
#include <cstdint>
#include <functional>
#include <type_traits>
#include <utility>

#include "engine/base/Errors.h"

// Ownership and references.
//
// A scene owns its objects and an object its components. All other code holds a `Ref`, which becomes null
// once the object is destroyed. Plain classes made with `Make<T>()` are owned by the `Ref`s to them.
// Memory is freed only in a sweep, when no game code runs, so `this` stays valid in every hook, handler
// and routine step.
//
// Main thread only.
namespace engine
{

class Tracked;

namespace detail
{

// Outlives its object, so that a reference can always ask whether the object is still there.
struct Life
{
    Tracked* Object = nullptr;
    uint32_t Watchers = 0;  // references of any kind that still use this record
    uint32_t Owners = 0;    // references that keep a counted object alive
    uint32_t Keepers = 0;   // references that keep only the memory
    uint32_t CopyPlace = 0; // while a tree is copied: the index of its twin, see Instantiate.cpp
    bool Counted = false;   // made with Make<T>()
    bool Gone = false;      // references to it are null
    bool Queued = false;    // waits for the sweep
};

Life* NewLife(Tracked* object);
void FreeLife(Life* life);
void QueueForSweep(Life* life);

inline void Watch(Life* life)
{
    if (life)
        ++life->Watchers;
}

inline void Unwatch(Life* life)
{
    if (life && --life->Watchers == 0 && !life->Object)
        FreeLife(life);
}

inline void Own(Life* life)
{
    if (!life)
        return;
    ++life->Watchers;
    ++life->Owners;
}

inline void Disown(Life* life)
{
    if (!life)
        return;
    if (--life->Owners == 0 && life->Counted && life->Object)
        QueueForSweep(life);
    Unwatch(life);
}

} // namespace detail

// Base of everything that can be referred to.
class Tracked
{
public:
    virtual ~Tracked();

    // True from the moment references to it are null.
    bool IsGone() const { return _life->Gone; }

    detail::Life* LifeRecord() const { return _life; }

protected:
    Tracked() : _life(detail::NewLife(this)) {}
    Tracked(const Tracked&) : Tracked() {}
    Tracked& operator=(const Tracked&) { return *this; }

    // Makes all references to it null, while its memory stays until the sweep.
    void MarkGone() { _life->Gone = true; }

private:
    detail::Life* _life;
};

namespace detail
{

template <class T>
Life* LifeOf(T* object)
{
    if (!object)
        return nullptr;
    if constexpr (std::is_base_of_v<Tracked, std::remove_cv_t<T>>)
        return static_cast<const Tracked*>(object)->LifeRecord();
    else
    {
        // An interface: the object behind it must be tracked.
        auto* tracked = dynamic_cast<const Tracked*>(object);
        if (!tracked)
            throw ArgumentError("Only a Tracked object can be referred to");
        return tracked->LifeRecord();
    }
}

} // namespace detail

// The form in which every reference is stored; T is a class or an interface. Holds scene objects and
// components weakly, and keeps everything made with `Make<T>()` alive.
template <class T>
class Ref
{
public:
    using Target = T;

    Ref() = default;
    Ref(std::nullptr_t) {}
    Ref(T* object) : _object(object), _life(detail::LifeOf(object)) { detail::Own(_life); }
    Ref(const Ref& other) : _object(other._object), _life(other._life) { detail::Own(_life); }
    Ref(Ref&& other) noexcept
        : _object(std::exchange(other._object, nullptr)), _life(std::exchange(other._life, nullptr))
    {
    }
    template <class U>
    requires(std::convertible_to<U*, T*> && !std::same_as<U, T>) Ref(const Ref<U>& other)
        : Ref(static_cast<T*>(other.Get()))
    {
    }
    ~Ref() { detail::Disown(_life); }

    Ref& operator=(Ref other) noexcept
    {
        std::swap(_object, other._object);
        std::swap(_life, other._life);
        return *this;
    }

    // Null if it was never set or its object was destroyed.
    T* Get() const { return _life && !_life->Gone ? _object : nullptr; }
    operator T*() const { return Get(); }

    T* operator->() const { return &Checked(); }
    T& operator*() const { return Checked(); }

    // Tells objects apart even after they were destroyed.
    const void* Identity() const { return _life; }

private:
    T& Checked() const
    {
        T* object = Get();
        if (!object)
            throw NullReference();
        return *object;
    }

    T* _object = nullptr;
    detail::Life* _life = nullptr;
};

// Refers to an object without keeping it alive: for observers and back references.
template <class T>
class Weak
{
public:
    Weak() = default;
    Weak(std::nullptr_t) {}
    Weak(T* object) : _object(object), _life(detail::LifeOf(object)) { detail::Watch(_life); }
    Weak(const Ref<T>& object) : Weak(object.Get()) {}
    Weak(const Weak& other) : _object(other._object), _life(other._life) { detail::Watch(_life); }
    Weak(Weak&& other) noexcept
        : _object(std::exchange(other._object, nullptr)), _life(std::exchange(other._life, nullptr))
    {
    }
    ~Weak() { detail::Unwatch(_life); }

    Weak& operator=(Weak other) noexcept
    {
        std::swap(_object, other._object);
        std::swap(_life, other._life);
        return *this;
    }

    T* Get() const { return _life && !_life->Gone ? _object : nullptr; }
    operator T*() const { return Get(); }
    T* operator->() const { return &**this; }
    T& operator*() const
    {
        T* object = Get();
        if (!object)
            throw NullReference();
        return *object;
    }

    // True if it was set and its object has been destroyed since.
    bool IsExpired() const { return _life && _life->Gone; }

private:
    T* _object = nullptr;
    detail::Life* _life = nullptr;
};

// Keeps an object's memory, but not the object alive: its plain members and virtual functions still work
// after it was destroyed. For the few callers that must ask a component that has just destroyed itself.
template <class T>
class Keep
{
public:
    Keep() = default;
    Keep(T* object) : _object(object), _life(detail::LifeOf(object)) { Hold(); }
    Keep(const Keep& other) : _object(other._object), _life(other._life) { Hold(); }
    Keep(Keep&& other) noexcept
        : _object(std::exchange(other._object, nullptr)), _life(std::exchange(other._life, nullptr))
    {
    }
    ~Keep()
    {
        if (!_life)
            return;
        if (--_life->Keepers == 0 && (_life->Gone || (_life->Counted && _life->Owners == 0)))
            detail::QueueForSweep(_life);
        detail::Unwatch(_life);
    }
    Keep& operator=(Keep other) noexcept
    {
        std::swap(_object, other._object);
        std::swap(_life, other._life);
        return *this;
    }

    T* Get() const { return _object; }
    T* operator->() const { return _object; }
    T& operator*() const { return *_object; }
    explicit operator bool() const { return _object != nullptr; }
    bool IsGone() const { return !_life || _life->Gone; }

private:
    void Hold()
    {
        if (!_life)
            return;
        detail::Watch(_life);
        ++_life->Keepers;
    }

    T* _object = nullptr;
    detail::Life* _life = nullptr;
};

// Makes an object that lives as long as there is a `Ref` to it.
template <class T, class... Args>
Ref<T> Make(Args&&... args)
{
    T* object = new T(std::forward<Args>(args)...);
    object->LifeRecord()->Counted = true;
    return Ref<T>(object);
}

// Frees what is no longer held. Called by the frame when no game code runs.
void SweepMemory();

} // namespace engine

// As a map key, a reference always stands for the same object, even after that was destroyed.
template <class T>
struct std::hash<engine::Ref<T>>
{
    size_t operator()(const engine::Ref<T>& ref) const noexcept
    {
        return std::hash<const void*>()(ref.Identity());
    }
};
template <class T>
struct std::equal_to<engine::Ref<T>>
{
    bool operator()(const engine::Ref<T>& a, const engine::Ref<T>& b) const noexcept
    {
        return a.Identity() == b.Identity();
    }
};
