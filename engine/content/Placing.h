#pragma once

namespace engine
{

class Json;
class SceneObject;

// The members that belong to the object itself: at, size, anchor, active... Unknown ones are logged.
void PlaceObject(SceneObject& object, const Json& source);

} // namespace engine
