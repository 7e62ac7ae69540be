#pragma once

#include "framework/core/AServiceManager.h"
#include "framework/view/screen/AScreenTransition.h"

namespace velk
{

// Which transition leads from one screen to another.
struct TransitionPreset
{
    static void Describe(TypeBuilder<TransitionPreset>& type);

    std::string FromScreen; // empty for the very first change
    std::string ToScreen;
    bool WaitForUnloadBeforeLoad = false;
    int WaitFramesAfterLoad = 0;       // with a transition it is always 2
    Ref<AScreenTransition> Transition; // may be null
};

class IScreenTransitionManager : public IScreenChangeControllerProvider
{
public:
    // Chooses the transition for the change that is starting.
    virtual TransitionPreset PrepareTransition(const std::string& oldScreen,
                                               const std::string& newScreen) = 0;
};

class TransitionManager : public AServiceManager<IScreenTransitionManager>, public IScreenTransitionManager
{
public:
    static void Describe(TypeBuilder<TransitionManager>& type);

    bool UseDefaultTransition = false; // where no preset fits
    TransitionPreset DefaultTransition;
    std::vector<TransitionPreset> TransitionPresets; // the first that fits counts

    TransitionPreset PrepareTransition(const std::string& oldScreen, const std::string& newScreen) override;
    Ref<AScreenChangeController> GetCustomController(ScreenManager& manager) override;

private:
    Ref<AScreenTransition> _currentTransition; // a copy made for the running change
    bool _waitForUnloadBeforeLoad = false;
    Ref<DefaultTransitionScreenChangeController> _defaultController;
};

} // namespace velk
