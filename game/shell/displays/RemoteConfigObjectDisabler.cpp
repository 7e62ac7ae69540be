#include "game/shell/displays/RemoteConfigObjectDisabler.h"

#include "framework/data/remote/RemoteConfigFetcher.h"

namespace game
{

void RemoteConfigObjectDisabler::Describe(TypeBuilder<RemoteConfigObjectDisabler>& type)
{
    using Self = RemoteConfigObjectDisabler;
    type.Base<Component>()
        .Field("remoteId", &Self::ParameterID)
        .Field("fallback", &Self::FallbackParameterValue)
        .Field("disablesWhen", &Self::ValueToDisable);
}

void RemoteConfigObjectDisabler::OnEnable()
{
    Component::OnEnable();
    if (_isEvaluating || ParameterID.empty())
        return;
    _isEvaluating = true;
    if (!_isEvaluated)
        Owner().SetActive(false);
    RemoteConfigFetcher::GetValue(ParameterID, {this, &RemoteConfigObjectDisabler::OnValue});
}

void RemoteConfigObjectDisabler::OnValue(const RemoteConfigValue& value)
{
    _isEvaluated = true;
    const bool flag = value.HasValue() ? value.BooleanValue() : FallbackParameterValue;
    if (flag != ValueToDisable)
        Owner().SetActive(true); // calls `OnEnable`, which must find the evaluation still running
    _isEvaluating = false;
}

} // namespace game
