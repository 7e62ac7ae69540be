#include "framework/effects/tweens/ATweenObjectAction.h"

#include "framework/core/extensions/StringExtensions.h"

namespace velk
{

std::string ATweenObjectAction<>::ToString() const
{
    std::string name = Type::Of(*this).Name();
    constexpr std::string_view Ending = "TweenAction";
    if (const size_t at = name.find(Ending); at != std::string::npos)
        name.erase(at, Ending.size());
    return Nicify(name);
}

} // namespace velk
