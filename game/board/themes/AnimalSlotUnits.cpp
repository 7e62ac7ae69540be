#include "game/board/themes/AnimalSlotUnits.h"

#include "game/board/themes/SharkView.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/views/SpriteUnitViews.h"

namespace game
{

void AAnimatedSlotUnit::Describe(TypeBuilder<AAnimatedSlotUnit>& type)
{
    type.Base<SlotUnitControllerAlwaysEarning>().Field("view", &AAnimatedSlotUnit::_view);
}

void AAnimatedSlotUnit::OnFinishReached(CurrencyAmount earnings)
{
    SlotUnitControllerAlwaysEarning::OnFinishReached(earnings);
    _view.PlayEarned();
}

// ---- Animals ----------------------------------------------------------------------------------------

template <class Skin, class View>
void APillowSlotUnit::ShowAnimal(AUnitSkinDefinition& skin)
{
    AAnimatedSlotUnit::ApplySkin(skin);
    auto* animal = dynamic_cast<Skin*>(&skin);
    View* view = _view.Show<View>(animal ? Mode->GameModeSkin()->GetUnitTemplateInSlot(animal) : nullptr);
    if (view)
    {
        view->ApplySkin(skin, nullptr);
        view->SetPillowVisible(false); // the slot has one
    }
    if (animal)
    {
        _effectsColor = animal->EffectsColor.Color;
        SetLevelTextColor(_effectsColor);
    }
}

void AnimalSlotUnitControllerNew::ApplySkin(AUnitSkinDefinition& skin)
{
    ShowAnimal<AnimalSkinDefinitionNew, AnimalViewNew>(skin);
}

void AnimalSlotUnitControllerSmol::ApplySkin(AUnitSkinDefinition& skin)
{
    ShowAnimal<AnimalSkinDefinitionSmol, AnimalViewSmol>(skin);
}

namespace
{

void ShowOldAnimal(AssembledView& assembledView, const AUnitSkinDefinition& skin)
{
    auto* animal = dynamic_cast<const AnimalSkinDefinitionOld*>(&skin);
    if (auto* view = assembledView.Show<AnimalViewOld>(animal ? animal->Template.Get() : nullptr))
        view->ApplySkin(skin, nullptr);
}

} // namespace

void AnimalSlotUnitControllerOld::ApplySkin(AUnitSkinDefinition& skin)
{
    AAnimatedSlotUnit::ApplySkin(skin);
    ShowOldAnimal(_view, skin);
}

void AnimalSlotUnitController_WithTrack::Describe(TypeBuilder<AnimalSlotUnitController_WithTrack>& type)
{
    type.Base<SlotUnitController>().Field("view", &AnimalSlotUnitController_WithTrack::_view);
}

void AnimalSlotUnitController_WithTrack::ApplySkin(AUnitSkinDefinition& skin)
{
    SlotUnitController::ApplySkin(skin);
    ShowOldAnimal(_view, skin);
}

// ---- Fish -------------------------------------------------------------------------------------------

void SharkSlotUnitController::ApplySkin(AUnitSkinDefinition& skin)
{
    AAnimatedSlotUnit::ApplySkin(skin);
    auto* shark = dynamic_cast<SharkSkinDefinition*>(&skin);
    if (auto* view =
            _view.Show<SharkView>(shark ? Mode->GameModeSkin()->GetUnitTemplateInSlot(shark) : nullptr))
        view->ApplySkin(*shark, nullptr);
    if (shark)
        SetBubbleColor(shark->EffectsColor.Color);
}

void SharkSlotUnitController::SetBubbleColor(Color color)
{
    constexpr float MaxLuminance = 0.5f; // paler bubbles are lost in the bar
    const float luminance = 0.299f * color.R + 0.587f * color.G + 0.114f * color.B; // perceived brightness
    if (luminance > MaxLuminance)
        color = color * (MaxLuminance / luminance);
    _sharkEarningFillColor = color.WithAlpha(0.8f);
    _sharkEarningFillHighlightColor = color;
}

} // namespace game
