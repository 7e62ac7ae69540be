// Scenes and templates by name, built from their files.
#include "engine/content/SceneFiles.h"

#include <map>

#include "engine/base/Log.h"
#include "engine/content/Inheritance.h"
#include "engine/content/ObjectBuilder.h"
#include "engine/core/RunStatic.h"

namespace engine
{
namespace
{

class SceneFileBuilder final : public ISceneBuilder
{
public:
    explicit SceneFileBuilder(const ContentFile& file) : _json(ReadSceneFile(file)) {}

    bool Build(Scene& scene, int objects) override
    {
        if (!_builder)
            _builder.emplace(_json, scene);
        return _builder->Build(objects);
    }
    float Progress() const override { return _builder ? _builder->Progress() : 0.f; }

private:
    Json _json;
    std::optional<ObjectBuilder> _builder;
};

RunStatic<std::map<std::string, SceneObject*>> BuiltTemplates;

} // namespace

Json ReadSceneFile(const ContentFile& file)
{
    const auto json = ContentFiles::Read(file);
    if (!json)
        return Json::Object();
    Json flat = FlatObject(*json);
    for (const auto& [key, value] : flat.Members())
        if (!IsChildKey(key))
            ContentFiles::Report(value, "a scene contains only objects, not \"" + key + "\"");
    return flat;
}

std::unique_ptr<ISceneBuilder> OpenSceneFile(const std::string& name)
{
    const ContentFile* file = ContentFiles::Find(ContentKind::Scene, name);
    return file ? std::make_unique<SceneFileBuilder>(*file) : nullptr;
}

SceneObject& BuildTemplate(const Json& json)
{
    const Json flat = FlatObject(json);
    const Json& base = json["extends"];
    SceneObject& root =
        SceneTree::NewTemplate(base.IsText() ? base.AsText() : "InPlace", !flat["plain"].Or(false));
    ObjectBuilder(flat, root).Build(std::numeric_limits<int>::max());
    return root;
}

SceneObject* FindTemplate(const std::string& name)
{
    auto [entry, isNew] = BuiltTemplates->try_emplace(name, nullptr);
    if (!isNew)
        return entry->second;
    const Json* json = FlatTemplate(name);
    if (!json)
    {
        if (!ContentFiles::Find(ContentKind::Template, name))
            log::Error("[Content] there is no template \"{}\"", name);
        return nullptr;
    }
    // Registered before it is filled, as two templates may refer to each other.
    SceneObject& root = SceneTree::NewTemplate(name, !(*json)["plain"].Or(false));
    entry->second = &root;
    ObjectBuilder(*json, root).Build(std::numeric_limits<int>::max());
    return &root;
}

} // namespace engine
