// The state of the services: JSON records by kind and key, in one SQLite file. The operator's commands can read
// and change it while the service runs.
#pragma once

#include <filesystem>
#include <functional>
#include <optional>
#include <string>
#include <vector>

#include "localservice/Json.h"

struct sqlite3;
struct sqlite3_stmt;

class RecordStore {
public:
    struct Record {
        int64_t number;
        std::string key;
        Json value;
    };

    // Recreate is for the game's service, which must always start: a damaged file is renamed, and if nothing
    // can be written, the state is kept in memory.
    enum class WhenUnusable { Fail, Recreate };
    RecordStore(const std::filesystem::path& folder, WhenUnusable whenUnusable);
    ~RecordStore();
    RecordStore(const RecordStore&) = delete;
    RecordStore& operator=(const RecordStore&) = delete;

    const std::filesystem::path& Folder() const { return folder; }

    std::optional<Json> Get(const std::string& kind, const std::string& key);
    void Put(const std::string& kind, const std::string& key, const Json& value);
    void Remove(const std::string& kind, const std::string& key);
    void RemoveAll(const std::string& kind);

    // Adds a record after all others of its kind. Several records can have the same key.
    void Append(const std::string& kind, const std::string& key, const Json& value);
    // Keeps the `count` newest records of a kind. Removes at most 200 others at a time, so that no request is delayed.
    void Trim(const std::string& kind, int count);
    std::vector<Record> All(const std::string& kind);
    void Change(int64_t number, const Json& value);
    void Remove(int64_t number);

    // Runs the work in one transaction. Throws if it is called inside another transaction.
    void Transaction(const std::function<void()>& work);
    // Like Transaction, but does not wait for the disk. For records that may be lost in a power failure; all others
    // are on the disk before a request is answered.
    void TransactionWithoutSync(const std::function<void()>& work);

private:
    class Query;
    void Open(const std::string& file);
    bool TryToOpen(const std::string& file);
    void RenameDamaged(const std::string& file);

    std::filesystem::path folder;
    bool lacksFileLocks = false;  // no file locks: only this process may use the database
    sqlite3* database = nullptr;
};
