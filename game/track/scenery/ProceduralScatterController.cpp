#include "game/track/scenery/ProceduralScatterController.h"

#include "framework/core/random/RandomHelper.h"

namespace game
{

void ProceduralSectionSpritePreset::Describe(TypeBuilder<ProceduralSectionSpritePreset>& type)
{
    type.Field("sprite", &ProceduralSectionSpritePreset::Sprite)
        .Field("chance", &ProceduralSectionSpritePreset::Chance)
        .Field("scale", &ProceduralSectionSpritePreset::RandomScaleRange)
        .Field("usesSpritePivot", &ProceduralSectionSpritePreset::UseSpritePivot);
}

void ProceduralScatterSkin::Describe(TypeBuilder<ProceduralScatterSkin>& type)
{
    type.Base<Asset>()
        .Field("sprites", &ProceduralScatterSkin::SpritesWithChances)
        .Field("clusterChance", &ProceduralScatterSkin::ClusterChance)
        .Field("gapInCluster", &ProceduralScatterSkin::GapSizeInsideCluster)
        .Field("gapBetweenClusters", &ProceduralScatterSkin::GapSizeBetweenClusters);
}

const ProceduralSectionSpritePreset* ProceduralScatterSkin::GetRandomSprite() const
{
    return SpritesWithChances.empty()
               ? nullptr
               : &SpritesWithChances[size_t(RandomHelper::RandomWeightedIndex(SpritesWithChances))];
}

void ProceduralScatterController::Describe(TypeBuilder<ProceduralScatterController>& type)
{
    type.Base<ADriftingScenery>().Field("skin", &ProceduralScatterController::Skin);
}

float ProceduralScatterController::ConfigureSection(ProceduralStripSection& section,
                                                    const ProceduralStripSection*)
{
    if (!Skin)
        return 0;
    SceneObject& item = section.Owner();
    item.SetAsLastSibling();
    if (const ProceduralSectionSpritePreset* preset = Skin->GetRandomSprite())
    {
        if (preset->Sprite)
            section.SetTexture(*preset->Sprite, preset->UseSpritePivot);
        item.SetLocalScale(preset->RandomScaleRange.RandomValue());
    }

    const bool isInCluster = RandomHelper::GlobalRng().NextFloat() <= Skin->ClusterChance;
    const float gap = (isInCluster ? Skin->GapSizeInsideCluster : Skin->GapSizeBetweenClusters).RandomValue();
    const float top = VisibleRect ? VisibleRect->GetRect().Max().y : 0;
    _lastVerticalPosition = NextHeight(isInCluster, gap, top);
    const float anchor = (item.AnchorMin().y + item.AnchorMax().y) / 2;
    item.SetAnchoredPosition({item.AnchoredPosition().x, _lastVerticalPosition - anchor * top});
    return gap;
}

float ProceduralScatterController::NextHeight(bool isInCluster, float gap, float top) const
{
    const float chance = RandomHelper::GlobalRng().NextFloat();
    if (!isInCluster)
        return chance * top;
    // The higher the last one is, the more likely the cluster continues below it, so that it stays in sight.
    const float step = chance * top <= _lastVerticalPosition ? -gap : gap;
    return std::clamp(_lastVerticalPosition + step, 0.f, std::max(top, 0.f));
}

} // namespace game
