#include "game/shell/mode/SlotItemTemplates.h"

#include "engine/base/Log.h"

namespace game
{

void SlotItemTemplates::Describe(TypeBuilder<SlotItemTemplates>& type)
{
    type.Base<Asset>().Field("templates", &SlotItemTemplates::_templates);
}

SceneObject* SlotItemTemplates::GetTemplate(const Type& dataType)
{
    auto found = TemplatesDict().find(&dataType);
    return found == TemplatesDict().end() ? nullptr : found->second.Get();
}

void SlotItemTemplates::RegisterTemplate(SceneObject* itemTemplate)
{
    if (!itemTemplate)
        return;
    if (auto* item = itemTemplate->Get<ISlotItemTemplate>())
        TemplatesDict()[&item->GetDataType()] = itemTemplate;
    else
        log::Error("[SlotItemTemplates] RegisterTemplate() - \"{}\" is not a slot item; ignoring it",
                   itemTemplate->Name());
}

SlotItemTemplates::Templates& SlotItemTemplates::TemplatesDict()
{
    if (!_templatesDict)
    {
        _templatesDict.emplace();
        for (const Ref<SceneObject>& itemTemplate : _templates)
            RegisterTemplate(itemTemplate);
    }
    return *_templatesDict;
}

} // namespace game
