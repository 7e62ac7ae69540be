#pragma once

#include "engine/core/Component.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "game/Framework.h"

namespace game
{

// Shows its object only when a remote value allows it. Until the answer is there the object is hidden.
class RemoteConfigObjectDisabler : public Component
{
public:
    static void Describe(TypeBuilder<RemoteConfigObjectDisabler>& type);

    std::string ParameterID; // empty: does nothing
    bool FallbackParameterValue = false;
    bool ValueToDisable = false;

    void OnEnable() override;

private:
    void OnValue(const RemoteConfigValue& value);

    bool _isEvaluating = false;
    bool _isEvaluated = false;
};

} // namespace game
