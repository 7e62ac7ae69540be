#pragma once

#include "engine/core/Type.h"

namespace game
{

// What scenes, templates, definitions and saves may name of this room.
void RegisterMetaTypes(engine::TypeRegistry& types);
void RegisterReportTypes(engine::TypeRegistry& types); // analytics and notifications, called by the one above
void RegisterOfferTypes(engine::TypeRegistry& types);  // special offers, the same
void RegisterWheelAndBoxTypes(engine::TypeRegistry& types); // the lucky wheel and the mystery box
void RegisterCrossPromoTypes(engine::TypeRegistry& types);  // our other games, as well

} // namespace game
