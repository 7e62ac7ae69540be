#pragma once

#include "framework/data/observables/Observable.h"
#include "framework/view/toggles/ToggleObserverButton.h"
#include "game/Framework.h"

namespace game
{

// A setting of the player: saved and applied with each click.
class ASettingsToggleButton : public ToggleObserverButton
{
public:
    static void Describe(TypeBuilder<ASettingsToggleButton>& type) { type.Base<ToggleObserverButton>(); }

    void OnStart() override;

protected:
    virtual bool GetSavedValue() = 0;
    virtual void SetSavedValue(bool value) = 0;
    virtual void ApplyValue(bool value) = 0;

private:
    void ValueHolderOnChange(bool value, bool previous);

    const Ref<OBool> _valueHolder = Make<OBool>();
};

class MusicToggleButton : public ASettingsToggleButton
{
protected:
    bool GetSavedValue() override;
    void SetSavedValue(bool value) override;
    void ApplyValue(bool value) override;
};

class SoundToggleButton : public ASettingsToggleButton
{
protected:
    bool GetSavedValue() override;
    void SetSavedValue(bool value) override;
    void ApplyValue(bool value) override;
};

class VibrationsToggleButton : public ASettingsToggleButton
{
protected:
    bool GetSavedValue() override;
    void SetSavedValue(bool value) override;
    void ApplyValue(bool) override {} // each vibration checks the setting itself
};

class LowFPSToggleButton : public ASettingsToggleButton
{
protected:
    bool GetSavedValue() override;
    void SetSavedValue(bool value) override;
    void ApplyValue(bool value) override;
};

} // namespace game
