#pragma once

#include <memory>
#include <typeindex>

// What the phone and the outside world offer, behind small interfaces with one header each.
//
//     Device<IVibrator>().Vibrate(20);
//
// No answer arrives inside the call that asked for it: it comes in a later frame, on the main thread.
namespace engine
{

namespace detail
{
void* FindDevice(std::type_index type);
void SetDevice(std::type_index type, std::shared_ptr<void> implementation);
} // namespace detail

// The implementation for this run: the one that was set, else the local stand-in. Throws if there is neither.
template <class I>
I& Device()
{
    return *static_cast<I*>(detail::FindDevice(typeid(I)));
}

// Sets the implementation for this run, in place of an earlier one. A test does it in its fixture; README.md
// tells where the program does it.
template <class I>
void UseDevice(std::shared_ptr<I> implementation)
{
    detail::SetDevice(typeid(I), std::move(implementation));
}

} // namespace engine
