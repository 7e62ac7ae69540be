#include "framework/data/storage/Crypt.h"

#include "engine/base/Crypto.h"
#include "engine/base/Utf8.h"

namespace velk
{
namespace
{

// Files can be read back only with the salt and the iteration count that wrote them.
constexpr std::string_view Salt = "\x5E\x1C\xA7\x03\xD9\x42\x8B\xF6\x30\x77\xE8\x11\xBC\x6A\x95\x2F";
static_assert(Salt.size() == 16);
constexpr int Iterations = 2;

// A wrong password gives text without an error about once in 255 times.
bool IsSaveText(std::string_view text)
{
    size_t start = text.find_first_not_of(" \t\r\n");
    return start != std::string_view::npos && text[start] == '{' && utf8::IsValid(text);
}

} // namespace

Crypt::Crypt(std::string_view password)
{
    std::string derived = crypto::DeriveKey(password, Salt, Iterations, 2 * crypto::AesKeySize);
    _key = derived.substr(0, crypto::AesKeySize);
    _initialisationVector = derived.substr(crypto::AesKeySize);
}

std::string Crypt::Encrypt(std::string_view text) const
{
    return crypto::ToBase64(crypto::EncryptAes(text, _key, _initialisationVector));
}

std::optional<std::string> Crypt::Decrypt(std::string_view envelope) const
{
    // Editors and mail programs add a byte order mark before a text and a line break after it.
    envelope = utf8::WithoutByteOrderMark(envelope);
    const size_t end = envelope.find_last_not_of(" \t\r\n");
    std::optional<std::string> cipher = crypto::FromBase64(envelope.substr(0, end + 1));
    if (!cipher)
        return std::nullopt;
    std::optional<std::string> text = crypto::DecryptAes(*cipher, _key, _initialisationVector);
    return text && IsSaveText(*text) ? text : std::nullopt;
}

} // namespace velk
