#include "framework/core/scene/SceneBehaviours.h"

#include "engine/base/Random.h"
#include "engine/motion/Animator.h"
#include "engine/services/Device.h"
#include "engine/services/IShare.h"
#include "engine/ui/Sprite.h"

namespace velk
{

void PlatformObjectDisabler::Describe(TypeBuilder<PlatformObjectDisabler>& type)
{
    type.Base<Component>()
        .Field("DisableInIos", &PlatformObjectDisabler::_disableInIos)
        .Field("DisableInAndroid", &PlatformObjectDisabler::_disableInAndroid)
        .Field("DisableInRelease", &PlatformObjectDisabler::_disableInRelease);
}

void PlatformObjectDisabler::OnEnabled()
{
    if (_disableInAndroid || _disableInRelease)
        Owner().SetActive(false);
}

void RandomAnimationBehaviour::Describe(TypeBuilder<RandomAnimationBehaviour>& type)
{
    type.Base<AStateBehaviour>()
        .Field("ParameterName", &RandomAnimationBehaviour::_parameterName)
        .Field("AnimationsCount", &RandomAnimationBehaviour::_animationsCount)
        .Field("OnStateExitEvent", &RandomAnimationBehaviour::_onStateExitEvent);
}

void RandomAnimationBehaviour::OnMachineEnter(Animator& animator)
{
    animator.SetInt(_parameterName, random::Range(0, _animationsCount));
}

void NativeShare::ShareText(const std::string& text, const std::string& subject, bool asJson)
{
    Device<IShare>().Share(text, subject, asJson ? "text/json" : "text/plain");
}

void SyncObjectPosition::Describe(TypeBuilder<SyncObjectPosition>& type)
{
    type.Base<Component>().Field("TargetTransform", &SyncObjectPosition::_targetTransform);
}

void SyncObjectPosition::OnLateFrame()
{
    if (_targetTransform)
        SyncNow();
}

void SyncObjectPosition::SyncNow()
{
    Owner().SetPosition(_targetTransform->Position());
}

void ColorStylePreset::Describe(TypeBuilder<ColorStylePreset>& type)
{
    type.Base<Asset>().Field("Color", &ColorStylePreset::Color);
}

void SpriteStylePreset::Describe(TypeBuilder<SpriteStylePreset>& type)
{
    type.Base<Asset>().Field("Sprite", &SpriteStylePreset::Sprite);
}

void AddToSummary(std::string& summary, const WiredCall& call)
{
    const Tracked* target = call.Target.Get();
    if (const auto* component = dynamic_cast<const Component*>(target))
        target = &component->Owner();
    const auto* named = dynamic_cast<const Object*>(target);
    summary += summary.empty() ? " " : ",  ";
    summary += (named ? named->Name() : "no target") + ": " + call.Call->Name;
}

} // namespace velk
