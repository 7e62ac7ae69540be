#pragma once

#include <string>
#include <vector>

#include "engine/core/SceneTree.h"

namespace engine
{

class Json;

// Makes objects from what a file describes. First all objects and components stand, then their fields are
// filled, so that a field can refer to any of them. A mistake is logged with its place, and its field keeps
// the default.
//
// The JSON must stay until the building is over.
class ObjectBuilder
{
public:
    // The children of `scene` become root objects.
    ObjectBuilder(const Json& sceneFile, Scene& scene);
    // Adds to an object that is there.
    ObjectBuilder(const Json& object, SceneObject& root);

    // Works on about so many objects. True when everything stands.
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
