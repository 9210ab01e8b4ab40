#include "game/save/files/SaveStore.h"

#include "game/core/Contains.h"
#include "runtime/base/Files.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"
#include "runtime/base/Worker.h"

namespace {
using std::filesystem::path;

// Files of a write wait under this ending until all of them are there.
path Waiting(const path& file) { return file.string() + ".next"; }

// The list of a write that counts but may not be in place, and of the last one that is.
path PendingList(const path& folder, const std::string& name) { return folder / (name + ".pending"); }
path LastList(const path& folder, const std::string& name) { return folder / (name + ".last"); }

// Marks in a list: a file that leaves, and one whose old generation takes its place again.
constexpr char leaves = '-';
constexpr char returns = '<';

std::vector<std::string> ReadList(const path& list) {
    std::vector<std::string> lines = Split(Files::Read(list).value_or(""), '\n');
    std::erase(lines, "");
    return lines;
}

// May be repeated after being cut off at any point.
void FinishPending(const path& folder, const std::string& name) {
    const path pending = PendingList(folder, name);
    if (!exists(pending)) return;
    for (const std::string& line : ReadList(pending)) {
        if (line.front() == leaves) {
            const path file = folder / line.substr(1);
            if (exists(file)) rename(file, Files::OldGeneration(file));
        } else if (line.front() == returns) {
            const path file = folder / line.substr(1);
            if (exists(Files::OldGeneration(file))) Files::Replace(Files::OldGeneration(file), file);
        } else if (const path file = folder / line; exists(Waiting(file))) {
            if (!exists(file)) remove(Files::OldGeneration(file));  // of a namesake that has left
            Files::Replace(Waiting(file), file, true);
        }
    }
    Files::Replace(pending, LastList(folder, name));
}

void ReplaceAll(const path& folder, const std::string& name, const std::vector<SaveStore::Change>& changes) {
    FinishPending(folder, name);
    std::string list;
    for (const SaveStore::Change& change : changes) {
        if (change.json) Files::Write(Waiting(folder / change.file), SaveCodec::Encode(*change.json, change.form));
        else list += leaves;
        list += change.file + '\n';
    }
    Files::Write(PendingList(folder, name), list);
    FinishPending(folder, name);
}

// The file itself is gone. All others that were written with it go back one generation, too: a write like any other, after which
// no last one is left to take back.
void TakeBackLastWrite(const path& folder, const std::string& name, const std::string& damaged) {
    const std::vector<std::string> files = ReadList(LastList(folder, name));
    if (!Contains(files, damaged)) {
        if (const path file = folder / damaged; exists(Files::OldGeneration(file))) Files::Replace(Files::OldGeneration(file), file);
        return;
    }
    std::string list;
    for (const std::string& line : files) {
        const std::string file = line.front() == leaves ? line.substr(1) : line;
        list += exists(Files::OldGeneration(folder / file)) ? returns : leaves;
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
    if (!exists(whole) && (isExpected || Contains(ReadList(LastList(folder, name)), file))) {
        LogError("[SaveStore] " + whole.string() + " was written and is gone");
        TakeBackLastWrite(folder, name, std::string(file));
        if (onDamaged) onDamaged(std::string(file), exists(whole));
    }
    while (const auto bytes = Files::Read(whole)) {
        try {
            const std::string text = SaveCodec::Decode(*bytes, form);
            const Json parsed = Json::Parse(text);
            if (!parsed.IsObject()) throw WrongValueError("it holds no record");
            take(text, parsed);
            return;
        } catch (const std::exception& error) {
            LogError("[SaveStore] cannot read " + whole.string() + ", set aside: " + error.what());
        }
        Files::SetAside(whole);
        TakeBackLastWrite(folder, name, std::string(file));
        if (onDamaged) onDamaged(std::string(file), exists(whole));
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
    const auto isIt = [&](const std::string& file) { return file.starts_with(prefix) && file.ends_with(".dat"); };
    const auto found = std::ranges::find_if(files, isIt);
    return found == files.end() ? "" : *found;
}
