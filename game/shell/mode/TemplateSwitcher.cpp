#include "game/shell/mode/TemplateSwitcher.h"

#include "engine/core/Scene.h"

namespace game
{

void TemplateSwitcher::Describe(TypeBuilder<TemplateSwitcher>& type)
{
    type.Base<Component>()
        .Field("template", &TemplateSwitcher::_currentTemplate)
        .Field("instance", &TemplateSwitcher::_currentInstance)
        .Field("instanceName", &TemplateSwitcher::_forcedInstanceName);
}

void TemplateSwitcher::SetCurrentInstance(SceneObject* itemTemplate)
{
    if (itemTemplate == _currentTemplate)
        return;
    if (_currentInstance)
        _currentInstance->SetActive(false);
    SceneObject* instance = InstanceOf(itemTemplate);
    _currentInstance = instance;
    _currentTemplate = itemTemplate;
    if (instance)
        instance->SetActive(true);
}

SceneObject* TemplateSwitcher::InstanceOf(SceneObject* itemTemplate)
{
    if (_currentTemplate && _currentInstance)
        _instanceByTemplate.try_emplace(_currentTemplate, _currentInstance);
    if (!itemTemplate)
        return nullptr;
    Ref<SceneObject>& instance = _instanceByTemplate[itemTemplate];
    if (!instance)
    {
        instance = &Instantiate(*itemTemplate, &Owner());
        if (!_forcedInstanceName.empty())
            instance->SetName(_forcedInstanceName);
    }
    return instance;
}

} // namespace game
