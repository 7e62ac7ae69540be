#include "services/ads/LocalAds.h"

#include <cmath>

#include "engine/core/Scene.h"
#include "engine/core/Time.h"
#include "engine/services/Device.h"
#include "engine/services/INetwork.h"
#include "engine/services/LocalAnswers.h"

namespace velk
{

void LocalAds::Describe(TypeBuilder<LocalAds>& type)
{
    type.Base<ABaseServiceManager<IAds>>()
        .Field("screen", &LocalAds::_template, Field::Main)
        .Field("duration", &LocalAds::_duration);
}

bool LocalAds::IsRewardedVideoReady() const
{
    return !_requested && Device<INetwork>().IsReachable() && LocalSettings::Of("ads")["ready"].Or(true);
}

bool LocalAds::ShowRewardedVideoIfReady(const std::string& locationId)
{
    if (!IsRewardedVideoReady())
        return false;
    _locationId = locationId;
    _requested = true;
    Start(Play());
    return true;
}

Routine LocalAds::Play()
{
    co_await NextFrame(); // no answer arrives inside the question
    _closed = false;
    _screen = &Instantiate(*_template);
    _screen->KeepAcrossSceneLoads();
    _screen->SetActive(true);
    _screen->GetInChildren<Button>()->OnClick.Add({this, &LocalAds::Close});
    OnRewardedVideoVisibleChangeSignal.Dispatch(_locationId, true);

    Ref<AText> countdown = _screen->GetInChildren<AText>();
    float left = _duration;
    while (left > 0 && !_closed)
    {
        countdown->SetText(std::to_string(int(std::ceil(left))));
        co_await NextFrame();
        left -= Time::UnscaledDeltaTime();
    }
    if (!_closed)
    {
        countdown->SetText("");
        OnRewardedVideoCompletedSignal.Dispatch(_locationId);
        co_await Until([this] { return _closed; });
    }
    Destroy(_screen);
    _screen = nullptr;
    _requested = false;
    OnRewardedVideoVisibleChangeSignal.Dispatch(_locationId, false);
}

void LocalAds::OnStart()
{
    _wasReady = IsRewardedVideoReady();
}

void LocalAds::OnFrame()
{
    const bool isReady = IsRewardedVideoReady();
    if (std::exchange(_wasReady, isReady) != isReady)
        UpdateRewardedVideoAvailability();
}

} // namespace velk
