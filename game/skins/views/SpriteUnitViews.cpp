#include "game/skins/views/SpriteUnitViews.h"

#include "game/skins/units/AnimalSkins.h"
#include "game/skins/units/SpriteSkins.h"

namespace game
{

void GemView::Describe(TypeBuilder<GemView>& type)
{
    type.Base<AUnitView>().Field("image", &GemView::MainImage, Field::Main);
}

void GemView::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    if (auto* gem = dynamic_cast<const GemSkinDefinition*>(&skin); gem && MainImage)
        MainImage->SetSprite(gem->SpriteLarge());
}

// ---- Animals ------------------------------------------------------------------------------------------

void AAnimalOnPillowView::Describe(TypeBuilder<AAnimalOnPillowView>& type)
{
    type.Base<AUnitView>()
        .Field("pillow", &AAnimalOnPillowView::Pillow)
        .Field("pillowParts", &AAnimalOnPillowView::PillowParts);
}

void AAnimalOnPillowView::SetPillowVisible(bool visible)
{
    if (PillowParts)
        PillowParts->SetActive(visible);
}

void AnimalViewNew::Describe(TypeBuilder<AnimalViewNew>& type)
{
    type.Base<AAnimalOnPillowView>()
        .Field("head", &AnimalViewNew::Head)
        .Field("body", &AnimalViewNew::Body)
        .Field("eyes", &AnimalViewNew::EyesOpen)
        .Field("eyesAccessory", &AnimalViewNew::EyesAccessory)
        .Field("tail", &AnimalViewNew::Tail);
}

void AnimalViewNew::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    auto* animal = dynamic_cast<const AnimalSkinDefinitionNew*>(&skin);
    if (!animal)
        return;
    ApplyJointed(Head, animal->HeadSprite);
    ApplyJointed(Body, animal->BodySprite);
    ApplyJointed(Tail, animal->TailSprite);
    ApplyJointed(EyesOpen, animal->EyesOpenSprite);
    ApplyJointed(EyesAccessory, animal->EyesAccessorySprite);
    Apply(Pillow, animal->PillowColor);
    SetPillowVisible(true);
}

void AnimalViewOld::Describe(TypeBuilder<AnimalViewOld>& type)
{
    type.Base<AUnitView>().Field("pillow", &AnimalViewOld::Pillow);
}

void AnimalViewOld::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    if (auto* animal = dynamic_cast<const AnimalSkinDefinitionOld*>(&skin))
        Apply(Pillow, animal->PillowColor);
}

void AnimalViewSmol::Describe(TypeBuilder<AnimalViewSmol>& type)
{
    type.Base<AAnimalOnPillowView>()
        .Field("body", &AnimalViewSmol::Body)
        .Field("eyes", &AnimalViewSmol::EyesOpen)
        .Field("ears", &AnimalViewSmol::Ears)
        .Field("legs", &AnimalViewSmol::Legs);
}

void AnimalViewSmol::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    auto* animal = dynamic_cast<const AnimalSkinDefinitionSmol*>(&skin);
    if (!animal)
        return;
    Apply(Body, animal->BodySprite);
    Apply(EyesOpen, animal->EyesOpenSprite);
    Apply(Ears, animal->EarSprite);
    Apply(Legs, animal->LegSprite);
    Apply(Pillow, animal->PillowColor);
    SetPillowVisible(true);
}

// ---- Soccer -------------------------------------------------------------------------------------------

void PuppetView::Describe(TypeBuilder<PuppetView>& type)
{
    type.Base<AUnitView>()
        .Field("head", &PuppetView::Head)
        .Field("body", &PuppetView::Body)
        .Field("bodyDetail", &PuppetView::BodyDetail)
        .Field("hands", &PuppetView::Hands)
        .Field("sleeves", &PuppetView::Sleeves)
        .Field("sleeveDetails", &PuppetView::SleeveDetails)
        .Field("gloves", &PuppetView::Gloves)
        .Field("boots", &PuppetView::Boots)
        .Field("number", &PuppetView::LevelNumber);
}

void PuppetView::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    auto* player = dynamic_cast<const PuppetSkinDefinition*>(&skin);
    if (!player)
        return;
    Apply(Head, player->HeadSprite);
    Apply(Hands, player->HandSprite);
    Apply(Body, player->JerseySprite, player->JerseyColor);
    for (Image* sleeve : Sleeves)
        Apply(sleeve, player->JerseyColor);
    Apply(BodyDetail, player->JerseyDetailSprite, player->JerseyDetailColor);
    for (Image* detail : SleeveDetails)
        Apply(detail, player->SleeveDetailSprite, player->SleeveDetailColor);
    for (Image* glove : Gloves)
        Apply(glove, player->GloveSprite, player->GloveColor);
    Apply(Boots, player->BootSprite);
    if (LevelNumber)
    {
        LevelNumber->SetText(std::to_string(player->Number));
        LevelNumber->SetColor(player->NumberColor);
    }
}

} // namespace game
