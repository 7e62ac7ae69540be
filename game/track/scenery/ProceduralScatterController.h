#pragma once

#include "framework/data/values/Ranges.h"
#include "game/track/scenery/ADriftingScenery.h"

namespace game
{

struct ProceduralSectionSpritePreset
{
    static void Describe(TypeBuilder<ProceduralSectionSpritePreset>& type);

    Ref<engine::Sprite> Sprite;
    float Chance = 1; // relative to the others
    MinMaxPair RandomScaleRange{1, 1};
    bool UseSpritePivot = false;

    float Weight() const { return Chance; }
};

// What is scattered, and how densely.
class ProceduralScatterSkin : public Asset
{
public:
    static void Describe(TypeBuilder<ProceduralScatterSkin>& type);

    std::vector<ProceduralSectionSpritePreset> SpritesWithChances;
    float ClusterChance = 0.8f;
    MinMaxPair GapSizeInsideCluster{10, 30}, GapSizeBetweenClusters{20, 100};

    const ProceduralSectionSpritePreset* GetRandomSprite() const; // null if there are none
};

// Things that are scattered in clusters, at any height of the visible rectangle.
class ProceduralScatterController : public ADriftingScenery
{
public:
    static void Describe(TypeBuilder<ProceduralScatterController>& type);

    Ref<ProceduralScatterSkin> Skin;

protected:
    float ConfigureSection(ProceduralStripSection& section, const ProceduralStripSection* previous) override;

private:
    float NextHeight(bool isInCluster, float gap, float top) const;

    float _lastVerticalPosition = 0;
};

} // namespace game
