#include "engine/core/SpawnPool.h"

#include "engine/base/Log.h"
#include "engine/core/SceneTree.h"
#include "engine/core/Signal.h"

namespace engine
{
namespace
{

void CallHook(const SceneObject& object, void (ISpawnable::*hook)())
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

size_t SpawnPool::BucketOf(const SceneObject& original)
{
    size_t bucket = 0;
    while (bucket < _buckets.size() && _buckets[bucket].Template.Get() != &original)
        ++bucket;
    if (bucket == _buckets.size())
        _buckets.push_back({const_cast<SceneObject*>(&original), {}});
    return bucket;
}

SceneObject& SpawnPool::MakeCopy(size_t bucket)
{
    SceneObject& copy = SceneTree::CopyInactive(*_buckets[bucket].Template, Group());
    _copies[copy.InstanceId()] = {bucket, false};
    return copy;
}

void SpawnPool::Register(const SpawnSettings& settings)
{
    const size_t bucket = BucketOf(*settings.Template);
    while (int(_buckets[bucket].Parked.size()) < settings.Preload)
        _buckets[bucket].Parked.push_back(&MakeCopy(bucket));
}

SceneObject& SpawnPool::Spawn(const SceneObject& original, SceneObject* parent)
{
    const size_t bucket = BucketOf(original);
    SceneObject* object = nullptr;
    for (auto& parked = _buckets[bucket].Parked; !object && !parked.empty(); parked.pop_back())
        object = parked.back(); // null if the game destroyed it
    if (!object)
        object = &MakeCopy(bucket);

    _copies[object->InstanceId()].IsSpawned = true;
    object->SetParent(parent, false);
    SceneTree::CopyPlacement(original, *object);
    object->SetActive(true);
    CallHook(*object, &ISpawnable::OnSpawned);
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
    const size_t bucket = copy->second.Bucket;
    CallHook(object, &ISpawnable::OnDespawned);
    object.SetActive(false);
    CallHook(object, &ISpawnable::OnParked);
    object.SetParent(&Group(), false);
    _buckets[bucket].Parked.push_back(&object);
}

std::vector<SceneObject*> SpawnPool::Templates() const
{
    std::vector<SceneObject*> templates;
    for (const Bucket& bucket : _buckets)
        if (bucket.Template)
            templates.push_back(bucket.Template);
    return templates;
}

} // namespace engine
