#pragma once

#include "engine/core/SceneObject.h"
#include "framework/core/Engine.h"

namespace velk
{

// Data may name a scene object where one of its components is meant. Null if it has no T.
template <class T>
T* ResolveTarget(Object* named)
{
    if (auto* exact = dynamic_cast<T*>(named))
        return exact;
    if constexpr (std::is_base_of_v<Component, T>)
    {
        if (auto* object = dynamic_cast<SceneObject*>(named))
            return object->Get<T>();
    }
    return nullptr;
}

// The same, but also finds a component's object if T is SceneObject.
template <class T>
T* ResolveTargetOrOwner(Object* named)
{
    if constexpr (std::is_same_v<T, SceneObject>)
        if (auto* component = dynamic_cast<Component*>(named))
            return component->OwnerOrNull();
    return ResolveTarget<T>(named);
}

} // namespace velk
