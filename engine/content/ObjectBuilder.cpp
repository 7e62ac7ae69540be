#include "engine/content/ObjectBuilder.h"

#include <fmt/format.h>

#include "engine/content/ContentReading.h"
#include "engine/content/Inheritance.h"
#include "engine/content/Placing.h"

namespace engine
{
namespace
{

std::vector<std::string> ComponentNames()
{
    std::vector<std::string> names;
    for (const Type* type : TypeRegistry::Instance().SubtypesOf(Type::Of<Component>()))
        names.push_back(type->Name());
    return names;
}

// The "type" of a component may be a class derived from the one in its key. Some classes have a field of
// that name instead.
const Type& ClassIn(const Json& component, const Type& type)
{
    const Json* name = type.FindField("type") ? nullptr : component.Find("type");
    if (!name || !name->IsText())
        return type;
    const Type* derived = TypeRegistry::Instance().Find(name->AsText());
    if (derived && derived->Is(type))
        return *derived;
    ContentFiles::Report(*name, derived ? derived->Name() + " isn't derived from " + type.Name()
                                        : NotRegistered("component", name->AsText(), ComponentNames()));
    return type;
}

} // namespace

ObjectBuilder::ObjectBuilder(const Json& sceneFile, Scene& scene) : _scene(&scene)
{
    AddChildren(sceneFile, nullptr);
}

ObjectBuilder::ObjectBuilder(const Json& object, SceneObject& root)
{
    _nodes.push_back({&object, &root, {}});
}

bool ObjectBuilder::Build(int objects)
{
    for (; objects > 0 && _made < _nodes.size(); --objects)
        Make(_made++);
    if (_made < _nodes.size())
        return false;
    for (; objects > 0 && _filled < _nodes.size(); --objects)
        Fill(_nodes[_filled++]);
    return _filled == _nodes.size();
}

float ObjectBuilder::Progress() const
{
    return _nodes.empty() ? 1.f : float(_made + _filled) / float(2 * _nodes.size());
}

void ObjectBuilder::AddChildren(const Json& source, SceneObject* parent)
{
    for (const auto& [key, value] : source.Members())
    {
        if (!IsChildKey(key))
            continue;
        const std::string name = key.substr(1);
        const bool rectangle = !value["plain"].Or(false);
        SceneObject& child =
            parent ? SceneObject::New(name, parent, rectangle) : SceneTree::NewRoot(*_scene, name, rectangle);
        _nodes.push_back({&value, &child, {}});
    }
}

void ObjectBuilder::Make(size_t index)
{
    Node& node = _nodes[index];
    PlaceObject(*node.Object, *node.Source);
    for (const auto& [key, value] : node.Source->Members())
        if (IsComponentKey(key))
            AddComponent(node, key, value);
    AddChildren(*node.Source, node.Object); // children take over its layer; `node` is invalid afterwards
}

void ObjectBuilder::AddComponent(Node& node, const std::string& key, const Json& value)
{
    const std::string name = key.substr(0, key.find('#'));
    const Type* type = TypeRegistry::Instance().Find(name);
    if (type)
        type = &ClassIn(value, *type);
    if (!type || type->IsAbstract() || !type->Is(Type::Of<Component>()))
        return ContentFiles::Report(value, NotRegistered("component", name, ComponentNames()));
    node.Components.emplace_back(&value, &node.Object->Add(*type));
}

void ObjectBuilder::Fill(const Node& node)
{
    ContentReading reading(node.Object, _scene);
    for (const auto& [value, component] : node.Components)
        reading.ReadObject(*value, *component);
}

} // namespace engine
