#include "services/consent/ConsentManager.h"

#include "engine/base/Preferences.h"
#include "engine/core/Scene.h"
#include "framework/core/AGame.h"

namespace velk
{
namespace
{

bool IsSet(const char* name)
{
    return Preferences::Shared().Int(name) == 1;
}

void Store(const char* name, bool value)
{
    Preferences::Shared().SetInt(name, value ? 1 : 0);
    Preferences::Shared().Save();
}

} // namespace

void ConsentManager::Describe(TypeBuilder<ConsentManager>& type)
{
    type.Base<Component>()
        .Implements<IHasLoadingRoutine>()
        .Field("root", &ConsentManager::_RootTransform)
        .Field("privacyPolicyAndToS", &ConsentManager::_PrivacyPolicyAndToSTemplate)
        .Field("personalizedAds", &ConsentManager::_PersonalizedAdsPopup)
        .Field("skipPersonalizedAds", &ConsentManager::_SkipPersonalizedAds);
}

// ---- The answers --------------------------------------------------------------------------------

bool ConsentManager::PPToSConsentReceived()
{
    return IsSet(PRIVACY_POLICY_AND_TOS_CONSENT_NAME);
}

void ConsentManager::SetPPToSConsentReceived(bool received)
{
    Store(PRIVACY_POLICY_AND_TOS_CONSENT_NAME, received);
}

bool ConsentManager::PersonalizedAdsConsentDisplayed()
{
    return IsSet(PERSONALIZED_ADS_CONSENT_DISPLAYED_NAME);
}

void ConsentManager::SetPersonalizedAdsConsentDisplayed(bool displayed)
{
    Store(PERSONALIZED_ADS_CONSENT_DISPLAYED_NAME, displayed);
}

bool ConsentManager::PersonalizedAdsConsentReceived()
{
    return !AGame::IsChildDirected() && IsSet(PERSONALIZED_ADS_CONSENT_NAME);
}

void ConsentManager::SetPersonalizedAdsConsentReceived(bool received)
{
    Store(PERSONALIZED_ADS_CONSENT_NAME, received);
}

// ---- The questions ------------------------------------------------------------------------------

Routine ConsentManager::LoadingRoutine()
{
    co_await NextFrame();
    if (!TryGetPPToSConsent())
        AskPersonalizedAdsConsent();
    co_await Until([this] { return _confirmationsFinished; });
    Destroy(&Owner());
    co_await NextFrame();
}

ConsentController& ConsentManager::Ask(const Ref<ConsentController>& question)
{
    return Instantiate(question, _RootTransform);
}

bool ConsentManager::TryGetPPToSConsent()
{
    if (PPToSConsentReceived() || !_PrivacyPolicyAndToSTemplate)
        return false;
    ConsentController& question = Ask(_PrivacyPolicyAndToSTemplate);
    question.SetAcceptOnlyMode();
    question.OnConsentResult.Add({this, &ConsentManager::OnPrivacyAnswer});
    return true;
}

void ConsentManager::OnPrivacyAnswer(bool accepted)
{
    if (accepted)
        SetPPToSConsentReceived(true);
    AskPersonalizedAdsConsent();
}

void ConsentManager::AskPersonalizedAdsConsent()
{
    if (_SkipPersonalizedAds || AGame::IsChildDirected())
        _confirmationsFinished = true;
    else
        TryGetAndroidPAConsent();
}

void ConsentManager::TryGetAndroidPAConsent()
{
    if (PersonalizedAdsConsentDisplayed() || !_PersonalizedAdsPopup)
    {
        _confirmationsFinished = true;
        return;
    }
    Ask(_PersonalizedAdsPopup).OnConsentResult.Add({this, &ConsentManager::OnPersonalizedAdsAnswer});
    SetPersonalizedAdsConsentDisplayed(true); // asked once, whatever comes of it
}

void ConsentManager::OnPersonalizedAdsAnswer(bool accepted)
{
    SetPersonalizedAdsConsentReceived(accepted);
    _confirmationsFinished = true;
}

} // namespace velk
