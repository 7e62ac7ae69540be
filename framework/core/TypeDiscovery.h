#pragma once

#include "engine/core/Type.h"
#include "framework/core/Engine.h"

namespace velk
{

class ReflectionHelper
{
public:
    // Every registered class that can be created and is a `target`, including `target` itself, by module and
    // then in order of registration. Modules whose name begins with an excluded text are left out.
    static std::vector<const Type*>
    GetAssignableSubtypes(const Type& target, const std::vector<std::string>& excludedModules = {});
};

class GenericTypeUtils
{
public:
    // Creates an object of the only registered class that is a T; returns false if there isn't exactly one.
    template <class T>
    static bool TryGetGenericMethodBundle(Ref<T>& resultBundle)
    {
        auto types = ReflectionHelper::GetAssignableSubtypes(Type::Of<T>());
        resultBundle = types.size() == 1 ? dynamic_cast<T*>(Make(*types.front()).Get()) : nullptr;
        return resultBundle;
    }
};

} // namespace velk
