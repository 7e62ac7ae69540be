#include "game/track/scenery/ProceduralStripController.h"

#include "framework/core/random/RandomHelper.h"

namespace game
{

void ProceduralSectionTexture::Describe(TypeBuilder<ProceduralSectionTexture>& type)
{
    type.Field("sprite", &ProceduralSectionTexture::Texture)
        .Field("left", &ProceduralSectionTexture::LeftEdgeCompatibilityGroup)
        .Field("right", &ProceduralSectionTexture::RightEdgeCompatibilityGroup);
}

void ProceduralTextureStripSkin::Describe(TypeBuilder<ProceduralTextureStripSkin>& type)
{
    type.Base<Asset>()
        .Field("sections", &ProceduralTextureStripSkin::Sections)
        .Field("gap", &ProceduralTextureStripSkin::GapSize)
        .Field("overridesSize", &ProceduralTextureStripSkin::_overrideSectionSize)
        .Field("size", &ProceduralTextureStripSkin::_sectionSize);
}

const ProceduralSectionTexture* ProceduralTextureStripSkin::GetRandomSection(int rightEdgeGroup) const
{
    std::vector<const ProceduralSectionTexture*> fitting;
    for (const ProceduralSectionTexture& section : Sections)
        if (section.RightEdgeCompatibilityGroup == rightEdgeGroup)
            fitting.push_back(&section);
    if (fitting.empty())
        for (const ProceduralSectionTexture& section : Sections)
            fitting.push_back(&section);
    return RandomHelper::RandomItem(fitting);
}

void ProceduralStripController::Describe(TypeBuilder<ProceduralStripController>& type)
{
    type.Base<ADriftingScenery>().Field("skin", &ProceduralStripController::Skin);
}

float ProceduralStripController::ConfigureSection(ProceduralStripSection& section,
                                                  const ProceduralStripSection* previous)
{
    const float previousWidth = previous ? previous->Width() : 0;
    const ProceduralSectionTexture* chosen = Skin ? Skin->GetRandomSection(_pendingGroup) : nullptr;
    if (!chosen)
        return previousWidth;
    _pendingGroup = chosen->LeftEdgeCompatibilityGroup;
    if (chosen->Texture)
        section.SetTexture(*chosen->Texture, false, Skin->SectionSize());
    return previousWidth + (chosen->RightEdgeCompatibilityGroup == 0 ? Skin->GapSize.RandomValue() : 0);
}

} // namespace game
