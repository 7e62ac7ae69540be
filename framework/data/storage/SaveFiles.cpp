#include "framework/data/storage/SaveFiles.h"

#include <filesystem>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "framework/core/Engine.h"

namespace velk
{
namespace
{

constexpr const char* JournalName = "unfinished.save";

std::string JournalIn(const std::string& folder)
{
    return folder + "/" + JournalName;
}

// False on a disk without room: then each file is written for itself.
bool WriteJournal(const std::string& path, const std::vector<SaveFiles::File>& files)
{
    std::vector<JsonMember> members;
    for (const SaveFiles::File& file : files)
        members.push_back({std::filesystem::path(file.Path).filename().string(), Json(file.Content)});
    try
    {
        files::Write(path, Json::Object(std::move(members)).Write());
        return true;
    }
    catch (const std::exception&)
    {
        return false;
    }
}

} // namespace

void SaveFiles::Write(std::vector<File>& files)
{
    const std::string journal =
        files.empty() ? "" : JournalIn(std::filesystem::path(files[0].Path).parent_path().string());
    const bool areTogether = files.size() > 1 && WriteJournal(journal, files);
    for (File& file : files)
    {
        try
        {
            files::Write(file.Path, file.Content);
        }
        catch (const std::exception& error)
        {
            file.Error = error.what();
        }
    }
    if (areTogether)
    {
        try
        {
            files::Delete(journal); // else the next start would bring these old states back
        }
        catch (const std::exception& error)
        {
            for (File& file : files)
                file.Error = error.what();
        }
    }
}

void SaveFiles::FinishInterrupted(const std::string& folder)
{
    const std::string journal = JournalIn(folder);
    try
    {
        const std::optional<std::string> text = files::Read(journal);
        if (!text)
            return;
        const Json written = Json::Parse(*text);
        for (const JsonMember& file : written.Members())
            files::Write(files::Inside(folder, file.Name), file.Value.AsText());
        files::Delete(journal);
    }
    catch (const std::exception& error)
    {
        log::Error("[SaveFiles] FinishInterrupted() - {}; the files stay as they are", error.what());
    }
}

} // namespace velk
