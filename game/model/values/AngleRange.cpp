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
    const float turned = std::fmod(angle, 360.f);
    return turned < 0 ? turned + 360 : turned;
}

bool AngleRange::Contains(float angle) const
{
    const float from = To360Range(From), at = To360Range(angle);
    float to = To360Range(To);
    if (to >= from)
        return from <= at && at <= to;
    return at >= from || at <= to;
}

} // namespace game
