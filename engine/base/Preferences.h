#pragma once

#include <string>
#include <string_view>

#include "engine/base/Json.h"

namespace engine
{

// Small settings of this device, such as the frame rate, in their own file next to the saves. Changes reach
// the disk with `Save`, and when the game is paused or quits.
class Preferences
{
public:
    // The preferences of this run, read at first use.
    static Preferences& Shared();

    Preferences(); // those in the data folder
    explicit Preferences(std::string path);

    int Int(std::string_view key, int fallback = 0) const { return _values[key].Or(fallback); }
    std::string Text(std::string_view key, std::string_view fallback = {}) const;
    void SetInt(std::string_view key, int value) { Set(key, value); }
    void SetText(std::string_view key, std::string_view value) { Set(key, value); }
    bool Has(std::string_view key) const { return _values.Find(key); }
    void Remove(std::string_view key);

    // Writes the file if something has changed. After a failure the next call tries again.
    void Save();

private:
    void Set(std::string_view key, Json value);

    std::string _path; // empty: the file couldn't be read, so it isn't replaced either
    Json _values = Json::Object();
    bool _isChanged = false;
    bool _isFailureLogged = false; // a full disk is logged once, until a save works again
};

} // namespace engine
