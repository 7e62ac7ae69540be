#include "engine/content/ContentFiles.h"

#include <algorithm>
#include <cctype>
#include <filesystem>
#include <unordered_map>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Runtime.h"

namespace engine
{
namespace
{

// The upper bits of a node's line say which file it is from.
constexpr int LineBits = 16;

std::string KeyOf(ContentKind kind, std::string_view name, std::string_view className)
{
    std::string key(1, char('0' + int(kind)));
    return key.append(className).append("/").append(name);
}

ContentFile Classify(std::string path)
{
    ContentFile file{ContentKind::Other, std::move(path), {}, {}};
    const std::filesystem::path parts(file.Path);
    file.Name = parts.stem().string();
    const std::string folder = parts.begin()->string();
    if (folder == "scenes")
        file.Kind = ContentKind::Scene;
    else if (folder == "templates" || folder == "windows")
        file.Kind = ContentKind::Template;
    else if (folder == "data" && std::distance(parts.begin(), parts.end()) > 2)
    {
        file.Kind = ContentKind::Data;
        file.Class = std::next(parts.begin())->string();
    }
    return file;
}

struct Index
{
    Index()
    {
        namespace fs = std::filesystem;
        std::error_code error;
        const fs::path folder = Runtime::ContentFolder();
        for (fs::recursive_directory_iterator entry(folder, error), end; !error && entry != end;
             entry.increment(error))
            if (entry->path().extension() == ".json")
                Files.push_back(Classify(entry->path().lexically_relative(folder).generic_string()));
        if (error)
            log::Error("[Content] can't list {}: {}", folder.string(), error.message());
        std::ranges::sort(Files, {}, &ContentFile::Path);

        for (size_t i = 0; i < Files.size(); ++i)
        {
            const ContentFile& file = Files[i];
            if (file.Kind == ContentKind::Other)
                continue;
            auto [existing, isNew] = ByName.emplace(KeyOf(file.Kind, file.Name, file.Class), i);
            if (!isNew)
                ContentFiles::Report(file, "the name is already taken by " + Files[existing->second].Path);
        }
    }

    std::vector<ContentFile> Files;
    std::unordered_map<std::string, size_t> ByName;
};
RunStatic<Index> TheIndex;

size_t EditDistance(std::string_view a, std::string_view b)
{
    std::vector<size_t> row(b.size() + 1);
    for (size_t j = 0; j <= b.size(); ++j)
        row[j] = j;
    for (size_t i = 1; i <= a.size(); ++i)
    {
        size_t diagonal = std::exchange(row[0], i);
        for (size_t j = 1; j <= b.size(); ++j)
        {
            const bool same = std::tolower(a[i - 1]) == std::tolower(b[j - 1]);
            const size_t replaced = diagonal + (same ? 0 : 1);
            diagonal = row[j];
            row[j] = std::min({replaced, row[j] + 1, row[j - 1] + 1});
        }
    }
    return row.back();
}

} // namespace

const ContentFile* ContentFiles::Find(ContentKind kind, std::string_view name, std::string_view className)
{
    auto found = TheIndex->ByName.find(KeyOf(kind, name, className));
    return found == TheIndex->ByName.end() ? nullptr : &TheIndex->Files[found->second];
}

std::span<const ContentFile> ContentFiles::All()
{
    return TheIndex->Files;
}

std::vector<const ContentFile*> ContentFiles::In(std::string_view folder)
{
    std::vector<const ContentFile*> found;
    for (const ContentFile& file : TheIndex->Files)
        if (file.Path.starts_with(folder) && file.Path[folder.size()] == '/')
            found.push_back(&file);
    return found;
}

std::optional<Json> ContentFiles::Read(const ContentFile& file)
{
    const int number = int(&file - TheIndex->Files.data());
    const int firstLine = (number << LineBits) + 1;
    std::optional<std::string> text;
    try
    {
        text = files::Read(Runtime::ContentFolder() + "/" + file.Path);
    }
    catch (const FileError& error)
    {
        Report(file, error.what());
        return std::nullopt;
    }
    auto [root, error] = ParseJson(text.value_or(""), JsonSyntax::Relaxed, firstLine);
    if (!error && !root.IsObject())
        error = JsonError{"expected an object", firstLine, 1};
    if (!error)
        return std::move(root);
    const int line = error->Line & ((1 << LineBits) - 1);
    const log::ScopedPrefix prefix(
        [&] { return Runtime::ContentFolder() + "/" + file.Path + ":" + std::to_string(line); });
    log::Error("{}; ignoring the file", error->Message);
    return std::nullopt;
}

std::string ContentFiles::LocationOf(const Json& node)
{
    const auto number = size_t(node.Line() >> LineBits);
    const int line = node.Line() & ((1 << LineBits) - 1);
    if (line == 0 || number >= TheIndex->Files.size())
        return "content";
    return Runtime::ContentFolder() + "/" + TheIndex->Files[number].Path + ":" + std::to_string(line);
}

void ContentFiles::Report(const Json& node, const std::string& message)
{
    const log::ScopedPrefix prefix([&] { return LocationOf(node); });
    log::Error("{}", message);
}

void ContentFiles::Report(const ContentFile& file, const std::string& message)
{
    const log::ScopedPrefix prefix([&] { return Runtime::ContentFolder() + "/" + file.Path; });
    log::Error("{}", message);
}

std::string DidYouMean(std::string_view wrong, std::span<const std::string> names)
{
    const std::string* nearest = nullptr;
    size_t limit = wrong.size() / 3 + 2; // with more differences it is another word
    for (const std::string& name : names)
        if (const size_t distance = EditDistance(wrong, name); distance < limit)
        {
            limit = distance;
            nearest = &name;
        }
    return nearest ? "; did you mean \"" + *nearest + "\"?" : "";
}

} // namespace engine
