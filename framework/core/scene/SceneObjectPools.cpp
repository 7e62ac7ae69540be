#include "framework/core/scene/SceneObjectPools.h"

#include <algorithm>

#include "engine/core/Scene.h"
#include "framework/core/AGame.h"

namespace velk
{

void PooledObjects::Initialize(std::string objectId, SceneObject* original, int count, bool instantiate,
                               SceneObject* parent)
{
    if (_initialized)
        return;
    _initialized = true;
    ObjectID = std::move(objectId);
    _template = original;
    ParentTransform = parent;
    _objectPool.reserve(size_t(count));
    for (int i = 0; instantiate && i < count; ++i)
    {
        SceneObject& copy = Instantiate(*_template, parent);
        OnCreated(copy);
        _objectPool.emplace_back(&copy);
    }
}

void PooledObjects::RequireInitialized() const
{
    if (!_initialized)
        throw Error("Pool not initialized!");
}

SceneObject& PooledObjects::PopOrMake(SceneObject* parent, bool worldPositionStays)
{
    RequireInitialized();
    while (!_objectPool.empty())
    {
        Ref<SceneObject> copy = _objectPool.back();
        _objectPool.pop_back();
        if (!copy) // destroyed with its parent
            continue;
        if (parent)
            copy->SetParent(parent, worldPositionStays);
        return *copy;
    }
    SceneObject& copy = Instantiate(*_template, parent ? parent : ParentTransform.Get());
    OnCreated(copy);
    return copy;
}

SceneObject& PooledObjects::TakeOut()
{
    SceneObject& copy = PopOrMake(nullptr, false);
    OnTakenOut(copy);
    return copy;
}

SceneObject& PooledObjects::TakeOut(SceneObject& parent, bool worldPositionStays)
{
    SceneObject& copy = PopOrMake(&parent, worldPositionStays);
    OnTakenOut(copy);
    return copy;
}

SceneObject& PooledObjects::TakeOut(SceneObject& parent, glm::quat rotation)
{
    SceneObject& copy = PopOrMake(&parent, false);
    copy.SetRotation(rotation);
    OnTakenOut(copy);
    return copy;
}

SceneObject& PooledObjects::TakeOut(SceneObject& parent, glm::vec3 position, glm::quat rotation)
{
    SceneObject& copy = PopOrMake(&parent, true);
    copy.SetPosition(position);
    copy.SetRotation(rotation);
    OnTakenOut(copy);
    return copy;
}

SceneObject& PooledObjects::TakeOut(glm::vec3 position, glm::quat rotation)
{
    SceneObject& copy = PopOrMake(nullptr, false);
    copy.SetPosition(position);
    copy.SetRotation(rotation);
    OnTakenOut(copy);
    return copy;
}

void PooledObjects::Recycle(SceneObject& copy)
{
    RequireInitialized();
    if (!_template)
        return;
    if (RecycleToParentTransform)
        copy.SetParent(ParentTransform, false);
    _objectPool.emplace_back(&copy);
    OnRecycled(copy);
}

void PooledObjects::Destroy()
{
    for (const Ref<SceneObject>& copy : std::exchange(_objectPool, {}))
        engine::Destroy(copy);
    _template = nullptr;
}

void PooledObjects::OnCreated(SceneObject& copy)
{
    copy.SetActive(false);
}

void PooledObjects::OnTakenOut(SceneObject& copy)
{
    copy.SetActive(true);
}

void PooledObjects::OnRecycled(SceneObject& copy)
{
    copy.SetActive(false);
}

// ---- SceneObjectPools ----------------------------------------------------------------------------

Ref<PooledObjects> SceneObjectPools::CreatePool(const std::string& objectId, SceneObject* original,
                                                int capacity, bool instantiate, SceneObject* initialParent)
{
    if (!original)
        throw ArgumentNull("CreatePool - template null");
    if (GetPool(objectId))
        return nullptr;
    auto pool = Make<PooledObjects>();
    pool->Initialize(objectId, original, capacity, instantiate, initialParent);
    _pools.push_back(pool);
    return pool;
}

bool SceneObjectPools::CreatePool(const std::string& objectId, PooledObjects& pool)
{
    if (GetPool(objectId))
        return false;
    _pools.emplace_back(&pool);
    return true;
}

int SceneObjectPools::GetPoolIndex(const std::string& objectId) const
{
    auto found = std::ranges::find_if(_pools, [&](const auto& pool) { return pool->ObjectID == objectId; });
    return found == _pools.end() ? -1 : int(found - _pools.begin());
}

Ref<PooledObjects> SceneObjectPools::GetPool(const std::string& objectId) const
{
    int index = GetPoolIndex(objectId);
    return index < 0 ? nullptr : _pools[size_t(index)];
}

void SceneObjectPools::DestroyPool(const std::string& objectId)
{
    int index = GetPoolIndex(objectId);
    if (index < 0)
        return;
    _pools[size_t(index)]->Destroy();
    _pools.erase(_pools.begin() + index);
}

void SceneObjectPools::DestroyAllPools()
{
    for (const Ref<PooledObjects>& pool : std::exchange(_pools, {}))
        pool->Destroy();
}

void RegisterGlobalSceneObjectPools::OnStart()
{
    if (!AGame::IsServiceRegistered<SceneObjectPools>())
        AGame::RegisterService(Make<SceneObjectPools>().Get());
    Destroy(this);
}

} // namespace velk
