#include "services/ads/mediation/ApplovinMaxConsent.h"

#include "framework/core/AGame.h"
#include "services/ads/IAds.h"
#include "services/ads/mediation/ApplovinMaxAdverts.h"
#include "services/consent/ConsentManager.h"

namespace velk
{

void ApplovinMaxInitializeWithConsent::OnCreate()
{
    Component::OnCreate();
    if (auto* adverts = Get<ApplovinMaxAdverts>())
        adverts->SetConsent(ConsentManager::PersonalizedAdsConsentReceived());
}

void ApplovinMaxInitializeWithConsent::OnStart()
{
    Component::OnStart();
    if (auto* adverts = Get<ApplovinMaxAdverts>(); adverts && !adverts->IsInitialized())
        adverts->Initialize();
}

void ApplovinShowCMPButton::OnEnable()
{
    Component::OnEnable();
    if (auto* button = Get<Button>())
        Listen(button->OnClick, &ApplovinShowCMPButton::OnClick);
}

void ApplovinShowCMPButton::OnClick()
{
    if (Ref<IAds> ads = AGame::Service<IAds>())
        if (Ref<ApplovinMaxAdverts> adverts = ads->GetFirstAdvert<ApplovinMaxAdverts>())
            adverts->ShowCmpFlow();
}

} // namespace velk
