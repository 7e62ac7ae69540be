#pragma once

#include <type_traits>
#include <utility>

namespace engine
{

namespace detail
{
// Adds a value to the list that `ResetRunStatics` resets, newest first.
void RegisterForReset(void* owner, void (*reset)(void*));
} // namespace detail

// Resets every run-wide value to its initial state. Each test begins with this.
void ResetRunStatics();

// A value that lasts for the run: registries, shared instances, feature flags. Made at its first use.
//
//     static RunStatic<std::vector<Ref<Slot>>> AllSlots;
//     static RunStatic<float> Tolerance{90.f};
template <class T>
class RunStatic
{
public:
    constexpr RunStatic() = default;
    constexpr explicit RunStatic(T start) requires std::is_trivially_copyable_v<T> : _start(start) {}

    T& operator*() { return Value(); }
    T* operator->() { return &Value(); }
    RunStatic& operator=(T value)
    {
        Value() = std::move(value);
        return *this;
    }

private:
    struct Empty
    {
    };
    using Start = std::conditional_t<std::is_trivially_copyable_v<T>, T, Empty>;

    T& Value()
    {
        if (!_value)
        {
            if constexpr (std::is_trivially_copyable_v<T>)
                _value = new T(_start);
            else
                _value = new T();
            detail::RegisterForReset(this, [](void* self) {
                auto* value = std::exchange(static_cast<RunStatic*>(self)->_value, nullptr);
                delete value;
            });
        }
        return *_value;
    }

    Start _start{};
    T* _value = nullptr;
};

} // namespace engine
