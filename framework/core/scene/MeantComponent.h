#pragma once

#include "engine/core/SceneObject.h"
#include "framework/core/Engine.h"

namespace velk
{

// Data names a scene object where one of its components is meant. Null when there is no T.
template <class T>
T* FindMeant(Object* named)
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

// A component may stand for its object, too.
template <class T>
T* FindMeantEitherWay(Object* named)
{
    if constexpr (std::is_same_v<T, SceneObject>)
        if (auto* component = dynamic_cast<Component*>(named))
            return component->OwnerOrNull();
    return FindMeant<T>(named);
}

} // namespace velk
