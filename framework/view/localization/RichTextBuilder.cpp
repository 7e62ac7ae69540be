#include "framework/view/localization/RichTextBuilder.h"

#include <algorithm>
#include <cmath>

#include "engine/core/RunStatic.h"

namespace velk
{
namespace
{

RunStatic<RichTextBuilder> Cached;

std::string ToHex(float channel)
{
    constexpr const char* Digits = "0123456789ABCDEF";
    const int value = int(std::lround(std::clamp(channel, 0.f, 1.f) * 255));
    return {Digits[value / 16], Digits[value % 16]};
}

} // namespace

RichTextBuilder& RichTextBuilder::CachedBuilder()
{
    return *Cached;
}

RichTextBuilder& RichTextBuilder::Reset()
{
    _stringBuilder.clear();
    return *this;
}

RichTextBuilder& RichTextBuilder::AddText(const std::string& text)
{
    _stringBuilder += text;
    return *this;
}

RichTextBuilder& RichTextBuilder::AddHexColoredSprite(const std::string& name, const std::string& hex)
{
    return AddText(" <sprite name=\"" + name + "\" color=#" + hex + ">");
}

RichTextBuilder& RichTextBuilder::AddColoredRGBSprite(const std::string& name, Color color)
{
    return AddHexColoredSprite(name, ToHexRGB(color));
}

RichTextBuilder& RichTextBuilder::AddColoredRGBASprite(const std::string& name, Color color)
{
    return AddHexColoredSprite(name, ToHexRGBA(color));
}

std::string RichTextBuilder::Export(bool clear)
{
    return clear ? std::exchange(_stringBuilder, {}) : _stringBuilder;
}

std::string RichTextBuilder::ToHexRGB(Color color)
{
    return ToHex(color.R) + ToHex(color.G) + ToHex(color.B);
}

std::string RichTextBuilder::ToHexRGBA(Color color)
{
    return ToHexRGB(color) + ToHex(color.A);
}

std::string RichTextBuilder::InColor(const std::string& text, Color color)
{
    return CachedBuilder().Reset().BeginColorRGB(color).AddText(text).EndColor().Export(true);
}

} // namespace velk
