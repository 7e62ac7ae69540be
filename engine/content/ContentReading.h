#pragma once

#include "engine/core/Scene.h"
#include "engine/core/Values.h"

namespace engine
{

// Reads the fields of components and assets from content. Mistakes are logged with file, line and field,
// and the reading goes on.
class ContentReading final : public ReadContext
{
public:
    // For an asset, which has no objects around it.
    ContentReading() = default;
    // References are paths: the search goes from `origin` outwards, and the nearest object wins.
    // `scene` may be null.
    ContentReading(SceneObject* origin, Scene* scene) : _origin(origin), _scene(scene) {}

    void ReadObject(const Json& json, Tracked& object);

    bool FindReference(const Json& json, const Type& wanted, Ref<Tracked>& found) override;
    bool FindColor(std::string_view name, Color& color) override;
    const Operation* FindOperation(std::string_view text, Ref<Tracked>& receiver) override;
    void ReportError(const Json& at, const std::string& message) override;
    void UnknownMember(const Json& value, const std::string& name, const Type& type) override;
    void UnknownType(const Json& record, const std::string& name) override;

private:
    SceneObject* FindObject(std::string_view path) const;

    SceneObject* _origin = nullptr;
    Scene* _scene = nullptr;
};

// The message about a name that no registered class has; `names` are those that may have been meant.
std::string NotRegistered(std::string_view kind, std::string_view name, std::span<const std::string> names);
std::string NoClassNamed(std::string_view name);

} // namespace engine
