#include "engine/base/Preferences.h"

#include <utility>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"

namespace engine
{

Preferences& Preferences::Shared()
{
    static RunStatic<Preferences> shared;
    return *shared;
}

Preferences::Preferences() : Preferences(files::DataFolder() + "/preferences.json") {}

Preferences::Preferences(std::string path) : _path(std::move(path))
{
    std::optional<std::string> text;
    try
    {
        text = files::Read(_path);
    }
    catch (const FileError& error)
    {
        log::Error("[Preferences] {}; starting without preferences and saving none", error.what());
        _path.clear();
    }
    if (!text)
        return;
    auto [values, error] = ParseJson(*text);
    if (values.IsObject())
        _values = std::move(values);
    if (error)
        log::Warning("[Preferences] {} is damaged, {}; keeping the {} values before the damage", _path,
                     error->Text(), _values.Size());
}

std::string Preferences::Text(std::string_view key, std::string_view fallback) const
{
    return _values[key].Or(std::string(fallback));
}

void Preferences::Remove(std::string_view key)
{
    _isChanged |= _values.Remove(key);
}

void Preferences::Set(std::string_view key, Json value)
{
    if (_values[key] == value)
        return;
    _values.Set(key, std::move(value));
    _isChanged = true;
}

void Preferences::Save()
{
    if (!_isChanged || _path.empty())
        return;
    try
    {
        files::Write(_path, _values.Write(JsonStyle::Indented));
        _isChanged = _isFailureLogged = false;
    }
    catch (const FileError& error)
    {
        if (!std::exchange(_isFailureLogged, true))
            log::Error("[Preferences] Save() - {}; trying again later", error.what());
    }
}

} // namespace engine
