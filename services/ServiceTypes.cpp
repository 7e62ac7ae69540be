#include "services/ServiceTypes.h"

#include "services/ads/LocalAds.h"
#include "services/ads/VideoButton.h"

namespace velk
{

void RegisterServiceTypes(engine::TypeRegistry& types)
{
    types.Module("services").Add<LocalAds, VideoDisplay>();
}

} // namespace velk
