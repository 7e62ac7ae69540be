#pragma once

#include <cstddef>
#include <cstring>
#include <functional>
#include <memory>
#include <type_traits>

#include "engine/core/Tracked.h"

// A callback with an identity: it equals its copies, so it can be removed from a list, and a duplicate can be
// refused. Its target is held weakly; a delegate whose target was destroyed does nothing.
//
//     button.OnClick.Add({this, &Shop::Buy});                  // object + member function
//     button.OnClick.Add({this, [this] { Buy(3); }});          // a lambda that dies with its object
//     Action<int> log = [](int coins) { ... };                 // a free lambda
//
// A listener may also take no arguments at all.
namespace engine
{

template <class Signature>
class Delegate;

template <class R, class... Args>
class Delegate<R(Args...)>
{
public:
    Delegate() = default;
    Delegate(std::nullptr_t) {}

    // A member function of a tracked object.
    template <class C, class Base, class Result, class... Params>
    requires std::is_base_of_v<Base, C> Delegate(C* target, Result (Base::*method)(Params...))
        : _target(detail::ControlBlockOf(target))
    {
        BindMethod<Base>(target, method);
    }
    template <class C, class Base, class Result, class... Params>
    requires std::is_base_of_v<Base, C> Delegate(C* target, Result (Base::*method)(Params...) const)
        : _target(detail::ControlBlockOf(target))
    {
        BindMethod<const Base>(target, method);
    }

    // A function object that lives no longer than `target`.
    template <class C, class F>
    requires(!std::is_member_function_pointer_v<F> &&
             (std::is_invocable_v<F&, Args...> || std::is_invocable_v<F&>)) Delegate(C* target, F function)
        : _target(detail::ControlBlockOf(target))
    {
        BindFunction(std::move(function));
    }

    template <class F>
    requires(!std::is_same_v<std::remove_cvref_t<F>, Delegate> &&
             (std::is_invocable_v<F&, Args...> || std::is_invocable_v<F&>)) Delegate(F function)
    {
        BindFunction(std::move(function));
    }

    // True if it is set and its target, if any, still exists.
    explicit operator bool() const { return _invoke && !IsExpired(); }
    bool IsEmpty() const { return !_invoke; }
    bool IsExpired() const { return _target.Block && _target.Block->Gone; }

    // The object behind the callback; null for a free lambda.
    Tracked* Target() const
    {
        return _target.Block && !_target.Block->Gone ? _target.Block->Object : nullptr;
    }

    // The function object inside if it is an F, else null.
    template <class F>
    const F* Function() const
    {
        return _invoke == &CallFunction<F> ? static_cast<const F*>(_closure.get()) : nullptr;
    }

    R operator()(Args... args) const
    {
        if (!*this)
            return R();
        return _invoke(*this, std::forward<Args>(args)...);
    }

    friend bool operator==(const Delegate& a, const Delegate& b)
    {
        return a._invoke == b._invoke && a._object == b._object && a._closure == b._closure &&
               a._target.Block == b._target.Block && std::memcmp(a._method, b._method, sizeof a._method) == 0;
    }

    size_t Hash() const
    {
        return std::hash<const void*>()(_closure ? _closure.get() : _object) ^
               std::hash<const void*>()(reinterpret_cast<const void*>(_invoke));
    }

private:
    using Invoker = R (*)(const Delegate&, Args...);

    struct WeakTarget
    {
        WeakTarget() = default;
        explicit WeakTarget(detail::ControlBlock* block) : Block(block) { detail::Watch(Block); }
        WeakTarget(const WeakTarget& other) : WeakTarget(other.Block) {}
        WeakTarget(WeakTarget&& other) noexcept : Block(std::exchange(other.Block, nullptr)) {}
        WeakTarget& operator=(WeakTarget other) noexcept
        {
            std::swap(Block, other.Block);
            return *this;
        }
        ~WeakTarget() { detail::Unwatch(Block); }
        detail::ControlBlock* Block = nullptr;
    };

    template <class C, class Method>
    void BindMethod(C* target, Method method)
    {
        static_assert(sizeof method <= sizeof _method);
        if (!target)
            throw ArgumentNull("target");
        _object = const_cast<void*>(static_cast<const void*>(target));
        std::memcpy(_method, &method, sizeof method);
        _invoke = [](const Delegate& self, Args... args) -> R {
            Method call;
            std::memcpy(&call, self._method, sizeof call);
            auto& object = *static_cast<C*>(self._object);
            if constexpr (std::is_invocable_v<Method, C&, Args...>)
                return static_cast<R>((object.*call)(std::forward<Args>(args)...));
            else
                return static_cast<R>((object.*call)());
        };
    }

    template <class F>
    void BindFunction(F function)
    {
        _closure = std::make_shared<F>(std::move(function));
        _invoke = &CallFunction<F>;
    }

    template <class F>
    static R CallFunction(const Delegate& self, Args... args)
    {
        auto& call = *static_cast<F*>(self._closure.get());
        if constexpr (std::is_invocable_v<F&, Args...>)
            return static_cast<R>(call(std::forward<Args>(args)...));
        else
            return static_cast<R>(call());
    }

    WeakTarget _target;
    void* _object = nullptr;
    alignas(void*) std::byte _method[2 * sizeof(void*)] = {};
    std::shared_ptr<void> _closure;
    Invoker _invoke = nullptr;
};

template <class... Args>
using Action = Delegate<void(Args...)>;

template <class R, class... Args>
using Func = Delegate<R(Args...)>;

} // namespace engine

template <class Signature>
struct std::hash<engine::Delegate<Signature>>
{
    size_t operator()(const engine::Delegate<Signature>& delegate) const noexcept { return delegate.Hash(); }
};
