#pragma once

#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

// Ciphers of the save files. Bytes travel in std::string.
namespace engine::crypto
{

constexpr size_t AesKeySize = 16; // so is the initialisation vector

// AES-128 in CBC mode with PKCS#7 padding.
std::string EncryptAes(std::string_view plain, std::string_view key, std::string_view initialisationVector);
// None where the padding is wrong. A wrong key passes about once in 255 times: check what comes out.
std::optional<std::string> DecryptAes(std::string_view cipher, std::string_view key,
                                      std::string_view initialisationVector);

// PBKDF2 with HMAC-SHA1.
std::string DeriveKey(std::string_view password, std::string_view salt, int iterations, size_t size);

// With "=" padding, without line breaks. Reading accepts nothing else.
std::string ToBase64(std::string_view bytes);
std::optional<std::string> FromBase64(std::string_view text);

} // namespace engine::crypto
