#pragma once

#include "engine/core/Type.h"
#include "framework/core/text/RichText.h"

namespace velk
{

// A log colour for consoles with a light or a dark background. The game's console is dark.
struct EditorSkinColorHtmlTagPreset
{
    RichTag LightColor;
    RichTag DarkColor;

    RichText Color() const { return DarkColor; }
};

// The palette of log colours.
namespace LogCP
{
constexpr EditorSkinColorHtmlTagPreset Yellow{{"<color=#948200>", "</color>"},
                                              {"<color=#FFFA5C>", "</color>"}};
constexpr EditorSkinColorHtmlTagPreset Red{{"<color=#820003>", "</color>"}, {"<color=#FF5947>", "</color>"}};
constexpr EditorSkinColorHtmlTagPreset Blue{{"<color=#001C82>", "</color>"}, {"<color=#757AF0>", "</color>"}};
constexpr EditorSkinColorHtmlTagPreset Green{{"<color=#057800>", "</color>"},
                                             {"<color=#00CC05>", "</color>"}};
constexpr EditorSkinColorHtmlTagPreset Cyan{{"<color=#008C91>", "</color>"}, {"<color=#00DBDB>", "</color>"}};
constexpr EditorSkinColorHtmlTagPreset Magenta{{"<color=#8C0096>", "</color>"},
                                               {"<color=#E04FE0>", "</color>"}};
} // namespace LogCP

// The head of a log line: "[Store] Load() ". Takes the class's name or one of its objects.
namespace Log
{

inline RichText I(std::string_view caller)
{
    return RichText("[" + std::string(caller) + "] ");
}

inline RichText I(std::string_view caller, std::string_view method)
{
    return RichText("[" + std::string(caller) + "] " + std::string(method) + " ");
}

inline RichText I(const Tracked& caller)
{
    return I(Type::Of(caller).Name());
}

inline RichText I(const Tracked& caller, std::string_view method)
{
    return I(Type::Of(caller).Name(), method);
}

} // namespace Log

namespace Emoji
{
constexpr const char* Love = "\u2764";
constexpr const char* CrossMarkOk = "\u2714";
constexpr const char* CrossMarkNo = "\u2718";
constexpr const char* Biohazard = "\u2623";
constexpr const char* Radioactive = "\u2622";
constexpr const char* Skull = "\u2620";
constexpr const char* WhiteStar = "\u2606";
constexpr const char* BlackStar = "\u2605";
constexpr const char* ArrowLeft = "\u2190";
constexpr const char* ArrowRight = "\u2192";
constexpr const char* ArrowUp = "\u2191";
constexpr const char* ArrowDown = "\u2193";
constexpr const char* TradeMark = "\u2122";
constexpr const char* Sniper = "(\u3000-_\uFF65) \uFE3B\u30C7\u2550\u4E00 \u25B8";
constexpr const char* Bug = "\u00AF\\_(\u30C4)_/\u00AF";
} // namespace Emoji

} // namespace velk
