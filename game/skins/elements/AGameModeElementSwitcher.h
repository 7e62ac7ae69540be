#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class AGameModeSkin;

// A part of the screen that follows the theme: again each time it is shown and when the mode changes. Where
// the theme says nothing it stays as it is. Whoever wants to colour its target himself disables it.
class AGameModeElementSwitcher : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AGameModeElementSwitcher>& type) { type.Base<AViewBehaviour>(); }

    void Refresh();
    virtual void SwitchByGameMode(const AGameModeSkin& skin) = 0;
    void OnEnable() override;
    void OnShow() override;

protected:
    // What content doesn't name stands on the switcher's own object.
    template <class T>
    T* Target(Ref<T>& target) const
    {
        if (!target)
            target = Get<T>();
        return target;
    }

private:
    void FollowTheme();
};

} // namespace game
