#pragma once

#include <string>
#include <vector>

#include "engine/core/SceneTree.h"

namespace engine
{

class Json;

// Builds the objects that a file describes. First all objects and components are made, then their fields
// are filled, so that a field can refer to any of them. A mistake is logged with its place, and its field
// keeps the default.
//
// The JSON must stay until everything is built.
class ObjectBuilder
{
public:
    // The children in the file become root objects of the scene.
    ObjectBuilder(const Json& sceneFile, Scene& scene);
    // Adds to an existing object.
    ObjectBuilder(const Json& object, SceneObject& root);

    // Works on about `objects` objects. Returns true once everything is built.
    bool Build(int objects);
    float Progress() const;

private:
    struct Node
    {
        const Json* Source;
        SceneObject* Object;
        std::vector<std::pair<const Json*, Component*>> Components;
    };

    void Make(size_t index);
    void AddChildren(const Json& source, SceneObject* parent);
    void AddComponent(Node& node, const std::string& key, const Json& value);
    void Fill(const Node& node);

    Scene* _scene = nullptr;
    std::vector<Node> _nodes; // parents before children
    size_t _made = 0;
    size_t _filled = 0;
};

} // namespace engine
