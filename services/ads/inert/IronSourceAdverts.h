#pragma once

#include "framework/core/AGame.h"
#include "services/IDromUserIDProvider.h"
#include "services/ads/AAdverts.h"

namespace velk
{

// A second network, switched off: it never starts and has no ads.
class IronSourceAdverts : public AAdverts
{
public:
    static void Describe(TypeBuilder<IronSourceAdverts>& type)
    {
        type.Base<AAdverts>().Field("initializeOnStart", &IronSourceAdverts::_InitializeOnStart);
    }

    Event<> OnInitialized; // never dispatched

    void Initialize() { AGame::Service<IDromUserIDProvider>()->GetDromUserID(); }
    void ShowMediationDebugger() {}
    void ValidateIntegration() {}
    void SetConsent(bool) {}

    void OnStart() override
    {
        AAdverts::OnStart();
        if (_InitializeOnStart)
            Initialize();
    }

private:
    bool _InitializeOnStart = false;
};

} // namespace velk
