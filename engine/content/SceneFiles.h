#pragma once

#include "engine/content/ContentFiles.h"
#include "engine/core/SceneTree.h"

namespace engine
{

// Null for an unknown name. A broken file is logged and gives an empty scene.
std::unique_ptr<ISceneBuilder> OpenSceneFile(const std::string& name);

// Builds a template that is written in place of a template's name.
SceneObject& BuildTemplate(const Json& json);

// The file merged with everything it extends; an empty object if it is broken.
Json ReadSceneFile(const ContentFile& file);

} // namespace engine
