#pragma once

#include "engine/ui/Button.h"
#include "framework/core/Engine.h"

namespace velk
{

// Sits next to the bundle: tells the network whether ads may be personalised, then starts it.
class ApplovinMaxInitializeWithConsent : public Component
{
public:
    void OnCreate() override;
    void OnStart() override;
};

// Sits on a button that makes the network ask the player again.
class ApplovinShowCMPButton : public Component
{
public:
    void OnEnable() override;

private:
    void OnClick();
};

} // namespace velk
