#pragma once

namespace engine
{
class TypeRegistry;
}

namespace game
{

// Registers themes, their units and the components that follow them on the screen.
void RegisterSkinTypes(engine::TypeRegistry& types);

} // namespace game
