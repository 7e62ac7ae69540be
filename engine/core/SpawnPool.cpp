#include "engine/core/SpawnPool.h"

#include "engine/base/Log.h"
#include "engine/core/SceneTree.h"
#include "engine/core/Signal.h"

namespace engine
{
namespace
{

void Tell(const SceneObject& object, void (ISpawnable::*hook)())
{
    for (ISpawnable* one : object.GetAllInChildren<ISpawnable>(true))
    {
        try
        {
            (one->*hook)();
        }
        catch (...)
        {
            detail::LogCallbackError("SpawnPool", std::current_exception());
        }
    }
}

} // namespace

void SpawnSettings::Describe(TypeBuilder<SpawnSettings>& type)
{
    type.Field("template", &SpawnSettings::Template).Field("preload", &SpawnSettings::Preload);
}

void SpawnPool::Describe(TypeBuilder<SpawnPool>& type)
{
    type.Base<Component>().Field("group", &SpawnPool::_group);
}

size_t SpawnPool::ShelfOf(const SceneObject& original)
{
    size_t shelf = 0;
    while (shelf < _shelves.size() && _shelves[shelf].Template.Get() != &original)
        ++shelf;
    if (shelf == _shelves.size())
        _shelves.push_back({const_cast<SceneObject*>(&original), {}});
    return shelf;
}

SceneObject& SpawnPool::MakeCopy(size_t shelf)
{
    SceneObject& copy = SceneTree::CopyInactive(*_shelves[shelf].Template, Group());
    _copies[copy.InstanceId()] = {shelf, false};
    return copy;
}

void SpawnPool::Register(const SpawnSettings& settings)
{
    const size_t shelf = ShelfOf(*settings.Template);
    while (int(_shelves[shelf].Parked.size()) < settings.Preload)
        _shelves[shelf].Parked.push_back(&MakeCopy(shelf));
}

SceneObject& SpawnPool::Spawn(const SceneObject& original, SceneObject* parent)
{
    const size_t shelf = ShelfOf(original);
    SceneObject* object = nullptr;
    for (auto& parked = _shelves[shelf].Parked; !object && !parked.empty(); parked.pop_back())
        object = parked.back(); // null if the game destroyed it
    if (!object)
        object = &MakeCopy(shelf);

    _copies[object->InstanceId()].IsSpawned = true;
    object->SetParent(parent, false);
    SceneTree::CopyPlacement(original, *object);
    object->SetActive(true);
    Tell(*object, &ISpawnable::OnSpawned);
    return *object;
}

void SpawnPool::Despawn(SceneObject& object)
{
    const auto copy = _copies.find(object.InstanceId());
    if (copy == _copies.end())
    {
        log::Warning("[SpawnPool] \"{}\" doesn't come from \"{}\"; destroying it", object.Path(),
                     ObjectName());
        return Destroy(&object);
    }
    if (!std::exchange(copy->second.IsSpawned, false))
        return;
    const size_t shelf = copy->second.Shelf;
    Tell(object, &ISpawnable::OnDespawned);
    object.SetActive(false);
    Tell(object, &ISpawnable::OnParked);
    object.SetParent(&Group(), false);
    _shelves[shelf].Parked.push_back(&object);
}

std::vector<SceneObject*> SpawnPool::Templates() const
{
    std::vector<SceneObject*> templates;
    for (const Shelf& shelf : _shelves)
        if (shelf.Template)
            templates.push_back(shelf.Template);
    return templates;
}

} // namespace engine
