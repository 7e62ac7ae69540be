#pragma once

#include "engine/ui/Button.h"
#include "framework/core/Engine.h"

namespace velk
{

// Beside the bundle: tells the network whether ads may be personalised, then starts it.
class ApplovinMaxInitializeWithConsent : public Component
{
public:
    void OnCreate() override;
    void OnStart() override;
};

// On a button: the network asks the player again.
class ApplovinShowCMPButton : public Component
{
public:
    void OnEnable() override;

private:
    void OnClick();
};

} // namespace velk
