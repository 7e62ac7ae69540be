// Copies templates. First all objects and components are made, then their fields are filled, so that a field
// can refer to any of them; then the hooks run.
#include "engine/core/Hooks.h"
#include "engine/core/Scene.h"
#include "engine/core/SceneTree.h"
#include "engine/core/Values.h"

namespace engine
{

class TreeCopy final : public CopyContext
{
public:
    explicit TreeCopy(const SceneObject& original) : _root(CopyObject(original))
    {
        // The list doesn't change here: copying a record may make further records, but no further twins.
        for (const Twin& twin : _twins)
            if (twin.Class)
                CopyFields(twin.Original, twin.Copy, *twin.Class, *this);
    }
    ~TreeCopy() override { _twins.clear(); }

    SceneObject& Root() const { return _root; }

    Tracked* TwinOf(Tracked* original) const override
    {
        const uint32_t index = original->GetControlBlock()->CopyPlace;
        return index < _twins.size() && _twins[index].Original == original ? _twins[index].Copy : nullptr;
    }

private:
    struct Twin
    {
        const Tracked* Original;
        Tracked* Copy;
        const Type* Class; // null for scene objects
    };

    // Copies are rarely nested, so one buffer serves nearly all of them.
    struct TwinList : std::vector<Twin>
    {
        TwinList() { swap(Spare()); }
        ~TwinList()
        {
            clear();
            swap(Spare());
        }
        static std::vector<Twin>& Spare()
        {
            static auto& spare = *new std::vector<Twin>;
            return spare;
        }
    };

    void AddTwin(const Tracked& original, Tracked& copy, const Type* type)
    {
        original.GetControlBlock()->CopyPlace = uint32_t(_twins.size());
        _twins.push_back({&original, &copy, type});
    }

    SceneObject& CopyObject(const SceneObject& original);

    TwinList _twins;
    SceneObject& _root;
};

SceneObject& TreeCopy::CopyObject(const SceneObject& original)
{
    auto& copy = *new SceneObject;
    AddTwin(original, copy, nullptr);
    copy.SetName(original.Name());
    copy._tag = original._tag;
    copy._layer = original._layer;
    copy._activeSelf = original._activeSelf;
    SceneTree::CopyPlacement(original, copy);

    copy._components.reserve(original._components.size());
    for (const Component* component : original._components)
    {
        auto& twin = static_cast<Component&>(*component->_type->New());
        twin._owner = &copy;
        twin._type = component->_type;
        copy._components.push_back(&twin);
        AddTwin(*component, twin, component->_type);
    }
    copy._children.reserve(original._children.size());
    for (const SceneObject* child : original._children)
    {
        SceneObject& twin = CopyObject(*child);
        twin._parent = &copy;
        copy._children.push_back(&twin);
    }
    return copy;
}

void SceneTree::CopyPlacement(const SceneObject& from, SceneObject& to)
{
    to._rectangle = from._rectangle;
    to._mirrorsChildren = from._mirrorsChildren;
    to._position = from._position;
    to._rotation = from._rotation;
    to._scale = from._scale;
    to._anchorMin = from._anchorMin;
    to._anchorMax = from._anchorMax;
    to._pivot = from._pivot;
    to._anchored = from._anchored;
    to._sizeDelta = from._sizeDelta;
    to.PlacementChanged();
}

SceneObject& SceneTree::CopyInactive(const SceneObject& original, SceneObject& parent)
{
    SceneObject& copy = TreeCopy(original).Root();
    copy._activeSelf = false;
    if (parent._layer != 0)
        InheritLayer(copy, parent._layer);
    copy.AttachTo(&parent, nullptr);
    return copy;
}

SceneObject& SceneTree::Copy(const SceneObject& original, SceneObject* parent)
{
    original.ThrowIfGone();
    if (parent)
        parent->ThrowIfGone();
    SceneObject& copy = TreeCopy(original).Root();
    if (parent && parent->_layer != 0)
        InheritLayer(copy, parent->_layer);
    copy.AttachTo(parent, parent ? nullptr : &Scenes::Active());
    return copy;
}

// Objects without a layer of their own take their parent's, so that the same cameras see them.
void SceneTree::InheritLayer(SceneObject& object, int layer)
{
    if (object._layer != 0)
        return;
    object._layer = layer;
    for (SceneObject* child : object._children)
        InheritLayer(*child, layer);
}

SceneObject& Instantiate(const SceneObject& original, SceneObject* parent, bool keepWorld)
{
    SceneObject& copy = SceneTree::Copy(original, parent);
    if (keepWorld)
    {
        copy.SetRotation(original.Rotation());
        copy.SetPosition(original.Position());
    }
    Hooks::UpdateActivity(copy);
    return copy;
}

SceneObject& Instantiate(const SceneObject& original, glm::vec3 position, glm::quat rotation,
                         SceneObject* parent)
{
    SceneObject& copy = SceneTree::Copy(original, parent);
    copy.SetRotation(rotation);
    copy.SetPosition(position);
    Hooks::UpdateActivity(copy);
    return copy;
}

} // namespace engine
