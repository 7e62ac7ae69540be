#pragma once

#include "framework/core/Engine.h"

// The game uses the names of the framework and the engine without a prefix.
namespace game
{
using namespace velk;
}
