#pragma once

namespace engine
{
}

// The framework uses the engine's names without a prefix.
namespace velk
{
using namespace engine;
}
