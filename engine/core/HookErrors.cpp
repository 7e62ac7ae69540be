#include "engine/core/HookErrors.h"

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/core/Component.h"

namespace engine::detail
{
namespace
{

// 'AText "level"', 'Image "badge"': what is called "a AText" elsewhere, and its field.
std::vector<std::string> EmptyReferences(const Component& component)
{
    std::vector<std::string> empty;
    const Tracked* object = &component; // as fields take it
    for (const Field* field : component.GetType().Fields())
        if (field->Get(object).IsNone())
            empty.push_back(fmt::format("{} \"{}\"", field->Kind->Name().substr(2), field->Name));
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
        std::string what = missing.what();
        if (what == NullReference().what() && !empty.empty())
            what = fmt::format("there is no {}", fmt::join(empty, ", or no "));
        log::Error("[{}] {}: {}", where, component.ObjectName(), what);
    }
    catch (...)
    {
        LogCallbackError(where.c_str(), error);
    }
}

} // namespace engine::detail
