#pragma once

#include "game/track/skins/AGameModeSkin.h"
#include "game/track/skins/units/PreRenderedUnitSkinDefinition.h"

namespace game
{

// Holds the units of one theme, in order of their levels.
template <class UnitSkin>
class BaseGameModeSkin : public AGameModeSkin
{
public:
    static void Describe(TypeBuilder<BaseGameModeSkin>& type)
    {
        type.template Base<AGameModeSkin>().Field("units", &BaseGameModeSkin::UnitSkins);
    }

    std::vector<Ref<UnitSkin>> UnitSkins;

    int GetUnitSkinCount() const override { return int(UnitSkins.size()); }

    // Levels past the end begin again with the first skin.
    AUnitSkinDefinition* GetUnitSkinByLevel(int level) const override
    {
        if (UnitSkins.empty())
            throw ArgumentOutOfRange("level", std::to_string(level));
        return UnitSkins[size_t(std::max(level, 1) - 1) % UnitSkins.size()];
    }
};

// A theme whose units are drawn pictures.
class PreRenderedGameModeSkin : public BaseGameModeSkin<PreRenderedUnitSkinDefinition>
{
public:
    static void Describe(TypeBuilder<PreRenderedGameModeSkin>& type)
    {
        type.Base<BaseGameModeSkin<PreRenderedUnitSkinDefinition>>();
    }
};

} // namespace game
