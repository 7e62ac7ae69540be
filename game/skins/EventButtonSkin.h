#pragma once

#include "engine/base/Color.h"
#include "engine/ui/Sprite.h"
#include "framework/view/localization/LocalizableString.h"
#include "game/Framework.h"

namespace game
{

// How an event's button looks while its theme is active.
struct EventButtonSkin
{
    static void Describe(TypeBuilder<EventButtonSkin>& type)
    {
        type.Field("name", &EventButtonSkin::NameTerm)
            .Field("color", &EventButtonSkin::ButtonColor)
            .Field("blinking", &EventButtonSkin::BlinkingColor)
            .Field("icon", &EventButtonSkin::ButtonIcon);
    }

    LocalizableString NameTerm;
    Color ButtonColor, BlinkingColor;
    Ref<Sprite> ButtonIcon;
};

} // namespace game
