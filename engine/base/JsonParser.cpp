#include <algorithm>
#include <charconv>
#include <iterator>

#include <fmt/format.h>

#include "engine/base/Errors.h"
#include "engine/base/Json.h"
#include "engine/base/Utf8.h"

namespace engine
{

// Reads one text. The first error ends the reading; every container that is still open then keeps its
// finished members, so a file that was cut off still gives everything before the cut.
class JsonParser
{
public:
    JsonParser(std::string_view text, JsonSyntax syntax, int firstLine)
        : _begin(text.data()), _at(text.data()), _end(text.data() + text.size()), _lineStart(_begin),
          _line(static_cast<uint32_t>(firstLine)), _isRelaxed(syntax == JsonSyntax::Relaxed)
    {
    }

    JsonParseResult Run()
    {
        JsonParseResult result;
        SkipSpace();
        ReadValue(result.Root);
        SkipSpace();
        if (!_error && _at != _end)
            Fail("expected the end of the text");
        result.Error = std::move(_error);
        return result;
    }

private:
    // Deeper texts are nonsense or an attack on the stack.
    static constexpr int MaxDepth = 256;

    void ReadValue(Json& value)
    {
        if (_at == _end)
            return Fail("the text ends too early");
        value._line = _line;
        switch (*_at)
        {
        case '{':
            return ReadObject(value);
        case '[':
            return ReadArray(value);
        case '"':
        {
            std::string text;
            if (!ReadText(text))
                return;
            value._text = new std::string(std::move(text));
            value._kind = JsonKind::Text;
            return;
        }
        case 't':
            value._bool = true;
            return ReadWord("true", value, JsonKind::Bool);
        case 'f':
            value._bool = false;
            return ReadWord("false", value, JsonKind::Bool);
        case 'n':
            return ReadWord("null", value, JsonKind::Null);
        default:
            return ReadNumber(value);
        }
    }

    void ReadWord(std::string_view word, Json& value, JsonKind kind)
    {
        if (!std::string_view(_at, _end).starts_with(word))
            return Fail("expected a value");
        _at += word.size();
        value._kind = kind;
    }

    void ReadObject(Json& value)
    {
        if (!Enter())
            return;
        const auto first = _members.size();
        while (!AtClosing('}', _members.size() == first))
        {
            JsonMember member;
            if (_error || !ReadName(member.Name))
                break;
            ReadValue(member.Value);
            if (member.Value.Exists())
                _members.push_back(std::move(member));
            if (_error)
                break;
        }
        value._members = new std::vector<JsonMember>(TakeFrom(_members, first));
        value._kind = JsonKind::Object;
        value._isTruncated = _error.has_value();
        --_depth;
    }

    void ReadArray(Json& value)
    {
        if (!Enter())
            return;
        const auto first = _items.size();
        while (!AtClosing(']', _items.size() == first))
        {
            Json item;
            if (!_error)
                ReadValue(item);
            if (item.Exists())
                _items.push_back(std::move(item));
            if (_error)
                break;
        }
        value._items = new std::vector<Json>(TakeFrom(_items, first));
        value._kind = JsonKind::Array;
        value._isTruncated = _error.has_value();
        --_depth;
    }

    bool Enter()
    {
        ++_at;
        if (++_depth <= MaxDepth)
            return true;
        Fail("nested too deeply");
        return false;
    }

    // Children wait on a stack shared by all levels, so each container is allocated only once,
    // at its final size.
    template <class T>
    static std::vector<T> TakeFrom(std::vector<T>& stack, size_t first)
    {
        const auto begin = stack.begin() + static_cast<ptrdiff_t>(first);
        std::vector<T> taken(std::make_move_iterator(begin), std::make_move_iterator(stack.end()));
        stack.erase(begin, stack.end());
        return taken;
    }

