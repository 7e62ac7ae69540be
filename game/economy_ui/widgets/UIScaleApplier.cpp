#include "game/economy_ui/widgets/UIScaleApplier.h"

#include "engine/core/RunStatic.h"
#include "framework/data/remote/CredibleNumber.h"
#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{
namespace
{

constexpr float MinInterfaceScale = 0.1f; // a smaller value would be unplayable, so it is a mistake

RunStatic<std::optional<float>> RemoteInterfaceScale;

} // namespace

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
    // Windows and the currency bar start while the remote values are still being fetched.
    RemoteConfigFetcher::DoWhenFetchFinished({this, [this] { Apply(Scale()); }});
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

} // namespace game
