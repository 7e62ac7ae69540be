#pragma once

#include <cstddef>
#include <optional>
#include <string>
#include <string_view>

// Ciphers for the save files. Bytes are passed in std::string.
namespace engine::crypto
{

constexpr size_t AesKeySize = 16; // also the size of the initialisation vector

// AES-128 in CBC mode with PKCS#7 padding.
std::string EncryptAes(std::string_view plain, std::string_view key, std::string_view initialisationVector);
// Empty if the padding is wrong. About one wrong key in 255 still passes: check the result.
std::optional<std::string> DecryptAes(std::string_view cipher, std::string_view key,
                                      std::string_view initialisationVector);

// PBKDF2 with HMAC-SHA1.
std::string DeriveKey(std::string_view password, std::string_view salt, int iterations, size_t size);

// With "=" padding and without line breaks. Reading accepts nothing else.
std::string ToBase64(std::string_view bytes);
std::optional<std::string> FromBase64(std::string_view text);

} // namespace engine::crypto
