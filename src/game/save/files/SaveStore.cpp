#include "game/save/files/SaveStore.h"

#include "game/core/Contains.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"
#include "runtime/base/Worker.h"

namespace {
using std::filesystem::path;

// New files have this extension until all files of the write are complete.
path NextVersion(const path& file) { return file.string() + ".next"; }

// The lists of a write whose renames may be unfinished, and of the last finished write.
path PendingList(const path& folder, const std::string& name) { return folder / (name + ".pending"); }
path LastList(const path& folder, const std::string& name) { return folder / (name + ".last"); }

// Prefixes in a list: the file is removed, or replaced by its previous version.
constexpr char removedPrefix = '-';
constexpr char restoredPrefix = '<';

// Ignores everything but plain file names, because a save from somebody else must not rename files outside of its folder.
std::vector<std::string> ReadList(const path& list) {
    std::vector<std::string> lines = Split(Files::Read(list).value_or(""), '\n');
    std::erase_if(lines, [](const std::string& line) { return line.empty() || line.find('/') != line.npos; });
    return lines;
}

// Can be repeated after an interruption at any point.
void FinishPending(const path& folder, const std::string& name) {
    const path pending = PendingList(folder, name);
    if (!exists(pending)) return;
    for (const std::string& line : ReadList(pending)) {
        if (line.front() == removedPrefix) {
            const path file = folder / line.substr(1);
            if (exists(file)) rename(file, Files::OldGeneration(file));
        } else if (line.front() == restoredPrefix) {
            const path file = folder / line.substr(1);
            if (exists(Files::OldGeneration(file))) Files::Replace(Files::OldGeneration(file), file);
        } else if (const path file = folder / line; exists(NextVersion(file))) {
            if (!exists(file)) remove(Files::OldGeneration(file));  // left by a removed file of the same name
            Files::Replace(NextVersion(file), file, true);
        }
    }
    Files::Replace(pending, LastList(folder, name));
}

void ReplaceAll(const path& folder, const std::string& name, const std::vector<SaveStore::Change>& changes) {
    FinishPending(folder, name);
    std::string list;
    for (const SaveStore::Change& change : changes) {
        if (change.json) Files::Write(NextVersion(folder / change.file), SaveCodec::Encode(*change.json, change.form));
        else list += removedPrefix;
        list += change.file + '\n';
    }
    Files::Write(PendingList(folder, name), list);
    FinishPending(folder, name);
}

void RestorePrevious(const path& file) {
    if (exists(Files::OldGeneration(file))) Files::Replace(Files::OldGeneration(file), file);
}

// Restores the previous version of a damaged file, which has been set aside or is missing. If the file was part of the last write, that
// write's other files are restored, too. This is itself a write, but it cannot be rolled back.
void RollBackLastWrite(const path& folder, const std::string& name, const std::string& damaged) {
    const std::vector<std::string> files = ReadList(LastList(folder, name));
    if (!Contains(files, damaged)) return RestorePrevious(folder / damaged);
    std::string list;
    for (const std::string& line : files) {
        const std::string file = line.front() == removedPrefix ? line.substr(1) : line;
        list += exists(Files::OldGeneration(folder / file)) ? restoredPrefix : removedPrefix;
        list += file + '\n';
    }
    Files::Write(PendingList(folder, name), list);
    FinishPending(folder, name);
}
}

void SaveStore::Write(std::vector<Change> changes, std::function<void(bool)> then) {
    auto job = [folder = Files::DataFolder(), name = name, changes = std::move(changes)] { ReplaceAll(folder, name, changes); };
    if (then) Worker::Do(std::move(job), std::move(then));
    else Worker::Do(std::move(job));
}

void SaveStore::ReadWith(std::string_view file, SaveForm form, bool isExpected, const OnDamaged& onDamaged, const Take& take) {
    Worker::Finish();
    const path& folder = Files::DataFolder();
    FinishPending(folder, name);
    const path whole = folder / file;
    const auto restore = [&] {
        if (rollsBack) RollBackLastWrite(folder, name, std::string(file));
        else RestorePrevious(whole);
        if (onDamaged) onDamaged(std::string(file), exists(whole));
    };
    if (!exists(whole) && (isExpected || Contains(ReadList(LastList(folder, name)), file))) {
        LogError("[SaveStore] " + whole.string() + " was written, but is missing now");
        restore();
    }
    while (const auto bytes = Files::Read(whole)) {
        try {
            const std::string text = SaveCodec::Decode(*bytes, form);
            const Json parsed = Json::Parse(text);
            if (!parsed.IsObject()) throw WrongValueError("not a JSON object");
            take(text, parsed);
            return;
        } catch (const std::exception& error) {
            LogError("[SaveStore] cannot read " + whole.string() + ", set aside: " + error.what());
        }
        Files::RenameDamaged(whole);
        restore();
    }
}

std::optional<std::string> SaveStore::ReadText(std::string_view file, SaveForm form, const OnDamaged& onDamaged) {
    std::optional<std::string> read;
    ReadWith(file, form, false, onDamaged, [&](const std::string& text, const Json&) { read = text; });
    return read;
}

std::optional<std::string> SaveStore::ReadText(std::string_view file) {
    Worker::Finish();
    const path& folder = Files::DataFolder();
    FinishPending(folder, name);
    try {
        if (const auto bytes = Files::Read(folder / file)) return SaveCodec::Decode(*bytes);
    } catch (const std::exception& error) {
        LogError("[SaveStore] cannot read " + std::string(file) + ": " + error.what());
    }
    return {};
}

std::string SaveStore::FindBeginningWith(std::string_view prefix) {
    Worker::Finish();
    const path& folder = Files::DataFolder();
    FinishPending(folder, name);
    std::vector<std::string> files = ReadList(LastList(folder, name));
    if (exists(folder))
        for (const auto& entry : std::filesystem::directory_iterator(folder)) files.push_back(entry.path().filename().string());
    const auto isMatch = [&](const std::string& file) { return file.starts_with(prefix) && file.ends_with(".dat"); };
    const auto found = std::ranges::find_if(files, isMatch);
    return found == files.end() ? "" : *found;
}
