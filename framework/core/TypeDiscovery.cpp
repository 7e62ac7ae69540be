#include "framework/core/TypeDiscovery.h"

#include <algorithm>

namespace velk
{

std::vector<const Type*>
ReflectionHelper::GetAssignableSubtypes(const Type& target, const std::vector<std::string>& excludedModules)
{
    std::vector<const Type*> types = TypeRegistry::Instance().SubtypesOf(target);
    std::erase_if(types, [&](const Type* type) {
        return std::ranges::any_of(
            excludedModules, [&](const std::string& start) { return type->Module().starts_with(start); });
    });
    return types;
}

} // namespace velk
