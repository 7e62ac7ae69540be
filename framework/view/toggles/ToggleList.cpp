#include "framework/view/toggles/ToggleList.h"

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace velk
{

void Togglable::Look::Describe(TypeBuilder<Look>& type)
{
    type.Field("visibility", &Look::Visibility).Field("sprite", &Look::Sprite).Field("color", &Look::Color);
}

void Togglable::Describe(TypeBuilder<Togglable>& type)
{
    type.Field("target", &Togglable::Target).Field("on", &Togglable::_on).Field("off", &Togglable::_off);
}

bool Togglable::ApplyVisibility(VisibilityChange change) const
{
    const auto setEnabled = [this](bool enabled) {
        for (Graphic* graphic : Target->GetAll<Graphic>())
            graphic->SetEnabled(enabled);
        return enabled;
    };
    switch (change)
    {
    case VisibilityChange::Ignore:
        return true;
    case VisibilityChange::Activate:
        Target->SetActive(true);
        return true;
    case VisibilityChange::Deactivate:
        Target->SetActive(false);
        return false;
    case VisibilityChange::Enable:
        return setEnabled(true);
    case VisibilityChange::Disable:
        return setEnabled(false);
    }
    throw ArgumentOutOfRange("visibility");
}

void Togglable::SetState(bool state)
{
    _state = state;
    const Look& look = state ? _on : _off;
    if (!Target || !ApplyVisibility(look.Visibility))
        return;
    if (auto* image = Target->Get<Image>(); image && look.Sprite)
        image->SetSprite(look.Sprite->Sprite);
    if (look.Color)
        for (Graphic* graphic : Target->GetAll<Graphic>())
            graphic->SetColor(look.Color->Color);
}

void ToggleList::Describe(TypeBuilder<ToggleList>& type)
{
    type.Base<AToggleableBehaviour>()
        .Field("objects", &ToggleList::_toggles)
        .Field("toggles", &ToggleList::_toggleableBehaviours);
}

void ToggleList::UpdateState()
{
    for (Togglable& toggle : _toggles)
        toggle.SetState(State());
    for (const Ref<AToggleableBehaviour>& toggle : _toggleableBehaviours)
        toggle->SetState(State());
}

} // namespace velk
