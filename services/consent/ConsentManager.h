#pragma once

#include "engine/core/Component.h"
#include "framework/view/boot/IHasLoadingRoutine.h"
#include "services/consent/ConsentController.h"

namespace velk
{

// Asks a new player two things while the game loads: to accept the privacy policy and the terms, at every
// start until they have done so, and once whether ads may be personalised. The answers are saved in the
// preferences. Its object is destroyed once everything is answered.
class ConsentManager : public Component, public IHasLoadingRoutine
{
public:
    static void Describe(TypeBuilder<ConsentManager>& type);

    static constexpr const char* PRIVACY_POLICY_AND_TOS_CONSENT_NAME = "PP&ToSConsent";
    static constexpr const char* PERSONALIZED_ADS_CONSENT_DISPLAYED_NAME = "PAConsentDisplayed";
    static constexpr const char* PERSONALIZED_ADS_CONSENT_NAME = "PAConsent";

    static bool PPToSConsentReceived();
    static void SetPPToSConsentReceived(bool received);
    static bool PersonalizedAdsConsentDisplayed();
    static void SetPersonalizedAdsConsentDisplayed(bool displayed);
    // Always false for a game that is directed at children.
    static bool PersonalizedAdsConsentReceived();
    static void SetPersonalizedAdsConsentReceived(bool received);

    bool SkipPersonalizedAds() const { return _SkipPersonalizedAds; }
    void SetSkipPersonalizedAds(bool skip) { _SkipPersonalizedAds = skip; }

    Routine LoadingRoutine() override;
    float GetLoadingProgress() const override { return _confirmationsFinished ? 1 : 0; }
    bool IsAskingPlayer() const override { return true; }

    bool TryGetPPToSConsent(); // returns false if there is nothing to ask
    void TryGetAndroidPAConsent();

private:
    ConsentController& Ask(const Ref<ConsentController>& question);
    void OnPrivacyAnswer(bool accepted);
    void OnPersonalizedAdsAnswer(bool accepted);
    void AskPersonalizedAdsConsent();

    Ref<SceneObject> _RootTransform;
    Ref<ConsentController> _PrivacyPolicyAndToSTemplate, _PersonalizedAdsPopup; // each may be null
    bool _SkipPersonalizedAds = false;
    bool _confirmationsFinished = false;
};

} // namespace velk
