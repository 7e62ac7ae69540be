#include "game/shell/displays/LanguageSwitcher.h"

#include "engine/ui/Localize.h"

namespace game
{

void LanguageSwitcher::Describe(TypeBuilder<LanguageSwitcher>& type)
{
    type.Base<Component>()
        .Field("languages", &LanguageSwitcher::Languages)
        .Operation("SwitchLanguage", &LanguageSwitcher::SwitchLanguage);
}

void LanguageSwitcher::SwitchLanguage()
{
    if (Languages.empty())
        return;
    auto current = std::ranges::find(Languages, Localization::CurrentLanguage());
    if (current != Languages.end())
        ++current;
    Localization::SetCurrentLanguage(current == Languages.end() ? Languages.front() : *current);
}

} // namespace game
