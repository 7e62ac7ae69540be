#pragma once

#include "game/shell/mode/TemplateSwitcher.h"
#include "game/skins/MultiTemplates.h"

namespace game
{

// Shows the theme's template for the highest unit level that was ever reached.
class MultiTemplateSwitcher : public Component, public IMultiTemplateSwitcher
{
public:
    static void Describe(TypeBuilder<MultiTemplateSwitcher>& type);

    Signal<> SignalTemplateSwitched;
    SceneObject* CurrentInstance() const { return _templateSwitcher->CurrentInstance(); }
    SceneObject* GetTemplateByUnitLevel(int level) const override;

    void OnEnable() override;

private:
    void Reselect();

    Ref<TemplateSwitcher> _templateSwitcher;
    MultiTemplateType _type = MultiTemplateType::Undefined;
};

} // namespace game
