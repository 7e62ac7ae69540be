#pragma once

#include <optional>
#include <string>
#include <string_view>

#include "framework/core/Engine.h"

namespace velk
{

// The envelope of locked save files: Base64 of the text encrypted with a password. Equal text gives equal
// bytes. Safe on any thread.
class Crypt
{
public:
    explicit Crypt(std::string_view password);

    std::string Encrypt(std::string_view text) const;
    // Empty if it isn't an envelope of this password with a JSON object inside.
    std::optional<std::string> Decrypt(std::string_view envelope) const;

private:
    std::string _key, _initialisationVector;
};

} // namespace velk