    // Skips the comma before the next element, or the closing bracket. Returns true at the end
    // of the container.
    bool AtClosing(char bracket, bool isFirst)
    {
        SkipSpace();
        if (_at != _end && *_at == bracket)
        {
            ++_at;
            return true;
        }
        if (isFirst)
            return false;
        if (_at == _end || *_at != ',')
        {
            Fail(fmt::format("expected ',' or '{}'", bracket));
            return false;
        }
        ++_at;
        SkipSpace();
        if (_isRelaxed && _at != _end && *_at == bracket)
        {
            ++_at;
            return true;
        }
        return false;
    }

    bool ReadName(std::string& name)
    {
        if (_at == _end || *_at != '"')
        {
            Fail("expected a name in quotes");
            return false;
        }
        if (!ReadText(name))
            return false;
        SkipSpace();
        if (_at == _end || *_at != ':')
        {
            Fail("expected ':'");
            return false;
        }
        ++_at;
        SkipSpace();
        return true;
    }

    static bool IsPlain(char c) { return c != '"' && c != '\\' && static_cast<signed char>(c) >= ' '; }

    bool ReadText(std::string& text)
    {
        ++_at;
        while (true)
        {
            const char* plain = _at;
            while (_at != _end && IsPlain(*_at))
                ++_at;
            text.append(plain, _at);
            if (_at == _end)
                break;
            if (*_at == '"')
            {
                ++_at;
                return true;
            }
            if (!(*_at == '\\' ? ReadEscape(text) : ReadMultiByte(text)))
                return false;
        }
        Fail("the text ends inside quotes");
        return false;
    }

    bool ReadMultiByte(std::string& text)
    {
        if (static_cast<unsigned char>(*_at) < ' ')
        {
            Fail("control character inside quotes");
            return false;
        }
        const auto length = utf8::SequenceLength({_at, _end}, 0);
        if (length == 0)
        {
            Fail("not valid UTF-8");
            return false;
        }
        text.append(_at, length);
        _at += length;
        return true;
    }

    bool ReadEscape(std::string& text)
    {
        constexpr std::string_view Names = "\"\\/bfnrt";
        constexpr std::string_view Characters = "\"\\/\b\f\n\r\t";
        if (_end - _at < 2)
        {
            Fail("the text ends inside quotes");
            return false;
        }
        if (_at[1] == 'u')
            return ReadUnicodeEscape(text);
        const auto index = Names.find(_at[1]);
        if (index == Names.npos)
        {
            Fail("unknown escape");
            return false;
        }
        text += Characters[index];
        _at += 2;
        return true;
    }

    bool ReadUnicodeEscape(std::string& text)
    {
        std::u16string units;
        if (!ReadUnit(units))
            return false;
        const bool isHighHalf = (units[0] & 0xFC00) == 0xD800;
        if (isHighHalf && _end - _at >= 2 && _at[0] == '\\' && _at[1] == 'u' && !ReadUnit(units))
            return false;
        text += utf8::FromUtf16(units);
        return true;
    }

    bool ReadUnit(std::u16string& units)
    {
        constexpr ptrdiff_t Length = 6; // \uXXXX
        uint16_t unit = 0;
        if (_end - _at < Length || std::from_chars(_at + 2, _at + Length, unit, 16).ptr != _at + Length)
        {
            Fail("expected four hexadecimal digits");
            return false;
        }
        units += static_cast<char16_t>(unit);
        _at += Length;
        return true;
    }

    static bool IsDigit(char c) { return c >= '0' && c <= '9'; }

    const char* SkipDigits(const char* at) const
    {
        while (at != _end && IsDigit(*at))
            ++at;
        return at;
    }

