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
struct ControlBlock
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

ControlBlock* NewControlBlock(Tracked* object);
void FreeControlBlock(ControlBlock* block);
void QueueForSweep(ControlBlock* block);

inline void Watch(ControlBlock* block)
{
    if (block)
        ++block->Watchers;
}

inline void Unwatch(ControlBlock* block)
{
    if (block && --block->Watchers == 0 && !block->Object)
        FreeControlBlock(block);
}

inline void Own(ControlBlock* block)
{
    if (!block)
        return;
    ++block->Watchers;
    ++block->Owners;
}

inline void Disown(ControlBlock* block)
{
    if (!block)
        return;
    if (--block->Owners == 0 && block->Counted && block->Object)
        QueueForSweep(block);
    Unwatch(block);
}

} // namespace detail

// Base of everything that can be referred to.
class Tracked
{
public:
    virtual ~Tracked();

    // True from the moment references to it are null.
    bool IsGone() const { return _block->Gone; }

    detail::ControlBlock* GetControlBlock() const { return _block; }

protected:
    Tracked() : _block(detail::NewControlBlock(this)) {}
    Tracked(const Tracked&) : Tracked() {}
    Tracked& operator=(const Tracked&) { return *this; }

    // Makes all references to it null, while its memory stays until the sweep.
    void MarkGone() { _block->Gone = true; }

private:
    detail::ControlBlock* _block;
};

namespace detail
{

template <class T>
ControlBlock* ControlBlockOf(T* object)
{
    if (!object)
        return nullptr;
    if constexpr (std::is_base_of_v<Tracked, std::remove_cv_t<T>>)
        return static_cast<const Tracked*>(object)->GetControlBlock();
    else
    {
        // An interface: the object behind it must be tracked.
        auto* tracked = dynamic_cast<const Tracked*>(object);
        if (!tracked)
            throw ArgumentError("Only a Tracked object can be referred to");
        return tracked->GetControlBlock();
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
    Ref(T* object) : _object(object), _block(detail::ControlBlockOf(object)) { detail::Own(_block); }
    Ref(const Ref& other) : _object(other._object), _block(other._block) { detail::Own(_block); }
    Ref(Ref&& other) noexcept
        : _object(std::exchange(other._object, nullptr)), _block(std::exchange(other._block, nullptr))
    {
    }

    template <class U>
    requires(std::convertible_to<U*, T*> && !std::same_as<U, T>) Ref(const Ref<U>& other)
        : Ref(static_cast<T*>(other.Get()))
    {
    }
    ~Ref() { detail::Disown(_block); }

    Ref& operator=(Ref other) noexcept
    {
        std::swap(_object, other._object);
        std::swap(_block, other._block);
        return *this;
    }

    // Null if it was never set or its object was destroyed.
    T* Get() const { return _block && !_block->Gone ? _object : nullptr; }
    operator T*() const { return Get(); }

    T* operator->() const { return &Checked(); }
    T& operator*() const { return Checked(); }

    // Tells objects apart even after they were destroyed.
    const void* Identity() const { return _block; }

private:
    T& Checked() const
    {
        T* object = Get();
        if (!object)
            throw NullReference();
        return *object;
    }

    T* _object = nullptr;
    detail::ControlBlock* _block = nullptr;
};

// Refers to an object without keeping it alive: for observers and back references.
template <class T>
class Weak
{
public:
    Weak() = default;
    Weak(std::nullptr_t) {}
    Weak(T* object) : _object(object), _block(detail::ControlBlockOf(object)) { detail::Watch(_block); }
    Weak(const Ref<T>& object) : Weak(object.Get()) {}
    Weak(const Weak& other) : _object(other._object), _block(other._block) { detail::Watch(_block); }
    Weak(Weak&& other) noexcept
        : _object(std::exchange(other._object, nullptr)), _block(std::exchange(other._block, nullptr))
    {
    }
    ~Weak() { detail::Unwatch(_block); }

    Weak& operator=(Weak other) noexcept
    {
        std::swap(_object, other._object);
        std::swap(_block, other._block);
        return *this;
    }

    T* Get() const { return _block && !_block->Gone ? _object : nullptr; }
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
    bool IsExpired() const { return _block && _block->Gone; }

private:
    T* _object = nullptr;
    detail::ControlBlock* _block = nullptr;
};

// Keeps an object's memory, but not the object alive: its plain members and virtual functions still work
// after it was destroyed. For the few callers that must ask a component that has just destroyed itself.
template <class T>
class Keep
{
public:
    Keep() = default;
    Keep(T* object) : _object(object), _block(detail::ControlBlockOf(object)) { Hold(); }
    Keep(const Keep& other) : _object(other._object), _block(other._block) { Hold(); }
    Keep(Keep&& other) noexcept
        : _object(std::exchange(other._object, nullptr)), _block(std::exchange(other._block, nullptr))
    {
    }

    ~Keep()
    {
        if (!_block)
            return;
        if (--_block->Keepers == 0 && (_block->Gone || (_block->Counted && _block->Owners == 0)))
            detail::QueueForSweep(_block);
        detail::Unwatch(_block);
    }

    Keep& operator=(Keep other) noexcept
    {
        std::swap(_object, other._object);
        std::swap(_block, other._block);
        return *this;
    }

    T* Get() const { return _object; }
    T* operator->() const { return _object; }
    T& operator*() const { return *_object; }
    explicit operator bool() const { return _object != nullptr; }
    bool IsGone() const { return !_block || _block->Gone; }

private:
    void Hold()
    {
        if (!_block)
            return;
        detail::Watch(_block);
        ++_block->Keepers;
    }

    T* _object = nullptr;
    detail::ControlBlock* _block = nullptr;
};

// Makes an object that lives as long as there is a `Ref` to it.
template <class T, class... Args>
Ref<T> Make(Args&&... args)
{
    T* object = new T(std::forward<Args>(args)...);
    object->GetControlBlock()->Counted = true;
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
