#include "game/shell/fonts/GameModeFontSwitcher.h"

#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"

namespace game
{

void GameModeFontPreset::Describe(TypeBuilder<GameModeFontPreset>& type)
{
    type.Base<Asset>()
        .Field("font", &GameModeFontPreset::MainFontAsset)
        .Field("plain", &GameModeFontPreset::FontMaterialPlain)
        .Field("outline", &GameModeFontPreset::FontMaterialOutline)
        .Field("underlay", &GameModeFontPreset::FontMaterialUnderlay)
        .Field("glow", &GameModeFontPreset::FontMaterialGlow);
}

void GameModeFontSwitcher::Describe(TypeBuilder<GameModeFontSwitcher>& type)
{
    type.Base<Component>().Field("defaultFonts", &GameModeFontSwitcher::_defaultFonts, Field::Main);
}

void GameModeFontSwitcher::OnCreate()
{
    Component::OnCreate();
    ViewTextBehaviour::SignalOnWillShowText().Add({this, &GameModeFontSwitcher::OnWillShow});
}

void GameModeFontSwitcher::OnWillShow(ViewTextBehaviour& view, AText& text)
{
    if (GameMode::Current())
    {
        Switch(view, text);
        return;
    }
    _pendingSwitches.emplace_back(&view, &text);
    GameMode::OnGameModeChanged().AddOnce({this, &GameModeFontSwitcher::SwitchPending});
}

void GameModeFontSwitcher::SwitchPending()
{
    for (const auto& [view, text] : std::exchange(_pendingSwitches, {}))
        if (view && text)
            Switch(*view, *text);
}

void GameModeFontSwitcher::Switch(ViewTextBehaviour& view, AText& anyText) const
{
    auto* text = dynamic_cast<Text*>(&anyText);
    if (!text)
        return;
    if (!view.OriginalFont)
        view.OriginalFont = text->GetFont();
    if (!view.OriginalFontMaterial)
        view.OriginalFontMaterial = text->Style();

    const auto authored = std::ranges::find_if(_defaultFonts, [&](const Ref<GameModeFontPreset>& preset) {
        return preset->MainFontAsset == view.OriginalFont;
    });
    if (authored == _defaultFonts.end())
        return;
    Ref<GameModeFontPreset> wanted = GameMode::Current()->GameModeSkin()->FontPreset;
    if (!wanted)
        wanted = *authored;

    using Preset = GameModeFontPreset;
    for (auto kind : {&Preset::FontMaterialPlain, &Preset::FontMaterialOutline, &Preset::FontMaterialUnderlay,
                      &Preset::FontMaterialGlow})
    {
        const Ref<FontStyle>& original = (**authored).*kind;
        if (original != view.OriginalFontMaterial)
            continue;
        text->SetFont(wanted->MainFontAsset ? wanted->MainFontAsset : (*authored)->MainFontAsset);
        text->SetStyle((*wanted).*kind ? (*wanted).*kind : original);
        return;
    }
}

} // namespace game