    void ReadNumber(Json& value)
    {
        const char* digits = *_at == '-' ? _at + 1 : _at;
        const char* at = SkipDigits(digits);
        const bool hasLeadingZero = at - digits > 1 && *digits == '0';
        if (at == digits || hasLeadingZero)
            return Fail(at == digits && digits == _at ? "expected a value" : "malformed number");

        bool isWhole = true;
        if (at != _end && *at == '.')
        {
            isWhole = false;
            const char* fraction = at + 1;
            at = SkipDigits(fraction);
            if (at == fraction)
                return Fail("malformed number");
        }
        if (at != _end && (*at == 'e' || *at == 'E'))
        {
            isWhole = false;
            const char* exponent = at + 1;
            if (exponent != _end && (*exponent == '+' || *exponent == '-'))
                ++exponent;
            at = SkipDigits(exponent);
            if (at == exponent)
                return Fail("malformed number");
        }
        // A file cut off inside 1500000 must not give the player 15.
        if (at == _end && _depth > 0)
            return Fail("the text ends inside a number");
        StoreNumber(value, at, isWhole);
        _at = at;
    }

    void StoreNumber(Json& value, const char* numberEnd, bool isWhole)
    {
        if (isWhole && std::from_chars(_at, numberEnd, value._integer).ec == std::errc())
        {
            value._kind = JsonKind::Integer;
            return;
        }
        double floating = 0;
        if (std::from_chars(_at, numberEnd, floating).ec == std::errc::result_out_of_range)
            floating = OutOfRange(numberEnd);
        value._floating = floating;
        value._kind = JsonKind::Floating;
    }

    // from_chars doesn't tell too large from too small.
    double OutOfRange(const char* numberEnd) const
    {
        const std::string_view number(_at, numberEnd);
        const auto exponent = number.find_first_of("eE");
        const bool isTiny = exponent != number.npos ? number[exponent + 1] == '-' : number.find('.') <= 2;
        const double magnitude = isTiny ? 0. : std::numeric_limits<double>::infinity();
        return *_at == '-' ? -magnitude : magnitude;
    }

    void SkipSpace()
    {
        for (; _at != _end; ++_at)
        {
            if (*_at == '\n')
                StartLine();
            else if (*_at == '/' && _isRelaxed)
                SkipComment();
            else if (*_at != ' ' && *_at != '\t' && *_at != '\r')
                return;
            if (_error)
                return;
        }
    }

    void StartLine()
    {
        ++_line;
        _lineStart = _at + 1;
    }

    // Ends on the comment's last character.
    void SkipComment()
    {
        const char kind = _end - _at > 1 ? _at[1] : ' ';
        if (kind != '/' && kind != '*')
            return Fail("expected a value");
        const std::string_view rest(_at, _end);
        const auto end = kind == '/' ? rest.find('\n') : rest.find("*/", 2);
        if (end == rest.npos && kind == '*')
            return Fail("the text ends inside a comment");
        if (kind == '/')
        {
            _at = end == rest.npos ? _end - 1 : _at + end - 1;
            return;
        }
        for (const char* last = _at + end + 1; _at != last; ++_at)
        {
            if (*_at == '\n')
                StartLine();
        }
    }

    void Fail(std::string message)
    {
        if (_error)
            return;
        const auto before = std::string_view(_lineStart, _at);
        const auto isCharacterStart = [](char c) { return (c & 0xC0) != 0x80; };
        const auto column = std::count_if(before.begin(), before.end(), isCharacterStart) + 1;
        _error = JsonError{std::move(message), static_cast<int>(_line), static_cast<int>(column)};
    }

    const char* _begin;
    const char* _at;
    const char* _end;
    const char* _lineStart;
    uint32_t _line;
    int _depth = 0;
    bool _isRelaxed;
    std::optional<JsonError> _error;
    std::vector<Json> _items;
    std::vector<JsonMember> _members;
};

JsonParseResult ParseJson(std::string_view text, JsonSyntax syntax, int firstLine)
{
    return JsonParser(utf8::WithoutByteOrderMark(text), syntax, firstLine).Run();
}

Json Json::Parse(std::string_view text, JsonSyntax syntax)
{
    auto result = ParseJson(text, syntax);
    if (result.Error)
        throw FormatError(result.Error->Text());
    return std::move(result.Root);
}

std::string JsonError::Text() const
{
    return fmt::format("line {}, column {}: {}", Line, Column, Message);
}

} // namespace engine
