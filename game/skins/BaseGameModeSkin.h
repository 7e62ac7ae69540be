#pragma once

#include "game/skins/AGameModeSkin.h"
#include "game/skins/UnitFamilies.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

// Holds the units of one theme, in order of their levels.
template <class UnitSkin>
class BaseGameModeSkin : public AGameModeSkin
{
public:
    static void Describe(TypeBuilder<BaseGameModeSkin>& type)
    {
        type.template Base<AGameModeSkin>()
            .Field("family", &BaseGameModeSkin::_families)
            .Field("units", &BaseGameModeSkin::UnitSkins)
            .Field("timeSkips", &BaseGameModeSkin::TimeSkipSkins)
            .AfterRead(&BaseGameModeSkin::NameUnits);
    }

    std::vector<Ref<UnitSkin>> UnitSkins;
    std::vector<Ref<Sprite>> TimeSkipSkins;

    int GetUnitSkinCount() const override { return int(UnitSkins.size()); }

    // Levels past the end begin again with the first skin.
    AUnitSkinDefinition* GetUnitSkinByLevel(int level) const override
    {
        if (UnitSkins.empty())
            throw ArgumentOutOfRange("level", std::to_string(level));
        return UnitSkins[size_t(std::max(level, 1) - 1) % UnitSkins.size()];
    }

    // Null if the list is empty. An index outside it gets the nearest entry.
    Sprite* GetTimeSkipSpriteByIndex(int index) const override
    {
        return TimeSkipSkins.empty()
                   ? nullptr
                   : TimeSkipSkins[size_t(std::clamp(index, 0, int(TimeSkipSkins.size()) - 1))].Get();
    }

private:
    void NameUnits() { UnitFamilies::Complete(*this, _families); }

    std::vector<std::string> _families;
};

} // namespace game
