#pragma once

#include "engine/core/Routine.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "services/ads/IAds.h"

namespace velk
{

// Plays ads of our own instead of a network's: watched to the end they reward, closed before they don't.
// Without a connection there are none, nor with `{ "ads": { "ready": false } }` in services.json.
class LocalAds : public AServiceManager<IAds>, public IAds
{
public:
    static void Describe(TypeBuilder<LocalAds>& type);

    bool IsInitialized() const override { return true; }
    bool IsRewardedVideoReady() const override;
    bool IsRewardedVideoVisible() const override { return bool(_screen); }
    bool ShowRewardedVideoIfReady(const std::string& locationId) override;

    void OnStart() override;
    void OnFrame() override;

private:
    Routine Play();
    void Close() { _closed = true; }

    Ref<SceneObject> _template; // with a button and a text for the seconds left
    float _duration = 5;        // seconds

    Ref<SceneObject> _screen; // while an ad is on it
    std::string _locationId;
    bool _requested = false;
    bool _closed = false;
    bool _wasReady = false;
};

} // namespace velk
