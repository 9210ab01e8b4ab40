/*
 * Keeps the settings in a table in memory, which is filled from a JSON file when it is
 * constructed. The getters and setters work on this table alone, and changes set a flag. Save
 * checks the flag, turns the table into text and leaves the writing to the worker.
 */
#include "runtime/base/Preferences.h"

#include "runtime/base/Files.h"
#include "runtime/base/Json.h"
#include "runtime/base/Log.h"
#include "runtime/base/Run.h"
#include "runtime/base/Worker.h"

namespace {
std::filesystem::path File() { return Files::DataFolder() / "preferences.json"; }

// Returns what happened, for the log: the folder may be read-only.
std::string TryToRenameDamaged(const std::filesystem::path& file) {
    // Called from a catch block in the Table constructor, so a failure here must become text and
    // not another exception.
    try {
        return "kept as " + Files::RenameDamaged(file).string();
    } catch (const std::exception& error) {
        return error.what();
    }
}

class Table {
public:
    // std::less<> lets find take a std::string_view without building a std::string.
    std::map<std::string, Json, std::less<>> values;
    bool changed = false;

    Table() {
        // The first file that can be read wins. A missing one is skipped, a damaged one is renamed
        // and logged, and if neither works the table starts empty.
        for (const auto& file : {File(), Files::OldGeneration(File())}) {
            try {
                const auto text = Files::Read(file);
                if (!text) continue;
                const Json parsed = Json::Parse(*text);
                // Thrown to the catch below, so that valid JSON of the wrong kind is treated like
                // broken text.
                if (!parsed.IsObject()) throw WrongValueError("not a JSON object");
                ReadJson(parsed, values);
                return;
            } catch (const std::exception& error) {
                LogError("[Preferences] " + std::string(error.what()) + "; " + TryToRenameDamaged(file));
            }
        }
    }
    const Json* Find(std::string_view key) const {
        const auto found = values.find(key);
        return found == values.end() ? nullptr : &found->second;
    }
    void Set(std::string_view key, Json value) {
        const Json* old = Find(key);
        // Compares the values as JSON text, so setting the same value again causes no write.
        if (old && old->ToText() == value.ToText()) return;
        values.insert_or_assign(std::string(key), std::move(value));
        changed = true;
    }
};
PerRun<Table> table;
}

std::int64_t Preferences::GetInt(std::string_view key, std::int64_t otherwise) {
    const Json* value = table->Find(key);
    // The fallback serves twice: for an absent key and for a value that cannot be converted.
    return value ? value->AsInt(otherwise) : otherwise;
}
double Preferences::GetDouble(std::string_view key, double otherwise) {
    const Json* value = table->Find(key);
    return value ? value->AsDouble(otherwise) : otherwise;
}
std::string Preferences::GetText(std::string_view key, std::string_view otherwise) {
    const Json* value = table->Find(key);
    return value ? value->AsText(otherwise) : std::string(otherwise);
}
void Preferences::SetInt(std::string_view key, std::int64_t value) { table->Set(key, Json(value)); }
void Preferences::SetDouble(std::string_view key, double value) { table->Set(key, Json(value)); }
void Preferences::SetText(std::string_view key, std::string_view value) { table->Set(key, Json(value)); }
bool Preferences::Has(std::string_view key) { return table->Find(key) != nullptr; }

void Preferences::Delete(std::string_view key) {
    const auto found = table->values.find(key);
    if (found == table->values.end()) return;
    table->values.erase(found);
    table->changed = true;
}

void Preferences::DeleteAll() {
    table->values.clear();
    table->changed = true;
}

void Preferences::Save() {
    // Reads and clears the flag in one step, so a call without new changes does nothing.
    if (!std::exchange(table->changed, false)) return;
    // The text is made here and moved into the task, so the worker needs no access to the table.
    Worker::Do([file = File(), text = ToJson(table->values)] { Files::Write(file, text, true); });
}
