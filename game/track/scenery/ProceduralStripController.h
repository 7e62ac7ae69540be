#pragma once

#include "framework/data/values/Ranges.h"
#include "game/track/scenery/ADriftingScenery.h"

namespace game
{

// A picture whose edges fit those of the same group. Group 0 ends a chain: beyond it is a gap.
struct ProceduralSectionTexture
{
    static void Describe(TypeBuilder<ProceduralSectionTexture>& type);

    Ref<Sprite> Texture;
    int LeftEdgeCompatibilityGroup = 0, RightEdgeCompatibilityGroup = 0;
};

// What a strip is made of.
class ProceduralTextureStripSkin : public Asset
{
public:
    static void Describe(TypeBuilder<ProceduralTextureStripSkin>& type);

    std::vector<ProceduralSectionTexture> Sections;
    MinMaxPair GapSize{100, 500};
    std::optional<glm::vec2> SectionSize() const
    {
        return _overrideSectionSize ? std::optional(_sectionSize) : std::nullopt;
    }

    // A random section whose right edge fits, or any if none does. Null if there are no sections.
    const ProceduralSectionTexture* GetRandomSection(int rightEdgeGroup) const;

private:
    bool _overrideSectionSize = false;
    glm::vec2 _sectionSize{0};
};

// Chains of ground, such as dunes, one behind the other.
class ProceduralStripController : public ADriftingScenery
{
public:
    static void Describe(TypeBuilder<ProceduralStripController>& type);

    Ref<ProceduralTextureStripSkin> Skin;

protected:
    float ConfigureSection(ProceduralStripSection& section, const ProceduralStripSection* previous) override;

private:
    int _pendingGroup = 0; // of the edge that the next section joins
};

} // namespace game
