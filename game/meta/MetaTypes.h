#pragma once

#include "engine/core/Type.h"

namespace game
{

// Registers the types of this room that scenes, templates, definitions and saves can name. Calls the
// functions below.
void RegisterMetaTypes(engine::TypeRegistry& types);
void RegisterReportTypes(engine::TypeRegistry& types);      // analytics and notifications
void RegisterOfferTypes(engine::TypeRegistry& types);       // special offers
void RegisterWheelAndBoxTypes(engine::TypeRegistry& types); // the lucky wheel and the mystery box
void RegisterCrossPromoTypes(engine::TypeRegistry& types);  // our other games

} // namespace game
