#include "framework/data/storage/SaveFiles.h"

#include <algorithm>
#include <filesystem>
#include <map>
#include <memory>
#include <mutex>
#include <sstream>

#include "engine/base/Crypto.h"
#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "framework/core/Engine.h"

namespace velk
{
namespace
{

constexpr const char* JournalName = "/unfinished.save";
constexpr const char* JournalBackupName = "/unfinished.bkp";
constexpr size_t MaxJournalSize = 16 * 1024; // bytes; beyond that, each save would rewrite too much

using FileContent = std::shared_ptr<const std::optional<std::string>>;

struct PendingFile
{
    FileContent Content;
    std::string Error;        // of the last try
    bool IsInJournal = false; // with this content
};

struct PendingFiles
{
    std::mutex Mutex;
    std::map<std::string, PendingFile> Waiting; // by path
    std::string Folder;
    bool HasJournal = false; // on the disk; only for the storage thread
};

PendingFiles& Pending()
{
    static PendingFiles files;
    return files;
}

using FileBatch = std::map<std::string, FileContent>;
using FileErrors = std::map<std::string, std::string>;

// Written before each line, so that a damaged line can't replace an intact file.
std::string ChecksumOf(std::string_view line)
{
    constexpr size_t Bytes = 12;
    return crypto::ToBase64(crypto::DeriveKey(line, JournalName, 1, Bytes));
}

// Writes one line per file, so that damage to one doesn't affect the others. Returns the length.
size_t WriteJournal(const std::string& folder, const FileBatch& batch)
{
    std::string lines;
    for (const auto& [path, content] : batch)
    {
        const std::string line =
            Json::Object({{path.substr(folder.size() + 1), *content ? Json(**content) : Json()}}).Write();
        lines += ChecksumOf(line) + line + "\n";
    }
    files::Write(folder + JournalName, lines);
    return lines.size();
}

// Keeps a copy, as of any other file that can't be read to its end. Only the first copy is kept.
void BackUpJournal(const std::string& folder, bool canBeOpened)
{
    const std::string journal = folder + JournalName, backup = folder + JournalBackupName;
    try
    {
        if (files::Exists(backup))
            return;
        if (canBeOpened)
            files::Copy(journal, backup);
        else
            std::filesystem::rename(journal, backup);
    }
    catch (const std::exception& error)
    {
        log::Error("[SaveFiles] BackUpJournal() - {}; the next save will delete the journal", error.what());
    }
}

std::vector<SaveFiles::File> ReadJournal(const std::string& folder, const std::string& text)
{
    std::vector<SaveFiles::File> restored;
    bool isIntact = true;
    std::istringstream lines(text);
    for (std::string line; std::getline(lines, line);)
    {
        try
        {
            const size_t start = std::min(line.find('{'), line.size()); // 0: older versions wrote no checksum
            const std::string_view content = std::string_view(line).substr(start);
            if (start > 0 && line.substr(0, start) != ChecksumOf(content))
                throw Error("a line of " + folder + JournalName + " is damaged");
            const Json written = Json::Parse(content);
            for (const JsonMember& file : written.Members())
                restored.push_back({files::Inside(folder, file.Name),
                                    file.Value.IsNull() ? std::nullopt : std::optional(file.Value.AsText())});
        }
        catch (const std::exception& error)
        {
            log::Error("[SaveFiles] Open() - {}; one file stays as it is", error.what());
            isIntact = false;
        }
    }
    if (!isIntact)
        BackUpJournal(folder, true);
    return restored;
}

FileErrors SameErrorForAll(const FileBatch& batch, const std::exception& error)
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

enum class Goal
{
    Safe,    // together or not at all
    OwnFiles // each in its own file
};

struct WriteResult
{
    FileErrors Errors;
    bool IsInOwnFiles = true;
};

WriteResult WriteTogether(PendingFiles& state, const FileBatch& batch, bool isJournalWritten, Goal goal)
{
    try
    {
        const size_t size = isJournalWritten ? 0 : WriteJournal(state.Folder, batch);
        state.HasJournal = true;
        if (goal == Goal::Safe && size < MaxJournalSize)
            return {{}, false};
        FileErrors errors = WriteEach(batch);
        if (errors.empty())
        {
            files::Delete(state.Folder + JournalName); // otherwise the next start would restore these states
            state.HasJournal = false;
        }
        return {std::move(errors)};
    }
    catch (const std::exception& error)
    {
        return {SameErrorForAll(batch, error)};
    }
}

void WritePending(Goal goal, bool isJournalWritten = false)
{
    PendingFiles& state = Pending();
    FileBatch batch;
    bool isSafe = true;
    {
        std::lock_guard lock(state.Mutex);
        for (const auto& [path, file] : state.Waiting)
        {
            batch[path] = file.Content;
            isSafe = isSafe && file.IsInJournal;
        }
    }
    if (batch.empty() || (isSafe && goal == Goal::Safe))
        return; // an earlier call has written it already
    const bool isAlone = batch.size() == 1 && !state.HasJournal;
    const WriteResult written = isAlone ? WriteResult{WriteEach(batch)}
                                        : WriteTogether(state, batch, isJournalWritten || isSafe, goal);

    std::lock_guard lock(state.Mutex);
    for (const auto& [path, content] : batch)
    {
        PendingFile& file = state.Waiting[path];
        if (file.Content != content)
            continue; // there is newer content by now
        if (written.IsInOwnFiles && written.Errors.empty())
        {
            state.Waiting.erase(path);
            continue;
        }
        const auto error = written.Errors.find(path);
        file.Error = error == written.Errors.end() ? "" : error->second; // empty: it waits for the others
        file.IsInJournal = !written.IsInOwnFiles;
    }
}

} // namespace

void SaveFiles::Open(const std::string& folder)
{
    PendingFiles& state = Pending();
    {
        std::lock_guard lock(state.Mutex);
        state.Waiting.clear();
        state.Folder = folder;
        state.HasJournal = false;
    }
    std::optional<std::string> text;
    try
    {
        text = files::Read(folder + JournalName);
    }
    catch (const FileError& error)
    {
        log::Error("[SaveFiles] Open() - {}; the files stay as they are", error.what());
        BackUpJournal(folder, false);
        state.HasJournal = true; // it may still be there, and must not be read again
    }
    if (!text)
        return;
    state.HasJournal = true; // even a damaged one is removed with the next save
    Put(ReadJournal(folder, *text));
    WritePending(Goal::OwnFiles, true);
    for (const auto& [path, file] : state.Waiting)
        if (!file.Error.empty())
            log::Error("[SaveFiles] Open() - {}; trying again with the next save", file.Error);
}

std::optional<std::string> SaveFiles::Read(const std::string& path)
{
    {
        PendingFiles& state = Pending();
        std::lock_guard lock(state.Mutex);
        if (auto found = state.Waiting.find(path); found != state.Waiting.end())
            return *found->second.Content;
    }
    return files::Read(path);
}

bool SaveFiles::Exists(const std::string& path)
{
    {
        PendingFiles& state = Pending();
        std::lock_guard lock(state.Mutex);
        if (auto found = state.Waiting.find(path); found != state.Waiting.end())
            return found->second.Content->has_value();
    }
    return files::Exists(path);
}

void SaveFiles::Put(std::vector<File> files)
{
    PendingFiles& state = Pending();
    std::lock_guard lock(state.Mutex);
    for (File& file : files)
        state.Waiting[file.Path] = {
            std::make_shared<const std::optional<std::string>>(std::move(file.Content)), ""};
}

void SaveFiles::Flush()
{
    WritePending(Goal::Safe);
}

void SaveFiles::FlushToFiles()
{
    WritePending(Goal::OwnFiles);
}

std::string SaveFiles::ErrorOf(const std::string& path)
{
    PendingFiles& state = Pending();
    std::lock_guard lock(state.Mutex);
    auto found = state.Waiting.find(path);
    return found == state.Waiting.end() ? "" : found->second.Error;
}

} // namespace velk
