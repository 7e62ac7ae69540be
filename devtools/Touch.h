#pragma once

#include <functional>
#include <string>
#include <string_view>

#include <glm/vec2.hpp>

#include "engine/base/Json.h"
#include "engine/core/SceneObject.h"

// What the driver's commands for the screen do: fingers that touch it, and eyes that read it. A wrong target
// throws an engine::Error that says what is wrong, before anything has happened.
//
// Points and rectangles are pixels of the 1080 wide screen as in a picture: from the upper left corner.
namespace devtools::touch
{

// The object whose path ends so: "Shop/Buy", or just "Buy" when there is only one. Visible ones go first.
engine::SceneObject& FindObject(std::string_view pathEnd);

// Where a target is: an object's middle, "x,y", or a name that the game gives a meaning ("slot:3", "bin").
glm::vec2 PointOf(std::string_view target);
using Meaning = std::function<engine::SceneObject*(std::string_view argument)>; // what follows the colon
void GiveMeaning(const std::string& name, Meaning meaning);

// `frame` plays one frame of 1/60 s.
using FramePlayer = std::function<void()>;
void Tap(glm::vec2 point, const FramePlayer& frame);
void Hold(glm::vec2 point, double seconds, const FramePlayer& frame);
void Drag(glm::vec2 from, glm::vec2 to, const FramePlayer& frame);
void PressBack(const FramePlayer& frame);

// What a label shows, without its tags: on the object, else the first one in it.
std::string TextOf(const engine::SceneObject& object);
// Active flags, rectangle on the screen, components and children.
engine::Json Describe(const engine::SceneObject& object);

} // namespace devtools::touch
