#pragma once

#include <exception>
#include <string>

namespace engine
{
class Component;

namespace detail
{

// Logs what a component threw; the frame goes on. Where a reference was missing it names the fields that hold
// none: most often a scene or template forgot one.
void LogHookError(const Component& component, const std::string& where, const std::exception_ptr& error);

} // namespace detail
} // namespace engine
