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

    // Its description: names in logs, fields, operations.
    const Type& GetType() const { return Type::Of(*this); }

protected:
    Object();
    Object(const Object& other);
    void SetLoadedInstanceId(); // content loader: gives the next positive id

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

    // After the fields were read. References to other assets are set, their own hooks may still wait.
    virtual void OnLoad() {}
    virtual void OnEnable() {}  // directly after it
    virtual void OnDisable() {} // as the game quits, when no scene is left

    friend class AssetMaker;
};

// An asset is shared by everybody; this is a copy for whoever wants to change it alone.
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
