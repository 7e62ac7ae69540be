#include "game/skins/UnitFamilies.h"

#include <cstdlib>

#include <fmt/format.h>

#include "engine/base/Log.h"
#include "engine/core/Assets.h"
#include "engine/ui/Localise.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

struct Picture
{
    const char* FieldName;
    const char* Ending;
};
constexpr Picture Pictures[] = {{"front", ""},       {"sprite", ""},       {"top", "_top"},
                                {"large", "_large"}, {"ghost", "_print"},  {"standing", "_stand"},
                                {"step", "_step"},   {"shadow", "_shadow"}};

void Report(const AGameModeSkin& theme, int level, const std::string& what)
{
    log::Error("[{}] \"{}\", unit {}: there is no {}", theme.GetType().Name(), theme.Name(), level, what);
}

} // namespace

void UnitFamilies::Complete(const AGameModeSkin& theme, const std::vector<std::string>& families)
{
    if (families.empty())
        return;
    for (int level = 1; level <= theme.GetUnitSkinCount(); ++level)
    {
        const auto [round, turn] = std::div(level - 1, int(families.size()));
        const std::string name = fmt::format("{}_{:02}", families[size_t(turn)], round + 1);
        AUnitSkinDefinition& unit = *theme.GetUnitSkinByLevel(level);
        if (unit.Number == 0)
            unit.Number = level;
        if (unit.DisplayName.empty())
        {
            unit.DisplayName = name + "_name";
            if (!Localisation::HasTerm(unit.DisplayName))
                Report(theme, level, "text \"" + unit.DisplayName + "\"");
        }

        const Type& type = Type::Of(unit);
        void* object = engine::detail::ToVoid(unit);
        for (const Picture& picture : Pictures)
        {
            const Field* field = type.FindField(picture.FieldName);
            if (!field || !field->HoldsDefault(object))
                continue;
            if (Ref<Sprite> sprite = Assets::Load<Sprite>(name + picture.Ending))
                field->Set(object, Any(sprite));
            else
                Report(theme, level, "picture \"" + name + picture.Ending + "\"");
        }
    }
}

} // namespace game
