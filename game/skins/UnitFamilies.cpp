#include "game/skins/UnitFamilies.h"

#include <cstdlib>

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/content/DataFiles.h"
#include "engine/core/Assets.h"
#include "engine/ui/Localize.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

struct Picture
{
    const char* FieldName;
    const char* Suffix;
};

constexpr Picture Pictures[] = {{"front", ""},       {"sprite", ""},       {"top", "_top"},
                                {"large", "_large"}, {"ghost", "_print"},  {"standing", "_stand"},
                                {"step", "_step"},   {"shadow", "_shadow"}};

} // namespace

void UnitFamilies::Complete(const AGameModeSkin& theme, const std::vector<std::string>& families)
{
    if (families.empty())
        return;
    // What is missing is logged with the line that names the families.
    const log::ScopedPrefix prefix(
        [&] { return DataFiles::LocationOf(Type::Of<AGameModeSkin>(), theme.Name(), "family"); });
    for (int level = 1; level <= theme.GetUnitSkinCount(); ++level)
    {
        const auto [index, familyIndex] = std::div(level - 1, int(families.size()));
        const std::string name = fmt::format("{}_{:02}", families[size_t(familyIndex)], index + 1);
        AUnitSkinDefinition& unit = *theme.GetUnitSkinByLevel(level);
        if (unit.Number == 0)
            unit.Number = level;
        if (unit.DisplayName.empty())
        {
            unit.DisplayName = name + "_name";
            if (!Localization::HasTerm(unit.DisplayName))
                log::Error("there is no text \"{}\"", unit.DisplayName);
        }

        const Type& type = Type::Of(unit);
        void* object = engine::detail::ToVoid(unit);
        for (const Picture& picture : Pictures)
        {
            const Field* field = type.FindField(picture.FieldName);
            if (field && field->HoldsDefault(object))
                field->Set(object, Any(Assets::Load<Sprite>(name + picture.Suffix)));
        }
    }
}

} // namespace game
