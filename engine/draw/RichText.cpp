#include "engine/draw/RichText.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <map>
#include <optional>

#include "engine/base/Utf8.h"
#include "engine/draw/SpriteImage.h"

namespace engine::draw
{
namespace
{

bool FindInAtlas(std::string_view name, InlineSprite& sprite)
{
    const SpriteImage* image = SpriteImages::Find(name);
    if (!image || image->Size.y <= 0.f)
        return false;
    sprite.Picture = image;
    sprite.Size = {image->Size.x / image->Size.y, 1.f};
    return true;
}

TextLayout::SpriteSource& GetSpriteSource()
{
    static TextLayout::SpriteSource source = &FindInAtlas;
    return source;
}

std::optional<Color32> ReadColor(std::string_view text)
{
    static const std::map<std::string_view, Color32> names{
        {"black", {0, 0, 0, 255}},       {"blue", {0, 0, 255, 255}},      {"green", {0, 128, 0, 255}},
        {"orange", {255, 128, 0, 255}},  {"purple", {160, 32, 240, 255}}, {"red", {255, 0, 0, 255}},
        {"white", {255, 255, 255, 255}}, {"yellow", {255, 235, 4, 255}},  {"grey", {128, 128, 128, 255}}};
    if (const auto named = names.find(text); named != names.end())
        return named->second;
    if (!text.starts_with('#'))
        return std::nullopt;
    text.remove_prefix(1);
    uint32_t value = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, 16);
    if (error != std::errc() || end != text.data() + text.size())
        return std::nullopt;
    if (text.size() == 3 || text.size() == 4) // #RGB, each digit doubled
    {
        const auto digit = [&](size_t i) { return uint8_t((value >> 4 * (text.size() - 1 - i) & 15) * 17); };
        return Color32{digit(0), digit(1), digit(2), text.size() == 4 ? digit(3) : uint8_t(255)};
    }
    if (text.size() == 6)
        value = value << 8 | 255;
    else if (text.size() != 8)
        return std::nullopt;
    return Color32{uint8_t(value >> 24), uint8_t(value >> 16), uint8_t(value >> 8), uint8_t(value)};
}

// `name` or `name=value`, the value quoted or not.
struct Attribute
{
    std::string_view Name, Value;
};

Attribute NextAttribute(std::string_view& tag)
{
    tag.remove_prefix(std::min(tag.find_first_not_of(' '), tag.size()));
    Attribute attribute{tag.substr(0, tag.find_first_of(" =")), {}};
    tag.remove_prefix(attribute.Name.size());
    if (!tag.starts_with('='))
        return attribute;
    tag.remove_prefix(1);
    const char quote = tag.empty() ? ' ' : tag[0];
    const bool isQuoted = quote == '"' || quote == '\'';
    if (isQuoted)
        tag.remove_prefix(1);
    attribute.Value = tag.substr(0, tag.find(isQuoted ? quote : ' '));
    tag.remove_prefix(std::min(attribute.Value.size() + (isQuoted ? 1 : 0), tag.size()));
    return attribute;
}

class Reader
{
public:
    Reader(const TextStyle& style, std::vector<RichCharacter>& characters, std::vector<InlineSprite>& sprites)
        : _characters(characters), _sprites(sprites)
    {
        _current.IsBold = style.Bold;
        _current.IsItalic = style.Italic;
    }

    void Add(char32_t code)
    {
        _current.Code = code;
        _characters.push_back(_current);
    }

    // Returns false if it isn't a known tag.
    bool Tag(std::string_view tag)
    {
        if (tag.starts_with('/'))
            return Close(tag.substr(1));
        const Attribute first = NextAttribute(tag);
        const RichCharacter before = _current;
        if (first.Name == "b")
            _current.IsBold = true;
        else if (first.Name == "i")
            _current.IsItalic = true;
        else if (first.Name == "br")
            return Add('\n'), true;
        else if (first.Name == "sprite")
            return Sprite(first.Value, tag);
        else if (first.Name == "size")
        {
            if (!Size(first.Value))
                return false;
        }
        else if (const auto color = first.Name == "color" ? ReadColor(first.Value) : std::nullopt)
        {
            _current.Color = *color;
            _current.IsColored = true;
        }
        else
            return false;
        _open.push_back({std::string(first.Name), before});
        return true;
    }

private:
    struct Open
    {
        std::string Name;
        RichCharacter Before;
    };

    bool Close(std::string_view name)
    {
        for (size_t i = _open.size(); i-- > 0;)
            if (_open[i].Name == name)
            {
                _current = _open[i].Before;
                _open.erase(_open.begin() + long(i), _open.end());
                return true;
            }
        // A closing tag without an opening one isn't shown; players' names are shown with rich text off.
        return name == "b" || name == "i" || name == "color" || name == "size";
    }

    bool Size(std::string_view value)
    {
        float size = 0.f;
        const auto [end, error] = std::from_chars(value.data(), value.data() + value.size(), size);
        if (error != std::errc() || !std::isfinite(size) || size <= 0.f)
            return false;
        const std::string_view unit(end, size_t(value.data() + value.size() - end));
        if (unit == "%")
            _current.Scale = size / 100.f;
        else if (unit.empty())
            _current.Size = size;
        else
            return false;
        return true;
    }

    bool Sprite(std::string_view name, std::string_view attributes)
    {
        RichCharacter character = _current;
        character.IsColored = false; // pictures keep their colours unless the tag says otherwise
        while (!attributes.empty())
        {
            const Attribute attribute = NextAttribute(attributes);
            if (attribute.Name == "name")
                name = attribute.Value;
            else if (const auto color = attribute.Name == "color" ? ReadColor(attribute.Value) : std::nullopt)
            {
                character.Color = *color;
                character.IsColored = true;
            }
            else if (attribute.Name.empty())
                break;
        }
        InlineSprite sprite;
        if (!GetSpriteSource()(name, sprite))
            return false;
        character.Code = ObjectCharacter;
        character.Sprite = int(_sprites.size());
        _sprites.push_back(sprite);
        _characters.push_back(character);
        return true;
    }

    std::vector<RichCharacter>& _characters;
    std::vector<InlineSprite>& _sprites;
    std::vector<Open> _open;
    RichCharacter _current;
};

} // namespace

void ReadRichText(std::string_view text, const TextStyle& style, std::vector<RichCharacter>& characters,
                  std::vector<InlineSprite>& sprites)
{
    characters.clear();
    sprites.clear();
    Reader reader(style, characters, sprites);
    for (size_t at = 0; at < text.size();)
    {
        if (style.RichText && text[at] == '<')
        {
            const size_t end = text.find('>', at);
            if (end != std::string_view::npos && reader.Tag(text.substr(at + 1, end - at - 1)))
            {
                at = end + 1;
                continue;
            }
        }
        const char32_t code = utf8::Next(text, at);
        if (code != '\r')
            reader.Add(code);
    }
}

void TextLayout::SetSpriteSource(SpriteSource source)
{
    GetSpriteSource() = source ? std::move(source) : &FindInAtlas;
}

std::string TextLayout::Plain(std::string_view richText)
{
    std::vector<RichCharacter> characters;
    std::vector<InlineSprite> sprites;
    ReadRichText(richText, {}, characters, sprites);
    std::string plain;
    for (const RichCharacter& character : characters)
        if (character.Code != ObjectCharacter)
            utf8::Append(plain, character.Code);
    return plain;
}

} // namespace engine::draw
