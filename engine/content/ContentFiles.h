#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Json.h"

namespace engine
{

enum class ContentKind
{
    Scene,    // scenes/
    Template, // templates/ and windows/
    Data,     // data/Class/
    Other
};

struct ContentFile
{
    ContentKind Kind;
    std::string Path;  // below the content folder: "windows/Shop.json"
    std::string Name;  // "Shop"
    std::string Class; // of data
};

// The files in the content folder. Only their names are read at the start of a run; a file is parsed
// when it is needed.
class ContentFiles
{
public:
    static const ContentFile* Find(ContentKind kind, std::string_view name, std::string_view className = {});
    static std::span<const ContentFile> All(); // sorted by path
    static std::vector<const ContentFile*> In(std::string_view folder);

    // Logs one line and returns empty if the file isn't complete JSON with an object at the top.
    static std::optional<Json> Read(const ContentFile& file);

    // "content/windows/Shop.json:12", for any node that `Read` gave.
    static std::string LocationOf(const Json& node);
    // Logs what is wrong with a node.
    static void Report(const Json& node, const std::string& message);
    static void Report(const ContentFile& file, const std::string& message);
};

// Returns "; did you mean "Image"?", or an empty text if no name is close.
std::string DidYouMean(std::string_view wrong, std::span<const std::string> names);

} // namespace engine
