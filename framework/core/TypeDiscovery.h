#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

class ReflectionHelper
{
public:
    // Every registered class that can be made and is a `target`, itself included; by module, then in the
    // order of registration. Modules whose name begins with an excluded text are left out.
    static std::vector<const Type*>
    GetAssignableSubtypes(const Type& target, const std::vector<std::string>& excludedModules = {});
};

class GenericTypeUtils
{
public:
    // A new object of the only registered class that is a T. False when there is none or more than one.
    template <class T>
    static bool TryGetGenericMethodBundle(Ref<T>& resultBundle)
    {
        auto types = ReflectionHelper::GetAssignableSubtypes(Type::Of<T>());
        resultBundle = types.size() == 1 ? dynamic_cast<T*>(Make(*types.front()).Get()) : nullptr;
        return resultBundle;
    }
};

} // namespace velk
