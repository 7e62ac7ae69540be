#pragma once

#include "framework/view/boot/IHasLoadingRoutine.h"
#include "services/ads/AAdverts.h"

namespace velk
{

// The ads of the mediation network, whichever implementation stands behind `Device<IAdNetwork>()`. It starts
// the network with the player's id; once that has answered, the format components beside it begin to load.
//
// Keep it off the roots of boot scenes: nobody waits there for the ads service by itself.
class ApplovinMaxAdverts : public AAdverts, public IHasLoadingRoutine
{
public:
    static void Describe(TypeBuilder<ApplovinMaxAdverts>& type);

    Event<> OnInitialized;

    // The key that the network knows us by. Where content names none, it is "key" in the section "ads" of
    // services.json, which is nobody's business.
    std::string SDKKey() const;

    // Needs the player's id, see `IDromUserIDProvider`. Starts the network once.
    void Initialize();

    Routine LoadingRoutine() override;
    float GetLoadingProgress() const override { return IsInitialized() ? 1 : 0; }

    bool IsVideoMuted() const;
    void SetVideoMuted(bool muted);
    void SetConsent(bool given);
    void ShowCmpFlow(); // asks a player again who has answered before

    void SetCreativeDebuggerEnabled(bool enabled);
    void ShowMediationDebugger();
    void ShowCreativeDebugger();

    void OnStart() override;

private:
    Routine InitializeWhenPlayerIsKnown();
    void OnNetworkStarted();
    template <class Ours, class T>
    void InitializeFormat(const Format<T>& format);

    std::string _SDKKey;
    bool _InitializeOnStart = false;
    bool _isStarted = false;
};

} // namespace velk
