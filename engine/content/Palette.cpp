#include "engine/content/Palette.h"

#include "engine/base/Color.h"
#include "engine/content/ContentFiles.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Values.h"

namespace engine
{
namespace
{

struct Colors
{
    Colors()
    {
        for (const ContentFile& file : ContentFiles::All())
            if (file.Path == "palette.json")
                if (const auto json = ContentFiles::Read(file))
                    for (const auto& [name, value] : json->Members())
                        Add(name, value);
    }

    void Add(const std::string& name, const Json& value)
    {
        ReadContext context;
        Color color;
        if (ValueIo<Color>::Read(value, color, context))
            ByName[name] = color;
        else
            ContentFiles::Report(value, name + ": expected " + ValueIo<Color>::Name());
    }

    std::unordered_map<std::string, Color> ByName;
};
RunStatic<Colors> TheColors;

} // namespace

bool Palette::Find(std::string_view name, Color& color)
{
    auto found = TheColors->ByName.find(std::string(name));
    if (found == TheColors->ByName.end())
        return false;
    color = found->second;
    return true;
}

} // namespace engine
