// Everything this process remembers, in one SQLite file of the state folder, so that the operator's
// command line can read and change it while the service runs. Records are JSON, sorted by kind.
#pragma once

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "localservice/Json.h"

struct sqlite3;
struct sqlite3_stmt;

class Store {
public:
    struct Record {
        int64_t number;
        std::string key;
        Json value;
    };

    // The game needs answers more than memories: for it, a damaged file is set aside, and where nothing can be written
    // the state lasts as long as the process.
    enum class WhenUnusable { Fail, BeginAnew };
    Store(const std::filesystem::path& folder, WhenUnusable whenUnusable);
    ~Store();
    Store(const Store&) = delete;
    Store& operator=(const Store&) = delete;

    const std::filesystem::path& Folder() const { return folder; }

    std::optional<Json> Get(const std::string& kind, const std::string& key);
    void Put(const std::string& kind, const std::string& key, const Json& value);
    void Remove(const std::string& kind, const std::string& key);
    void RemoveAll(const std::string& kind);

    // Adds one more record behind all others of its kind; its key may occur again.
    void Append(const std::string& kind, const std::string& key, const Json& value);
    // Keeps the newest records of a kind. At most two hundred others go at a time, for somebody waits.
    void Trim(const std::string& kind, int count);
    std::vector<Record> All(const std::string& kind);
    void Change(int64_t number, const Json& value);
    void Remove(int64_t number);

    // When the work throws, or the process dies, nothing of it has happened. Not to be called inside another one: that throws.
    void AllOrNothing(const std::function<void()>& work);
    // The same, for what may be forgotten when the power goes: nobody waits for the disk. All else that is answered is on it.
    void InPassing(const std::function<void()>& work);

private:
    class Query;
    void Open(const std::string& file);
    bool TryToOpen(const std::string& file);
    void SetAside(const std::string& file);

    std::filesystem::path folder;
    bool isAlone = false;  // on a disk without locks
    sqlite3* database = nullptr;
};
