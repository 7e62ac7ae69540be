#include "engine/base/Log.h"

#include <cstdio>
#include <mutex>
#include <utility>

namespace engine::log
{
namespace
{

// A run that fails in every frame must not fill the memory with log lines.
constexpr size_t MaxKeptLines = 10000;

struct State
{
    std::mutex Lock;
    std::vector<LogLine> Kept;
    bool Printing = true;
};

State& GetState()
{
    static State state;
    return state;
}

thread_local const ScopedPrefix* CurrentPrefix = nullptr;

const char* LabelOf(LogLevel level)
{
    switch (level)
    {
    case LogLevel::Warning:
        return "warning: ";
    case LogLevel::Error:
        return "error: ";
    default:
        return "";
    }
}

} // namespace

ScopedPrefix::ScopedPrefix(TextSource text)
    : _text(std::move(text)), _outer(std::exchange(CurrentPrefix, this))
{
}

ScopedPrefix::~ScopedPrefix()
{
    CurrentPrefix = _outer;
}

void Write(LogLevel level, std::string_view text)
{
    auto& state = GetState();
    LogLine line{level, std::string(text)};
    if (level != LogLevel::Info && CurrentPrefix)
        if (const std::string prefix = CurrentPrefix->_text(); !prefix.empty())
            line.Text = prefix + ": " + line.Text;
    std::lock_guard lock(state.Lock);
    if (state.Printing)
        std::fprintf(stderr, "%s%s\n", LabelOf(level), line.Text.c_str());
    if (level != LogLevel::Info && state.Kept.size() < MaxKeptLines)
        state.Kept.push_back(std::move(line));
}

std::vector<LogLine> TakeLines()
{
    auto& state = GetState();
    std::lock_guard lock(state.Lock);
    return std::exchange(state.Kept, {});
}

void SetPrinting(bool on)
{
    auto& state = GetState();
    std::lock_guard lock(state.Lock);
    state.Printing = on;
}

} // namespace engine::log
