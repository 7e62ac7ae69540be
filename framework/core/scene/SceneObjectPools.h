#pragma once

#include <string>
#include <vector>

#include "engine/core/Component.h"
#include "framework/core/Engine.h"

namespace velk
{

// Reusable copies of one template. The copy returned last is handed out first.
class PooledObjects : public Tracked
{
public:
    std::string ObjectID;
    Ref<SceneObject> ParentTransform; // where new copies are placed
    bool RecycleToParentTransform = false;

    // Only the first call counts. `instantiate` creates `count` copies in advance.
    void Initialize(std::string objectId, SceneObject* original, int count, bool instantiate = false,
                    SceneObject* parent = nullptr);

    SceneObject& TakeOut();
    SceneObject& TakeOut(SceneObject& parent, bool worldPositionStays = false);
    SceneObject& TakeOut(SceneObject& parent, glm::quat rotation);
    SceneObject& TakeOut(SceneObject& parent, glm::vec3 position, glm::quat rotation);
    SceneObject& TakeOut(glm::vec3 position, glm::quat rotation = {1.f, 0.f, 0.f, 0.f});

    void Recycle(SceneObject& copy);
    // Destroys the copies in the pool; those taken out stay.
    void Destroy();

protected:
    virtual void OnCreated(SceneObject& copy);
    virtual void OnTakenOut(SceneObject& copy);
    virtual void OnRecycled(SceneObject& copy);

private:
    SceneObject& PopOrMake(SceneObject* parent, bool worldPositionStays);
    void RequireInitialized() const;

    Ref<SceneObject> _template;
    std::vector<Ref<SceneObject>> _objectPool;
    bool _initialized = false;
};

// Pools by id, a service of the game object.
class SceneObjectPools : public Tracked
{
public:
    // Null if the id is in use.
    Ref<PooledObjects> CreatePool(const std::string& objectId, SceneObject* original, int capacity,
                                  bool instantiate = false, SceneObject* initialParent = nullptr);
    bool CreatePool(const std::string& objectId, PooledObjects& pool);
    Ref<PooledObjects> GetPool(const std::string& objectId) const;
    int GetPoolIndex(const std::string& objectId) const; // -1 if there is none
    void DestroyPool(const std::string& objectId);
    void DestroyAllPools();

private:
    std::vector<Ref<PooledObjects>> _pools;
};

// Registers the pools if the game has none, then destroys itself.
class RegisterGlobalSceneObjectPools : public Component
{
public:
    void OnStart() override;
};

} // namespace velk
