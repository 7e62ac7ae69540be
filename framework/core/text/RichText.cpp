#include "framework/core/text/RichText.h"

#include <ranges>

namespace velk
{

RichText RichText::Color(std::string_view color)
{
    return {std::string("<color=").append(color).append(">"), "</color>"};
}

RichText RichText::Size(std::string_view size)
{
    return {std::string("<size=").append(size).append(">"), "</size>"};
}

RichText& RichText::Add(RichText item)
{
    if (_items)
        _items->push_back(std::move(item));
    return *this;
}

std::string RichText::ToString() const
{
    std::string text = _prefix;
    WriteRest(text);
    return text;
}

// The items' prefixes open from the last to the first, so that the last tag ends up outermost.
void RichText::WriteRest(std::string& text) const
{
    if (_items)
    {
        for (const RichText& item : *_items | std::views::reverse)
            text += item._prefix;
        for (const RichText& item : *_items)
            item.WriteRest(text);
    }
    text += _suffix;
}

RichText operator/(std::string_view text, const RichText& tag)
{
    return RichText({RichText(text), tag});
}

RichText operator/(RichText text, const RichText& tag)
{
    return std::move(text.Add(tag));
}

RichText operator+(const RichText& left, const RichText& right)
{
    return RichText({left, right});
}

RichText operator+(std::string_view left, const RichText& right)
{
    return RichText(left) + right;
}

RichText operator+(RichText left, std::string_view right)
{
    return std::move(left.Add(RichText(right)));
}

} // namespace velk
