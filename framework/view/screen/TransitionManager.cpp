#include "framework/view/screen/TransitionManager.h"

#include "framework/view/screen/ScreenManager.h"

namespace velk
{

void TransitionPreset::Describe(TypeBuilder<TransitionPreset>& type)
{
    type.Field("from", &TransitionPreset::FromScreen)
        .Field("to", &TransitionPreset::ToScreen)
        .Field("unloadFirst", &TransitionPreset::WaitForUnloadBeforeLoad)
        .Field("framesAfterLoad", &TransitionPreset::WaitFramesAfterLoad)
        .Field("transition", &TransitionPreset::Transition);
}

void TransitionManager::Describe(TypeBuilder<TransitionManager>& type)
{
    type.Base<AServiceManager<IScreenTransitionManager>>()
        .Implements<IScreenTransitionManager>()
        .Field("useDefault", &TransitionManager::UseDefaultTransition)
        .Field("default", &TransitionManager::DefaultTransition)
        .Field("presets", &TransitionManager::TransitionPresets);
}

TransitionPreset TransitionManager::PrepareTransition(const std::string& oldScreen,
                                                      const std::string& newScreen)
{
    auto fits = [&](const TransitionPreset& preset) {
        return preset.FromScreen == oldScreen && preset.ToScreen == newScreen;
    };
    TransitionPreset selected;
    if (auto found = std::ranges::find_if(TransitionPresets, fits); found != TransitionPresets.end())
        selected = *found;
    else if (UseDefaultTransition)
        selected = DefaultTransition;

    _currentTransition = selected.Transition ? selected.Transition->Copy() : nullptr;
    _waitForUnloadBeforeLoad = selected.WaitForUnloadBeforeLoad;
    return selected;
}

Ref<AScreenChangeController> TransitionManager::GetCustomController(ScreenManager& manager)
{
    if (!_currentTransition)
        return nullptr;
    if (Ref<AScreenChangeController> custom = _currentTransition->GetCustomController(manager))
        return custom;
    if (!_defaultController)
        _defaultController = Make<DefaultTransitionScreenChangeController>(manager);
    _defaultController->ScreenTransition = _currentTransition;
    _defaultController->WaitForUnloadBeforeLoad = _waitForUnloadBeforeLoad;
    return _defaultController;
}

} // namespace velk
