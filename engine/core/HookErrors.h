#pragma once

#include <exception>
#include <string>

namespace engine
{
class Component;

namespace detail
{

// Logs what a component threw; the frame goes on. For a null reference it names the component's fields that
// are null: usually a scene or template forgot to set one.
void LogHookError(const Component& component, const std::string& where, const std::exception_ptr& error);

} // namespace detail
} // namespace engine
