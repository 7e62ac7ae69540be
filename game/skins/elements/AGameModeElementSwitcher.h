#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

class AGameModeSkin;

// A part of the screen that follows the theme, updated each time it is shown and when the mode changes. What
// the theme doesn't define stays as it is. Code that colours the target itself must disable the switcher.
class AGameModeElementSwitcher : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AGameModeElementSwitcher>& type) { type.Base<AViewBehaviour>(); }

    void Refresh();
    virtual void SwitchByGameMode(const AGameModeSkin& skin) = 0;
    void OnEnable() override;
    void OnShow() override;

protected:
    // If content names no target, it is the one on the switcher's own object.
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
