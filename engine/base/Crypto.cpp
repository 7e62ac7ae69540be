#include "engine/base/Crypto.h"

#include <array>
#include <memory>

#include <openssl/evp.h>

#include "engine/base/Errors.h"

namespace engine::crypto
{
namespace
{

constexpr size_t BlockSize = 16;

const unsigned char* Bytes(std::string_view text)
{
    return reinterpret_cast<const unsigned char*>(text.data());
}

unsigned char* Bytes(std::string& text)
{
    return reinterpret_cast<unsigned char*>(text.data());
}

std::optional<std::string> RunAes(std::string_view input, std::string_view key, std::string_view vector,
                                  bool encrypts)
{
    if (key.size() != AesKeySize || vector.size() != AesKeySize)
        throw ArgumentError("AES-128 needs a key and an initialisation vector of 16 bytes");
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  &EVP_CIPHER_CTX_free);
    std::string output(input.size() + BlockSize, '\0');
    int size = 0;
    int rest = 0;
    const bool worked =
        EVP_CipherInit_ex(context.get(), EVP_aes_128_cbc(), nullptr, Bytes(key), Bytes(vector), encrypts) &&
        EVP_CipherUpdate(context.get(), Bytes(output), &size, Bytes(input), static_cast<int>(input.size())) &&
        EVP_CipherFinal_ex(context.get(), Bytes(output) + size, &rest);
    if (!worked)
        return std::nullopt;
    output.resize(static_cast<size_t>(size + rest));
    return output;
}

constexpr std::string_view Alphabet = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
constexpr signed char NoDigit = -1;

constexpr std::array<signed char, 256> MakeDigitValues()
{
    std::array<signed char, 256> values{};
    values.fill(NoDigit);
    for (size_t i = 0; i < Alphabet.size(); ++i)
        values[static_cast<unsigned char>(Alphabet[i])] = static_cast<signed char>(i);
    return values;
}

} // namespace

std::string EncryptAes(std::string_view plain, std::string_view key, std::string_view initialisationVector)
{
    auto cipher = RunAes(plain, key, initialisationVector, true);
    if (!cipher)
        throw Error("AES encryption failed");
    return std::move(*cipher);
}

std::optional<std::string> DecryptAes(std::string_view cipher, std::string_view key,
                                      std::string_view initialisationVector)
{
    return RunAes(cipher, key, initialisationVector, false);
}

std::string DeriveKey(std::string_view password, std::string_view salt, int iterations, size_t size)
{
    std::string key(size, '\0');
    if (!PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), Bytes(salt),
                           static_cast<int>(salt.size()), iterations, EVP_sha1(), static_cast<int>(size),
                           Bytes(key)))
        throw Error("Key derivation failed");
    return key;
}

std::string ToBase64(std::string_view bytes)
{
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0'); // with room for the final zero
    text.resize(size_t(EVP_EncodeBlock(Bytes(text), Bytes(bytes), int(bytes.size()))));
    return text;
}

std::optional<std::string> FromBase64(std::string_view text)
{
    static constexpr auto DigitValues = MakeDigitValues();
    if (text.size() % 4 != 0)
        return std::nullopt;
    const size_t padding = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
    std::string bytes;
    bytes.reserve(text.size() / 4 * 3);
    unsigned group = 0;
    for (size_t at = 0; at < text.size() - padding; ++at)
    {
        const auto value = DigitValues[static_cast<unsigned char>(text[at])];
        if (value == NoDigit)
            return std::nullopt;
        group = group << 6 | static_cast<unsigned>(value);
        if (at % 4 != 3)
            continue;
        bytes += static_cast<char>(group >> 16);
        bytes += static_cast<char>(group >> 8);
        bytes += static_cast<char>(group);
    }
    const unsigned unusedBits = padding == 2 ? group & 15 : padding == 1 ? group & 3 : 0;
    if (unusedBits != 0)
        return std::nullopt;
    if (padding == 2)
        bytes += static_cast<char>(group >> 4);
    if (padding == 1)
    {
        bytes += static_cast<char>(group >> 10);
        bytes += static_cast<char>(group >> 2);
    }
    return bytes;
}

} // namespace engine::crypto
