#include "framework/data/storage/SaveFiles.h"

#include <map>
#include <memory>
#include <mutex>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "framework/core/Engine.h"

namespace velk
{
namespace
{

constexpr const char* JournalName = "/unfinished.save";

using FileContent = std::shared_ptr<const std::optional<std::string>>;

struct WaitingFile
{
    FileContent Content;
    std::string Error; // of the last try
};

struct FilesOnTheirWay
{
    std::mutex Mutex;
    std::map<std::string, WaitingFile> Waiting; // by path
    std::string Folder;
    bool HasJournal = false; // on the disk; for the storage thread alone
};

FilesOnTheirWay& OnTheirWay()
{
    static FilesOnTheirWay files;
    return files;
}

using FileBatch = std::map<std::string, FileContent>;
using FileErrors = std::map<std::string, std::string>;

void WriteJournal(const std::string& folder, const FileBatch& batch)
{
    std::vector<JsonMember> members;
    for (const auto& [path, content] : batch)
        members.push_back({path.substr(folder.size() + 1), *content ? Json(**content) : Json()});
    files::Write(folder + JournalName, Json::Object(std::move(members)).Write());
}

FileErrors ErrorsOfAll(const FileBatch& batch, const std::exception& error)
{
    FileErrors errors;
    for (const auto& [path, content] : batch)
        errors[path] = error.what();
    return errors;
}

FileErrors WriteEach(const FileBatch& batch)
{
    FileErrors errors;
    for (const auto& [path, content] : batch)
    {
        try
        {
            if (*content)
                files::Write(path, **content);
            else
                files::Delete(path);
        }
        catch (const std::exception& error)
        {
            errors[path] = error.what();
        }
    }
    return errors;
}

FileErrors WriteTogether(FilesOnTheirWay& state, const FileBatch& batch, bool isJournalWritten)
{
    try
    {
        if (!isJournalWritten)
            WriteJournal(state.Folder, batch);
        state.HasJournal = true;
        FileErrors errors = WriteEach(batch);
        if (errors.empty())
        {
            files::Delete(state.Folder + JournalName); // else the next start would bring these states back
            state.HasJournal = false;
        }
        return errors;
    }
    catch (const std::exception& error)
    {
        return ErrorsOfAll(batch, error);
    }
}

void WriteWhatWaits(bool isJournalWritten)
{
    FilesOnTheirWay& state = OnTheirWay();
    FileBatch batch;
    {
        std::lock_guard lock(state.Mutex);
        for (const auto& [path, file] : state.Waiting)
            batch[path] = file.Content;
    }
    if (batch.empty())
        return; // an earlier call took it along
    const bool isAlone = batch.size() == 1 && !state.HasJournal;
    const FileErrors errors = isAlone ? WriteEach(batch) : WriteTogether(state, batch, isJournalWritten);

    std::lock_guard lock(state.Mutex);
    for (const auto& [path, content] : batch)
    {
        WaitingFile& file = state.Waiting[path];
        if (file.Content != content)
            continue; // there is a newer one by now
        if (errors.empty())
            state.Waiting.erase(path);
        else if (auto error = errors.find(path); error != errors.end())
            file.Error = error->second;
        else
            file.Error.clear(); // it is there, but the others still need the whole
    }
}

} // namespace

void SaveFiles::Open(const std::string& folder)
{
    FilesOnTheirWay& state = OnTheirWay();
    {
        std::lock_guard lock(state.Mutex);
        state.Waiting.clear();
        state.Folder = folder;
        state.HasJournal = false;
    }
    try
    {
        const std::optional<std::string> text = files::Read(folder + JournalName);
        if (!text)
            return;
        state.HasJournal = true; // even a damaged one goes with the next save
        std::vector<File> unfinished;
        const Json written = Json::Parse(*text);
        for (const JsonMember& file : written.Members())
            unfinished.push_back({files::Inside(folder, file.Name),
                                  file.Value.IsNull() ? std::nullopt : std::optional(file.Value.AsText())});
        Put(std::move(unfinished));
        WriteWhatWaits(true);
    }
    catch (const std::exception& error)
    {
        log::Error("[SaveFiles] Open() - {}; the files stay as they are", error.what());
    }
    for (const auto& [path, file] : state.Waiting)
        if (!file.Error.empty())
            log::Error("[SaveFiles] Open() - {}; it will be tried again with the next save", file.Error);
}

std::optional<std::string> SaveFiles::Read(const std::string& path)
{
    {
        FilesOnTheirWay& state = OnTheirWay();
        std::lock_guard lock(state.Mutex);
        if (auto found = state.Waiting.find(path); found != state.Waiting.end())
            return *found->second.Content;
    }
    return files::Read(path);
}

bool SaveFiles::Exists(const std::string& path)
{
    {
        FilesOnTheirWay& state = OnTheirWay();
        std::lock_guard lock(state.Mutex);
        if (auto found = state.Waiting.find(path); found != state.Waiting.end())
            return found->second.Content->has_value();
    }
    return files::Exists(path);
}

void SaveFiles::Put(std::vector<File> files)
{
    FilesOnTheirWay& state = OnTheirWay();
    std::lock_guard lock(state.Mutex);
    for (File& file : files)
        state.Waiting[file.Path] = {
            std::make_shared<const std::optional<std::string>>(std::move(file.Content)), ""};
}

void SaveFiles::Flush()
{
    WriteWhatWaits(false);
}

std::string SaveFiles::ErrorOf(const std::string& path)
{
    FilesOnTheirWay& state = OnTheirWay();
    std::lock_guard lock(state.Mutex);
    auto found = state.Waiting.find(path);
    return found == state.Waiting.end() ? "" : found->second.Error;
}

} // namespace velk
