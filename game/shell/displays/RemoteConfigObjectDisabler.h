#pragma once

#include "engine/core/Component.h"
#include "framework/data/remote/RemoteConfigValue.h"
#include "game/Framework.h"

namespace game
{

// Shows its object only if a remote value allows it. The object is hidden until the value is known.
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
