#pragma once

#include <string>

#include "engine/core/Type.h"

namespace engine
{

// Base of scene objects, components and assets. Compared by identity.
class Object : public Tracked
{
public:
    static void Describe(TypeBuilder<Object>& type);

    const std::string& Name() const { return _name; }
    virtual void SetName(std::string name) { _name = std::move(name); }

    // Positive for assets that came with the content, negative for things made at run time.
    int InstanceId() const { return _instanceId; }

    // The description of its class: name for logs, fields, operations.
    const Type& GetType() const { return Type::Of(*this); }

protected:
    Object();
    Object(const Object& other);
    void SetLoadedInstanceId(); // for the content loader: takes the next positive id

private:
    std::string _name;
    int _instanceId;
};

// Data that scenes and code refer to by name: definitions, skins, sprites, materials, sounds. One
// shared, mutable object for each name. Loaded from content, or made in code with `Make<T>()`.
class Asset : public Object
{
public:
    static void Describe(TypeBuilder<Asset>& type);

    // Called after the fields were read. References to other assets are set, but their hooks may
    // not have run yet.
    virtual void OnLoad() {}
    virtual void OnEnable() {}  // directly after `OnLoad`
    virtual void OnDisable() {} // as the game quits, when no scene is left

    friend class AssetMaker;
};

// Copies a shared asset, so that the copy can be changed alone.
template <class T>
Ref<T> Clone(const T& asset)
{
    if (typeid(asset) != typeid(T))
        throw ArgumentError("Clone() must know the exact class of \"" + asset.Name() + "\"");
    return Make<T>(asset);
}

// Destroying takes effect in the frame's next sweep: until then the object is fully alive. Repeating
// it is harmless. Accepts a scene object, a single component, or an asset made at run time.
void Destroy(Object* object);
// Runs the disable and destroy hooks at once; memory still waits for the sweep.
void DestroyImmediate(Object* object);

} // namespace engine
