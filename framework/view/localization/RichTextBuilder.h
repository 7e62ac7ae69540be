#pragma once

#include <string>

#include "engine/base/Color.h"
#include "framework/core/Engine.h"

namespace velk
{

// Text with tags: builder.Reset().BeginBold().AddText("5").EndBold().Export(true)
class RichTextBuilder
{
public:
    static RichTextBuilder& CachedBuilder();

    RichTextBuilder& Reset();
    RichTextBuilder& BeginBold() { return AddText("<b>"); }
    RichTextBuilder& EndBold() { return AddText("</b>"); }
    RichTextBuilder& BeginColor(const std::string& hex) { return AddText("<color=#" + hex + ">"); }
    RichTextBuilder& BeginColorRGB(Color color) { return BeginColor(ToHexRGB(color)); }
    RichTextBuilder& BeginColorRGBA(Color color) { return BeginColor(ToHexRGBA(color)); }
    RichTextBuilder& EndColor() { return AddText("</color>"); }
    RichTextBuilder& AddSprite(const std::string& name) { return AddText(" <sprite name=\"" + name + "\">"); }
    RichTextBuilder& AddHexColoredSprite(const std::string& name, const std::string& hex);
    RichTextBuilder& AddColoredRGBSprite(const std::string& name, Color color);
    RichTextBuilder& AddColoredRGBASprite(const std::string& name, Color color);
    RichTextBuilder& AddText(const std::string& text);
    std::string Export(bool clear = false);

    static std::string ToHexRGB(Color color); // "FF0000"
    static std::string ToHexRGBA(Color color);
    static std::string InColor(const std::string& text, Color color);

private:
    std::string _stringBuilder;
};

} // namespace velk
