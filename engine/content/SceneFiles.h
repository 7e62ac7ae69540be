#pragma once

#include "engine/content/ContentFiles.h"
#include "engine/core/SceneTree.h"

namespace engine
{

// Null for an unknown name. A broken file is logged and gives an empty scene.
std::unique_ptr<ISceneBuilder> OpenSceneFile(const std::string& name);

// Written in place, where its name is expected.
SceneObject& BuildTemplate(const Json& json);

// With everything it extends; empty when the file is broken.
Json ReadSceneFile(const ContentFile& file);

} // namespace engine
