#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "framework/core/Engine.h"

namespace velk
{

// What is written before and after a text.
struct RichTag
{
    const char* Prefix;
    const char* Suffix;
};

// Text with tags for a log console. `/` wraps the text before it in a tag, the last tag outermost; `+` joins
// pieces:
//     "abc" / RichText::RED / RichText::BOLD      <b><color=#ff0000ff>abc</color></b>
// Apply tags to a text, not to a RichText made from it: there the tags would come before the text.
class RichText
{
public:
    RichText() = default;
    explicit RichText(std::string_view text) : RichText({}, text) {}
    RichText(std::string_view prefix, std::string_view suffix)
        : _prefix(prefix), _suffix(suffix), _items(Items())
    {
    }
    RichText(RichTag tag) : RichText(tag.Prefix, tag.Suffix) {}
    explicit RichText(std::vector<RichText> items) : _items(std::move(items)) {}

    static RichText Color(std::string_view color);
    static RichText Size(int size = 25) { return Size(std::to_string(size)); }
    static RichText Size(std::string_view size);

    RichText& Add(RichText item); // a default RichText stays empty
    std::string ToString() const;

    static constexpr RichTag EMPTY{"", ""};
    static constexpr RichTag BOLD{"<b>", "</b>"};
    static constexpr RichTag ITALIC{"<i>", "</i>"};
    static constexpr RichTag SPACE{"", " "};
    static constexpr RichTag NEW_LINE{"", "\n"};
    static constexpr RichTag TAB{"", "\t"};
    static constexpr RichTag ROUND_BRACKET{"(", ")"};
    static constexpr RichTag CURLY_BRACKET{"{", "}"};
    static constexpr RichTag SQUARE_BRACKET{"[", "]"};
    static constexpr RichTag ANGLE_BRACKET{"<", ">"};

    static constexpr RichTag AQUA{"<color=#00ffffff>", "</color>"};
    static constexpr RichTag BLACK{"<color=#000000ff>", "</color>"};
    static constexpr RichTag BLUE{"<color=#0000ffff>", "</color>"};
    static constexpr RichTag BROWN{"<color=#a52a2aff>", "</color>"};
    static constexpr RichTag CYAN{"<color=#00ffffff>", "</color>"};
    static constexpr RichTag DARKBLUE{"<color=#0000a0ff>", "</color>"};
    static constexpr RichTag FUCHSIA{"<color=#ff00ffff>", "</color>"};
    static constexpr RichTag GREEN{"<color=#008000ff>", "</color>"};
    static constexpr RichTag GREY{"<color=#808080ff>", "</color>"};
    static constexpr RichTag LIGHTBLUE{"<color=#add8e6ff>", "</color>"};
    static constexpr RichTag LIME{"<color=#00ff00ff>", "</color>"};
    static constexpr RichTag MAGENTA{"<color=#ff00ffff>", "</color>"};
    static constexpr RichTag MAROON{"<color=#800000ff>", "</color>"};
    static constexpr RichTag NAVY{"<color=#000080ff>", "</color>"};
    static constexpr RichTag OLIVE{"<color=#808000ff>", "</color>"};
    static constexpr RichTag ORANGE{"<color=#ffa500ff>", "</color>"};
    static constexpr RichTag PURPLE{"<color=#800080ff>", "</color>"};
    static constexpr RichTag RED{"<color=#ff0000ff>", "</color>"};
    static constexpr RichTag SILVER{"<color=#c0c0c0ff>", "</color>"};
    static constexpr RichTag TEAL{"<color=#008080ff>", "</color>"};
    static constexpr RichTag WHITE{"<color=#ffffffff>", "</color>"};
    static constexpr RichTag YELLOW{"<color=#ffff00ff>", "</color>"};

private:
    using Items = std::vector<RichText>;

    void WriteRest(std::string& text) const;

    std::string _prefix;
    std::string _suffix;
    std::optional<Items> _items; // not set in a default RichText
};

RichText operator/(std::string_view text, const RichText& tag);
RichText operator/(RichText text, const RichText& tag);
RichText operator+(const RichText& left, const RichText& right);
RichText operator+(std::string_view left, const RichText& right);
RichText operator+(RichText left, std::string_view right); // `right` is written before `left`'s own text

// Tags by name: HT::Bold("abc"). Each takes a text or a RichText.
namespace HT
{

// clang-format off
RichText Bold(const auto& text) { return text / RichText(RichText::BOLD); }
RichText Italic(const auto& text) { return text / RichText(RichText::ITALIC); }
RichText BctRound(const auto& text) { return text / RichText(RichText::ROUND_BRACKET); }
RichText BctCurly(const auto& text) { return text / RichText(RichText::CURLY_BRACKET); }
RichText BctSquare(const auto& text) { return text / RichText(RichText::SQUARE_BRACKET); }
RichText BctAngle(const auto& text) { return text / RichText(RichText::ANGLE_BRACKET); }
RichText Space(const auto& text) { return text / RichText(RichText::SPACE); }
RichText NewLine(const auto& text) { return text / RichText(RichText::NEW_LINE); }
RichText Aqua(const auto& text) { return text / RichText(RichText::AQUA); }
RichText Black(const auto& text) { return text / RichText(RichText::BLACK); }
RichText Blue(const auto& text) { return text / RichText(RichText::BLUE); }
RichText Brown(const auto& text) { return text / RichText(RichText::BROWN); }
RichText Cyan(const auto& text) { return text / RichText(RichText::CYAN); }
RichText Darkblue(const auto& text) { return text / RichText(RichText::DARKBLUE); }
RichText Fuchsia(const auto& text) { return text / RichText(RichText::FUCHSIA); }
RichText Green(const auto& text) { return text / RichText(RichText::GREEN); }
RichText Grey(const auto& text) { return text / RichText(RichText::GREY); }
RichText Lightblue(const auto& text) { return text / RichText(RichText::LIGHTBLUE); }
RichText Lime(const auto& text) { return text / RichText(RichText::LIME); }
RichText Magenta(const auto& text) { return text / RichText(RichText::MAGENTA); }
RichText Maroon(const auto& text) { return text / RichText(RichText::MAROON); }
RichText Navy(const auto& text) { return text / RichText(RichText::NAVY); }
RichText Olive(const auto& text) { return text / RichText(RichText::OLIVE); }
RichText Orange(const auto& text) { return text / RichText(RichText::ORANGE); }
RichText Purple(const auto& text) { return text / RichText(RichText::PURPLE); }
RichText Red(const auto& text) { return text / RichText(RichText::RED); }
RichText Silver(const auto& text) { return text / RichText(RichText::SILVER); }
RichText Teal(const auto& text) { return text / RichText(RichText::TEAL); }
RichText White(const auto& text) { return text / RichText(RichText::WHITE); }
RichText Yellow(const auto& text) { return text / RichText(RichText::YELLOW); }
RichText Color(const auto& text, std::string_view hexColor) { return text / RichText::Color(hexColor); }
RichText Size(const auto& text, int size = 12) { return text / RichText::Size(size); }
// clang-format on

} // namespace HT
} // namespace velk
