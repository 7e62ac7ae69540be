#pragma once

#include "engine/ui/Button.h"

namespace devtools
{

class CheatBaseButton : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<CheatBaseButton>& type);

    engine::Ref<engine::Button> Button;
    engine::Action<engine::Button&> OnButtonClickedEvent; // called before the button does its own work

    void OnStart() override;

protected:
    virtual void HandleButtonOnClicked() {}

private:
    void OnClick();
};

class CheatCloseButton : public CheatBaseButton
{
public:
    static void Describe(engine::TypeBuilder<CheatCloseButton>& type) { type.Base<CheatBaseButton>(); }
};

class CheatsRefreshValuesButton : public CheatBaseButton
{
public:
    static void Describe(engine::TypeBuilder<CheatsRefreshValuesButton>& type)
    {
        type.Base<CheatBaseButton>();
    }
};

// Would open the panel, but removes itself, so that no player ever can.
class OpenCheatsButton : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<OpenCheatsButton>& type);

    engine::Ref<engine::SceneObject> OpenAt;

    void OnCreate() override { Destroy(&Owner()); }
};

} // namespace devtools
