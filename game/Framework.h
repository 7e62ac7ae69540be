#pragma once

#include "framework/core/Engine.h"

// The game speaks the framework's and the engine's language without a prefix.
namespace game
{
using namespace velk;
}
