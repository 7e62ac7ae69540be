#include "engine/core/HookErrors.h"

#include <cctype>
#include <ranges>

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/core/Component.h"

namespace engine::detail
{
namespace
{

// The references that are null, by type and name: 'AText "level"', 'Image "badge"'. The class's own fields
// come before inherited ones.
std::vector<std::string> EmptyReferences(const Component& component)
{
    std::vector<std::string> empty;
    const Tracked* object = &component; // as `Field` expects it
    for (const Field* field : component.GetType().Fields() | std::views::reverse)
    {
        const std::string kind = field->Kind->Name(); // "a AText", but also "a list, each a number"
        if (kind.starts_with("a ") && std::isupper(kind[2]) && field->Get(object).IsNone())
            empty.push_back(fmt::format("{} \"{}\"", kind.substr(2), field->Name));
    }
    return empty;
}

} // namespace

void LogHookError(const Component& component, const std::string& where, const std::exception_ptr& error)
{
    try
    {
        std::rethrow_exception(error);
    }
    catch (const NullReference& missing)
    {
        const std::vector<std::string> empty = EmptyReferences(component);
        std::string message = missing.what();
        if (message == NullReference().what() && !empty.empty())
            message = fmt::format("there is no {}", fmt::join(empty, ", or no "));
        log::Error("[{}] {}: {}", where, component.ObjectName(), message);
    }
    catch (...)
    {
        LogCallbackError(where.c_str(), error);
    }
}

} // namespace engine::detail
