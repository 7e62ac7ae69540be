#pragma once

#include <string>
#include <string_view>

// All text in the program is UTF-8. UTF-16 is used where a rule counts or hashes characters.
namespace engine::utf8
{

constexpr char32_t Replacement = 0xFFFD;

// Decodes the character at `at` and moves past it. A broken sequence gives `Replacement` and moves one byte.
char32_t Next(std::string_view text, size_t& at);

// The number of bytes of the well-formed sequence at `at`, 0 if there is none.
size_t SequenceLength(std::string_view text, size_t at);

bool IsValid(std::string_view text);

// Surrogates and values beyond Unicode are written as `Replacement`.
void Append(std::string& text, char32_t character);

std::u16string ToUtf16(std::string_view text);
std::string FromUtf16(std::u16string_view text);

// Length as the rules count it: in UTF-16 units.
size_t CountUtf16(std::string_view text);

std::string_view WithoutByteOrderMark(std::string_view text);

} // namespace engine::utf8
