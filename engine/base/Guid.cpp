#include "engine/base/Guid.h"

#include <fmt/format.h>

#include "engine/base/Random.h"

namespace engine
{

Guid Guid::New()
{
    Guid guid;
    random::FillUnique(guid.Bytes);
    guid.Bytes[6] = static_cast<uint8_t>(0x40 | (guid.Bytes[6] & 0x0F));
    guid.Bytes[8] = static_cast<uint8_t>(0x80 | (guid.Bytes[8] & 0x3F));
    return guid;
}

std::string Guid::ToText() const
{
    std::string text;
    for (size_t i = 0; i < Bytes.size(); ++i)
    {
        if (i == 4 || i == 6 || i == 8 || i == 10)
            text += '-';
        text += fmt::format("{:02x}", Bytes[i]);
    }
    return text;
}

} // namespace engine
