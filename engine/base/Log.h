#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include <fmt/core.h>

// One log for the whole program. Everything goes to standard error; tests and the driver read
// warnings and errors back. May be called from any thread.
namespace engine
{

enum class LogLevel
{
    Info,
    Warning,
    Error
};

struct LogLine
{
    LogLevel Level;
    std::string Text;
};

namespace log
{

void Write(LogLevel level, std::string_view text);

template <class... Args>
void Info(fmt::format_string<Args...> text, Args&&... args)
{
    Write(LogLevel::Info, fmt::format(text, std::forward<Args>(args)...));
}

template <class... Args>
void Warning(fmt::format_string<Args...> text, Args&&... args)
{
    Write(LogLevel::Warning, fmt::format(text, std::forward<Args>(args)...));
}

template <class... Args>
void Error(fmt::format_string<Args...> text, Args&&... args)
{
    Write(LogLevel::Error, fmt::format(text, std::forward<Args>(args)...));
}

// While it exists, warnings and errors of its thread begin with its text, usually the place in the data that
// caused them. If several are nested, only the innermost is used.
class ScopedPrefix
{
public:
    using TextSource = std::function<std::string()>; // called for each such line; may return an empty text
    explicit ScopedPrefix(TextSource text);
    ~ScopedPrefix();
    ScopedPrefix(const ScopedPrefix&) = delete;
    ScopedPrefix& operator=(const ScopedPrefix&) = delete;

private:
    friend void Write(LogLevel level, std::string_view text);
    TextSource _text;
    const ScopedPrefix* _outer;
};

// Warnings and errors since the last call, oldest first.
std::vector<LogLine> TakeLines();

// Off in tests and benches that write thousands of lines. Lines are still kept.
void SetPrinting(bool on);

} // namespace log
} // namespace engine
