#pragma once

#include <string>
#include <string_view>

// Kinds and cases of characters, the same on every device and in every language.
namespace engine::unicode
{

bool IsLetter(char32_t character);
bool IsDigit(char32_t character);  // decimal digits of any script
bool IsNumber(char32_t character); // also fractions, circled numbers and Roman numerals
bool IsSpace(char32_t character);

// These convert one character to one: "ß" stays as it is.
char32_t ToUpper(char32_t character);
char32_t ToLower(char32_t character);
std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);

std::string_view Trim(std::string_view text);

} // namespace engine::unicode
