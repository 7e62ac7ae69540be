#include "framework/core/helpers/StringHelper.h"

#include <algorithm>

#include "engine/base/Crypto.h"
#include "engine/base/Errors.h"
#include "engine/base/Guid.h"
#include "engine/base/Utf8.h"

namespace velk::StringHelper
{

std::string GetGloballyUniqueID(int length)
{
    constexpr int MaxLength = 22;
    if (length > MaxLength)
        throw ArgumentOutOfRange("length", "Max Guid length is 22! Entered: " + std::to_string(length));
    const auto wanted = static_cast<size_t>(std::max(length, 0));
    std::string id;
    do
    {
        const auto bytes = Guid::New().Bytes;
        id = crypto::ToBase64({reinterpret_cast<const char*>(bytes.data()), bytes.size()});
        std::erase_if(id, [](char c) { return c == '=' || c == '+' || c == '/'; });
    } while (id.size() < wanted);
    return id.substr(0, wanted);
}

bool IsBlank(std::string_view text)
{
    return text.find_first_not_of(" \t\r\n") == std::string_view::npos;
}

std::string AddLeadingChars(std::string_view text, char c, int length)
{
    const int missing = length - static_cast<int>(utf8::CountUtf16(text));
    return std::string(static_cast<size_t>(std::max(missing, 0)), c).append(text);
}

} // namespace velk::StringHelper
