#include "game/economy_ui/widgets/SmallWidgets.h"

#include "engine/core/RunStatic.h"
#include "engine/services/Device.h"
#include "engine/services/ILinks.h"
#include "framework/core/AGame.h"
#include "framework/core/scene/RectTransformExtensions.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "services/ads/IAds.h"

namespace game
{
namespace
{

constexpr float MinInterfaceScale = 0.1f; // a smaller value would be unplayable, so it is a mistake

RunStatic<std::optional<float>> RemoteInterfaceScale;

} // namespace

void ValueDisplay::Describe(TypeBuilder<ValueDisplay>& type)
{
    type.Base<Component>().Field("text", &ValueDisplay::_amountText).Field("prefix", &ValueDisplay::_prefix);
}

void ValueDisplay::UpdateAmountText(int amount)
{
    _amountText->SetText(_prefix + std::to_string(amount));
}

// ---- Scale ------------------------------------------------------------------------------------------

float AUIScaleApplier::Scale()
{
    if (!*RemoteInterfaceScale)
    {
        *RemoteInterfaceScale = 1.f;
        RemoteConfigFetcher::GetValue("ui_scale", [](RemoteConfigValue value) {
            *RemoteInterfaceScale = RemoteIfCredible("ui_scale", 1.f, value.Or(1.f), MinInterfaceScale, 1.f);
        });
    }
    return **RemoteInterfaceScale;
}

void AUIScaleApplier::OnStart()
{
    Component::OnStart();
    Apply(Scale());
}

void UICanvasScaleApplier::Describe(TypeBuilder<UICanvasScaleApplier>& type)
{
    type.Base<AUIScaleApplier>()
        .Field("scaler", &UICanvasScaleApplier::_targetCanvasScaler)
        .Field("referenceSize", &UICanvasScaleApplier::_baseRefSize);
}

void UICanvasScaleApplier::Apply(float scale)
{
    _targetCanvasScaler->SetReferenceResolution(_baseRefSize / scale);
}

// ---- Fills ------------------------------------------------------------------------------------------

void LinkedFill::Describe(TypeBuilder<LinkedFill>& type)
{
    type.Base<Component>().Field("fill", &LinkedFill::_fill).Field("source", &LinkedFill::_source);
}

void LinkedFill::OnStart()
{
    Component::OnStart();
    _fill->SetMethod(_source->Method());
    _fill->SetFillOrigin(_source->FillOrigin());
    if (_fill->Method() != FillMethod::Horizontal && _fill->Method() != FillMethod::Vertical)
        throw NotImplemented("fill method not supported");
}

float LinkedFill::EdgeOf(const SceneObject& object, bool isEnd) const
{
    const Rect rect = GetScreenRect(object);
    const int axis = _fill->Method() == FillMethod::Horizontal ? 0 : 1;
    const bool isUpper = isEnd == (_fill->FillOrigin() == 0);
    return isUpper ? rect.Max()[axis] : rect.Min[axis];
}

void LinkedFill::OnFrame()
{
    const float amount = _source->FillAmount();
    if (amount <= 0 || amount >= 1)
    {
        _fill->SetFillAmount(amount);
        return;
    }
    const SceneObject &source = _source->Owner(), &fill = _fill->Owner();
    const float edge = std::lerp(EdgeOf(source, false), EdgeOf(source, true), amount);
    const float start = EdgeOf(fill, false), end = EdgeOf(fill, true);
    _fill->SetFillAmount(start == end ? 0 : std::clamp((edge - start) / (end - start), 0.f, 1.f));
}

// ---- Ads and links ----------------------------------------------------------------------------------

void ShowOnlyWhenRewardedAdAvailable::OnCreate()
{
    Component::OnCreate();
    const Ref<IAds> ads = AGame::Service<IAds>();
    if (ads)
        ads->OnRewardedVideoAvailabilityChangeSignal.Add({this, &ShowOnlyWhenRewardedAdAvailable::Show});
    Show(ads && ads->IsRewardedVideoReady());
}

void OpenURLButton::Describe(TypeBuilder<OpenURLButton>& type)
{
    type.Base<Component>()
        .Field("button", &OpenURLButton::_button)
        .Field("android", &OpenURLButton::_androidURL, Field::Main)
        .Field("ios", &OpenURLButton::_iosURL);
}

void OpenURLButton::OnEnable()
{
    Component::OnEnable();
    if (!_button)
        _button = Get<Button>();
    if (_button)
        _button->OnClick.Add({this, &OpenURLButton::Open});
}

void OpenURLButton::OnDisable()
{
    if (_button)
        _button->OnClick.Remove({this, &OpenURLButton::Open});
    Component::OnDisable();
}

void OpenURLButton::Open()
{
    if (!_androidURL.empty())
        Device<ILinks>().Open(_androidURL);
}

} // namespace game
