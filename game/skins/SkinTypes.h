#pragma once

namespace engine
{
class TypeRegistry;
}

namespace game
{

// Themes, their units and what follows them on the screen.
void RegisterSkinTypes(engine::TypeRegistry& types);

} // namespace game
