#include "engine/core/SceneObject.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/core/Hooks.h"
#include "engine/core/Scene.h"
#include "engine/core/Signal.h"

namespace engine
{

SceneObject::~SceneObject() = default;

SceneObject& SceneObject::New(std::string name, SceneObject* parent, bool rectangle)
{
    auto& object = *new SceneObject;
    object.SetName(std::move(name));
    object._rectangle = rectangle;
    object._layer = parent ? parent->_layer : 0;
    object.AttachTo(parent, parent ? nullptr : &Scenes::Active());
    Hooks::UpdateActivity(object);
    return object;
}

void SceneObject::ThrowIfGone() const
{
    if (IsGone())
        throw NullReference("\"" + Name() + "\" was destroyed");
}

// ---- Tree -------------------------------------------------------------------------------------------

void SceneObject::AttachTo(SceneObject* parent, Scene* scene)
{
    _parent = parent;
    _scene = parent ? nullptr : scene;
    if (parent)
        parent->_children.push_back(this);
    else if (scene)
        scene->_roots.push_back(this);
    if (parent && parent->_template != _template)
        InheritTemplateFlag();
    NotifyParent();
}

void SceneObject::Detach()
{
    if (_parent)
        std::erase(_parent->_children, this);
    else if (_scene)
        std::erase(_scene->_roots, this);
}

void SceneObject::InheritTemplateFlag()
{
    _template = _parent->_template;
    for (SceneObject* child : _children)
        child->InheritTemplateFlag();
}

void SceneObject::NotifyParent() const
{
    if (_parent && ThePresenceHooks.ChildrenChanged)
        ThePresenceHooks.ChildrenChanged(*_parent);
}

void SceneObject::SetParent(SceneObject* parent, bool keepWorld)
{
    ThrowIfGone();
    if (parent == _parent || _dying) // what is being destroyed stays where it is
        return;
    if (parent)
    {
        parent->ThrowIfGone();
        if (parent->IsChildOf(*this))
            throw ArgumentError("\"" + Name() + "\" can't be moved below itself");
    }

    const glm::vec3 position = keepWorld ? Position() : glm::vec3(0.f);
    const glm::quat rotation = keepWorld ? Rotation() : glm::quat();
    const glm::vec3 scale = keepWorld ? LossyScale() : glm::vec3(1.f);

    Scene* scene = GetScene();
    Detach();
    NotifyParent();
    AttachTo(parent, scene);
    if (keepWorld)
    {
        const glm::vec3 parentScale = parent ? parent->LossyScale() : glm::vec3(1.f);
        SetLocalScale({parentScale.x == 0.f ? 0.f : scale.x / parentScale.x,
                       parentScale.y == 0.f ? 0.f : scale.y / parentScale.y,
                       parentScale.z == 0.f ? 0.f : scale.z / parentScale.z});
        SetRotation(rotation);
        SetPosition(position);
    }
    PlacementChanged();
    Hooks::ParentChanged(*this);
    Hooks::UpdateActivity(*this);
}

SceneObject& SceneObject::Child(int index) const
{
    if (index < 0 || index >= ChildCount())
        throw ArgumentOutOfRange("index", std::to_string(index));
    return *_children[size_t(index)];
}

int SceneObject::SiblingIndex() const
{
    const auto* siblings = _parent ? &_parent->_children : _scene ? &_scene->_roots : nullptr;
    return siblings ? int(std::ranges::find(*siblings, this) - siblings->begin()) : 0;
}

void SceneObject::SetSiblingIndex(int index)
{
    auto* siblings = _parent ? &_parent->_children : _scene ? &_scene->_roots : nullptr;
    if (!siblings)
        return;
    const int from = SiblingIndex();
    const int to = std::clamp(index, 0, int(siblings->size()) - 1);
    if (from == to)
        return;
    const auto first = siblings->begin();
    if (from < to)
        std::rotate(first + from, first + from + 1, first + to + 1);
    else
        std::rotate(first + to, first + from, first + from + 1);
    NotifyParent();
}

void SceneObject::SetAsLastSibling()
{
    SetSiblingIndex(INT32_MAX);
}

bool SceneObject::IsChildOf(const SceneObject& other) const
{
    for (const SceneObject* object = this; object; object = object->_parent)
        if (object == &other)
            return true;
    return false;
}

SceneObject& SceneObject::Root() const
{
    const SceneObject* object = this;
    while (object->_parent)
        object = object->_parent;
    return const_cast<SceneObject&>(*object);
}

SceneObject* SceneObject::Find(std::string_view path) const
{
    const size_t slash = path.find('/');
    const std::string_view name = path.substr(0, slash);
    for (SceneObject* child : _children)
    {
        if (child->Name() != name)
            continue;
        SceneObject* found = slash == path.npos ? child : child->Find(path.substr(slash + 1));
        if (found)
            return found; // else a later sibling of the same name may have it
    }
    return nullptr;
}

std::string SceneObject::Path() const
{
    return _parent ? _parent->Path() + "/" + Name() : Name();
}

Scene* SceneObject::GetScene() const
{
    return Root()._scene;
}

// ---- Activity ---------------------------------------------------------------------------------------

void SceneObject::SetActive(bool active)
{
    ThrowIfGone();
    if (active == _activeSelf)
        return;
    _activeSelf = active;
    NotifyParent();
    Hooks::UpdateActivity(*this);
}

void SceneObject::SetLayer(int layer)
{
    if (layer < 0 || layer > 31)
        throw ArgumentOutOfRange("layer", std::to_string(layer));
    if (layer == _layer)
        return;
    _layer = layer;
    NotifyParent();
}

void SceneObject::KeepAcrossSceneLoads()
{
    Scene& persistent = Scenes::Persistent();
    if (_parent || !_scene || _scene == &persistent || _dying)
        return;
    Detach();
    AttachTo(nullptr, &persistent);
}

// ---- Components -------------------------------------------------------------------------------------

Component& SceneObject::Add(const Type& type)
{
    ThrowIfGone();
    Tracked* made = type.New();
    auto* component = dynamic_cast<Component*>(made);
    if (!component)
    {
        delete made;
        throw ArgumentError(type.Name() + " is not a component");
    }
    component->_owner = this;
    component->_type = &type;
    _components.push_back(component);
    Hooks::ComponentAdded(*component);
    return *component;
}

namespace
{

// `dynamic_cast` is slow and needed all the time, but between two given classes the offset is
// always the same.
struct CachedCast
{
    const Type* From = nullptr;
    const Type* To = nullptr;
    ptrdiff_t Distance = 0;
    bool Works = false;
};
constexpr size_t CastCacheSize = 1024; // a power of two

CachedCast& CastBetween(const Type& from, const Type& to)
{
    static CachedCast cache[CastCacheSize];
    const size_t hash = (reinterpret_cast<size_t>(&from) >> 4) * 31 + (reinterpret_cast<size_t>(&to) >> 4);
    return cache[(hash ^ (hash >> 10)) % CastCacheSize];
}

void* CastComponent(Component& component, const Type& from, const Type& to, void* (*cast)(Component&))
{
    CachedCast& cached = CastBetween(from, to);
    if (cached.From != &from || cached.To != &to)
    {
        auto* result = static_cast<char*>(cast(component));
        cached = {&from, &to, result ? result - reinterpret_cast<char*>(&component) : 0, result != nullptr};
    }
    return cached.Works ? reinterpret_cast<char*>(&component) + cached.Distance : nullptr;
}

} // namespace

void* SceneObject::Lookup(const Type& type, Cast cast, Where where, bool includeInactive) const
{
    if (!includeInactive && !CountsAsActive())
        return where == Where::Parents && _parent ? _parent->Lookup(type, cast, where, false) : nullptr;
    for (Component* component : _components)
        if (void* found = CastComponent(*component, *component->_type, type, cast))
            return found;
    if (where == Where::Parents && _parent)
        return _parent->Lookup(type, cast, where, includeInactive);
    if (where == Where::Children)
        for (const SceneObject* child : _children)
            if (void* found = child->Lookup(type, cast, where, includeInactive))
                return found;
    return nullptr;
}

void SceneObject::CollectInto(std::vector<void*>& found, const Type& type, Cast cast, Where where,
                              bool includeInactive) const
{
    const bool isIncluded = includeInactive || CountsAsActive();
    if (isIncluded)
        for (Component* component : _components)
            if (void* one = CastComponent(*component, *component->_type, type, cast))
                found.push_back(one);
    if (where == Where::Parents && _parent)
        _parent->CollectInto(found, type, cast, where, includeInactive);
    if (where == Where::Children && isIncluded)
        for (const SceneObject* child : _children)
            child->CollectInto(found, type, cast, where, includeInactive);
}

// ---- Messages ---------------------------------------------------------------------------------------

namespace
{

void Deliver(const ComponentList& receivers, const SceneObject& object, std::string_view name,
             const Any& argument)
{
    bool received = false;
    receivers.ForEach([&](Component& component) {
        const Operation* operation = component.GetType().FindOperation(name);
        if (!operation || component.IsGone())
            return;
        received = true;
        try
        {
            operation->Call(component, argument);
        }
        catch (...)
        {
            std::string where = component.GetType().Name() + "::" + std::string(name);
            detail::LogCallbackError(where.c_str(), std::current_exception());
        }
    });
    if (!received)
        log::Warning("[SendMessage] \"{}\" has no receiver for \"{}\"", object.Path(), name);
}

} // namespace

void SceneObject::SendMessage(std::string_view operation, const Any& argument)
{
    ComponentList receivers;
    receivers.Add(*this);
    Deliver(receivers, *this, operation, argument);
}

void SceneObject::BroadcastMessage(std::string_view operation, const Any& argument)
{
    Deliver(ComponentList(*this), *this, operation, argument);
}

// ---- Description ------------------------------------------------------------------------------------

void SceneObject::Describe(TypeBuilder<SceneObject>& type)
{
    type.Base<Object>()
        .Property("active", &SceneObject::IsActiveSelf, &SceneObject::SetActive)
        .Property("name", &SceneObject::Name, &SceneObject::SetName)
        .Property("tag", &SceneObject::Tag, &SceneObject::SetTag)
        .Property("layer", &SceneObject::Layer, &SceneObject::SetLayer)
        .Property("position", &SceneObject::LocalPosition,
                  static_cast<void (SceneObject::*)(glm::vec3)>(&SceneObject::SetLocalPosition))
        .Property("rotation", &SceneObject::LocalEuler, &SceneObject::SetLocalEuler)
        .Property("scale", &SceneObject::LocalScale,
                  static_cast<void (SceneObject::*)(glm::vec3)>(&SceneObject::SetLocalScale))
        .Property("anchoredPosition", &SceneObject::AnchoredPosition,
                  static_cast<void (SceneObject::*)(glm::vec3)>(&SceneObject::SetAnchoredPosition))
        .Property("anchorMin", &SceneObject::AnchorMin, &SceneObject::SetAnchorMin)
        .Property("anchorMax", &SceneObject::AnchorMax, &SceneObject::SetAnchorMax)
        .Property("pivot", &SceneObject::Pivot, &SceneObject::SetPivot)
        .Property("sizeDelta", &SceneObject::SizeDelta, &SceneObject::SetSizeDelta);
}

} // namespace engine
