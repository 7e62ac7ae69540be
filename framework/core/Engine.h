#pragma once

namespace engine
{
}

// The framework speaks the engine's language without a prefix.
namespace velk
{
using namespace engine;
}
