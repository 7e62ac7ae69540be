#include "engine/core/Object.h"

#include "engine/core/Hooks.h"
#include "engine/core/RunStatic.h"

namespace engine
{
namespace
{

RunStatic<int> LastLoadedId{0};
RunStatic<int> LastMadeId{0};

} // namespace

Object::Object() : _instanceId(--*LastMadeId) {}

Object::Object(const Object& other) : Tracked(other), _name(other._name), _instanceId(--*LastMadeId) {}

void Object::SetLoadedInstanceId()
{
    _instanceId = ++*LastLoadedId;
}

void Object::Describe(TypeBuilder<Object>&) {}

void Asset::Describe(TypeBuilder<Asset>& type)
{
    type.Base<Object>();
}

void Destroy(Object* object)
{
    if (object && !object->IsGone())
        Hooks::MarkForDestruction(*object);
}

void DestroyImmediate(Object* object)
{
    if (object)
        Hooks::DestroyNow(*object);
}

} // namespace engine
