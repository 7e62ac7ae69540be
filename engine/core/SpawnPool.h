#pragma once

#include <unordered_map>

#include "engine/core/Scene.h"

namespace engine
{

// Is told when its pooled object is taken and given back.
class ISpawnable
{
public:
    virtual ~ISpawnable() = default;

    virtual void OnSpawned() {}   // active, at its new place
    virtual void OnDespawned() {} // still active
    // Already inactive: reset here what the next user must not see.
    virtual void OnParked() {}
};

// How a pool treats one template.
struct SpawnSettings
{
    Ref<SceneObject> Template;
    int Preload = 0; // copies made in advance

    static void Describe(TypeBuilder<SpawnSettings>& type);
};

// Copies of templates that are reused instead of being destroyed. One pool serves any number of templates.
// Unused copies are parked, inactive, under the pool's group object.
class SpawnPool : public Component
{
public:
    static void Describe(TypeBuilder<SpawnPool>& type);

    // The object is placed as in the template, whatever its last user did to it.
    SceneObject& Spawn(const SceneObject& original, SceneObject* parent);
    template <class T>
    T& Spawn(const Ref<T>& original, SceneObject* parent)
    {
        return *Spawn(original->Owner(), parent).template Get<T>();
    }

    // Giving back twice is harmless.
    void Despawn(SceneObject& object);
    bool Owns(const SceneObject& object) const { return _copies.contains(object.InstanceId()); }

    // Makes in advance as many copies as the settings ask for.
    void Register(const SpawnSettings& settings);
    std::vector<SceneObject*> Templates() const; // in the order of their first use

private:
    struct Bucket
    {
        Ref<SceneObject> Template;
        std::vector<Ref<SceneObject>> Parked;
    };
    struct Copy
    {
        size_t Bucket;
        bool IsSpawned;
    };

    size_t BucketOf(const SceneObject& original);
    SceneObject& MakeCopy(size_t bucket);
    SceneObject& Group() const { return _group ? *_group : Owner(); }

    Ref<SceneObject> _group; // null: the pool's own object
    std::vector<Bucket> _buckets;
    std::unordered_map<int, Copy> _copies; // by instance id
};

} // namespace engine
