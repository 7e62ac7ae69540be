#include "game/skins/GameModeSkins.h"

#include "game/skins/NewUnitWindowParts.h"
#include "game/skins/elements/AGameModeElementSwitcher.h"

namespace game
{

SceneObject* TanksGameModeSkin::GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const
{
    auto* tank = dynamic_cast<const TankSkinDefinition*>(unit);
    return tank ? tank->ChassisTemplate.Get() : nullptr;
}

SceneObject* PlaneGameModeSkin::GetUnitTemplateInSlot(const AUnitSkinDefinition* unit) const
{
    auto* plane = dynamic_cast<const PlaneSkinDefinition*>(unit);
    return plane && plane->Body ? plane->Body->BodyTemplate.Get() : nullptr;
}

SceneObject* PlaneGameModeSkin::GetUnitTemplateOnTrack(const AUnitSkinDefinition* unit) const
{
    auto* plane = dynamic_cast<const PlaneSkinDefinition*>(unit);
    return plane && plane->Body ? plane->Body->TopBodyTemplate.Get() : nullptr;
}

void Tanks2GameModeSkin::AutoSetUpRelativeSizes(float step)
{
    for (size_t i = 0; i < UnitSkins.size(); ++i)
        UnitSkins[i]->SetScaleWeight(float(i) * step + 1);
}

void Tanks2GameModeSkin::MultiplyAllSizes(float multiplier)
{
    for (const Ref<Tanks2UnitSkinDefinition>& unit : UnitSkins)
        unit->SetScaleMultiplier(unit->ScaleMultiplier() * multiplier);
}

void SportsGameModeSkin::Describe(TypeBuilder<SportsGameModeSkin>& type)
{
    type.Base<BaseGameModeSkin<PuppetSkinDefinition>>().Field("unitView",
                                                              &SportsGameModeSkin::_puppetTemplate);
}

void PreRenderedGameModeSkin::Describe(TypeBuilder<PreRenderedGameModeSkin>& type)
{
    type.Base<BaseGameModeSkin<PreRenderedUnitSkinDefinition>>()
        .Field("unitView", &PreRenderedGameModeSkin::_unitTemplateInSlot)
        .Field("unitViewOnTrack", &PreRenderedGameModeSkin::_unitTemplateOnTrack);
}

// ---- Gems ---------------------------------------------------------------------------------------------

namespace
{

constexpr float GemLightAlpha = 0.4f; // alpha of the gem's colour on the window
constexpr Color DarkBackground{0, 0, 0, 0.8f};

// While the gem colours an element, the theme must leave it alone.
void SetThemeColoringEnabled(const Component* element, bool isEnabled)
{
    if (auto* switcher = element ? element->Get<AGameModeElementSwitcher>() : nullptr)
        switcher->SetEnabled(isEnabled);
}

void SetThemeColoringEnabled(const NewUnitWindowParts& window, bool isEnabled)
{
    SetThemeColoringEnabled(window.Base, isEnabled);
    SetThemeColoringEnabled(window.Gradient, isEnabled);
    for (const Ref<Graphic>& glow : window.GlowImages)
        SetThemeColoringEnabled(glow, isEnabled);
    SetThemeColoringEnabled(window.GlowParticle, isEnabled);
}

} // namespace

void GemsGameModeSkin::Describe(TypeBuilder<GemsGameModeSkin>& type)
{
    type.Base<OwnTemplateThemeSkin<GemSkinDefinition>>().Field("buildAnim",
                                                               &GemsGameModeSkin::BuildAnimTemplate);
}

void GemsGameModeSkin::ReskinNewUnitDiscoveredWindow(const AUnitSkinDefinition& unit,
                                                     const NewUnitWindowParts& window) const
{
    auto* gem = dynamic_cast<const GemSkinDefinition*>(&unit);
    if (!gem)
        return;
    SetThemeColoringEnabled(window, false);
    const Color light = gem->PrimaryColor.WithAlpha(GemLightAlpha);
    if (window.Base)
        window.Base->SetColor(DarkBackground);
    if (window.Gradient)
        window.Gradient->SetColor(light);
    for (const Ref<Graphic>& glow : window.GlowImages)
        if (glow)
            glow->SetColor(light);
    if (window.GlowParticle)
        window.GlowParticle->SetStartColor(light);
}

void GemsGameModeSkin::UnReskinNewUnitDiscoveredWindow(const NewUnitWindowParts& window) const
{
    SetThemeColoringEnabled(window, true);
}

} // namespace game
