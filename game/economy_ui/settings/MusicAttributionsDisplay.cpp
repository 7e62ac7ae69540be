#include "game/economy_ui/settings/MusicAttributionsDisplay.h"

#include "game/shell/events/AEventManager.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{
namespace
{

template <class T>
void AddOnce(std::vector<T>& list, const T& value)
{
    if (std::ranges::find(list, value) == list.end())
        list.push_back(value);
}

} // namespace

void MusicAttributionsDisplay::Describe(TypeBuilder<MusicAttributionsDisplay>& type)
{
    type.Base<Component>().Field("text", &MusicAttributionsDisplay::_text, Field::Main);
}

void MusicAttributionsDisplay::OnStart()
{
    Component::OnStart();
    std::vector<Ref<AGameModeSkin>> skins;
    if (const Ref<GameModeDefinition> main = GameMode::Main())
        skins.push_back(main->GameModeSkin());
    if (const Ref<AEventManager> events = AEventManager::Instance())
        for (const Ref<EventDefinition>& event : events->EventDefinitions())
            skins.push_back(event->GameModeSkin);

    std::vector<std::string> authors;
    std::vector<Ref<AttributionLicense>> licenses;
    for (const Ref<AGameModeSkin>& skin : skins)
        for (const auto* songs : {&skin->Music, &skin->TurboMusic})
            for (const AttributedSong& song : *songs)
                if (!song.AuthorAttribution.empty())
                {
                    AddOnce(authors, song.AuthorAttribution);
                    if (song.LicenseAttribution)
                        AddOnce(licenses, song.LicenseAttribution);
                }

    std::string text;
    for (const std::string& author : authors)
        text += (text.empty() ? "" : ", ") + author;
    text += "\n";
    for (const Ref<AttributionLicense>& license : licenses)
        text += license->Attribution + "\n";
    if (_text)
        _text->SetText(text);
}

} // namespace game
