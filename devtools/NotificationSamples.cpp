#include "devtools/NotificationSamples.h"

namespace devtools
{

using namespace engine;
using namespace velk;

void NotificationSamples::Describe(TypeBuilder<NotificationSamples>& type)
{
    type.Base<Component>()
        .Field("manager", &NotificationSamples::_manager, Field::Main)
        .Field("icon", &NotificationSamples::_icon)
        .Field("titleColor", &NotificationSamples::_titleColor)
        .Operation("Next", &NotificationSamples::Next);
}

void NotificationSamples::Next()
{
    const LocalizationUniversalTranslation rank{.Term = "ranks_after_absence",
                                                .Params = {Make<IntLocalizeParam>("PARAM1", 7)}};
    const Ref<IInGameNotification> samples[] = {
        Make<InGameNotification>("Maya", "What players typed stays as it is", _titleColor, _icon),
        Make<InGameInfoNotification>("Maya is here", _icon),
        Make<LocalizedInGameNotification>("ranks_top_area", "wheel_line", _titleColor, _icon),
        Make<LocalizedInGameInfoNotification>("wheel_line", _icon),
        Make<UniversalInGameNotification>(rank, "ranks_top_area", _titleColor, _icon),
        Make<UniversalDescInGameNotification>("ranks_top_area", rank, _titleColor, _icon),
        Make<UniversalInGameInfoNotification>(rank, _icon),
        Make<InGameInfoNotification>("Without a picture"),
    };
    _manager->ShowNotification(samples[_next++ % std::size(samples)]);
}

} // namespace devtools
