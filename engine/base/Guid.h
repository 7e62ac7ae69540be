#pragma once

#include <array>
#include <cstdint>
#include <string>

namespace engine
{

// A random id that no other device will generate (version 4).
struct Guid
{
    std::array<uint8_t, 16> Bytes{};

    static Guid New();
    std::string ToText() const; // "xxxxxxxx-xxxx-4xxx-yxxx-xxxxxxxxxxxx"

    bool operator==(const Guid&) const = default;
};

} // namespace engine
