#include "game/model/values/AngleRange.h"

#include <cmath>

namespace game
{

void AngleRange::Describe(TypeBuilder<AngleRange>& type)
{
    type.Field("from", &AngleRange::From).Field("to", &AngleRange::To);
}

float AngleRange::To360Range(float angle)
{
    const float remainder = std::fmod(angle, 360.f);
    return remainder < 0 ? remainder + 360 : remainder;
}

bool AngleRange::Contains(float angle) const
{
    const float from = To360Range(From), to = To360Range(To);
    const float normalized = To360Range(angle);
    if (to >= from)
        return from <= normalized && normalized <= to;
    return normalized >= from || normalized <= to;
}

} // namespace game
