#pragma once

#include "framework/view/boot/IHasLoadingRoutine.h"
#include "services/ads/AAdverts.h"

namespace velk
{

// The ads of the mediation network, whichever implementation `Device<IAdNetwork>()` returns. Starts the
// network with the player's id; once it has answered, the format components next to this one begin to load.
//
// Keep it off the root objects of boot scenes, where the game's start would wait for the network.
class ApplovinMaxAdverts : public AAdverts, public IHasLoadingRoutine
{
public:
    static void Describe(TypeBuilder<ApplovinMaxAdverts>& type);

    Event<> OnInitialized;

    // The game's private key for the network. By default it is "key" in the section "ads" of services.json.
    std::string SDKKey() const;

    // Needs the player's id, see `IDromUserIDProvider`. Starts the network once.
    void Initialize();

    Routine LoadingRoutine() override;
    float GetLoadingProgress() const override { return IsInitialized() ? 1 : 0; }

    bool IsVideoMuted() const;
    void SetVideoMuted(bool muted);
    void SetConsent(bool given);
    void ShowCmpFlow(); // asks again, even if the player has answered before

    void SetCreativeDebuggerEnabled(bool enabled);
    void ShowMediationDebugger();
    void ShowCreativeDebugger();

    void OnStart() override;

private:
    Routine InitializeWhenPlayerIsKnown();
    void OnNetworkStarted();
    template <class Implementation, class T>
    void InitializeFormat(const Format<T>& format);

    std::string _SDKKey;
    bool _InitializeOnStart = false;
    bool _isStarted = false;
};

} // namespace velk
