#include "localservice/RecordStore.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <fstream>
#include <limits>
#include <stdexcept>
#include <utility>

#include "runtime/base/Files.h"

// A prepared SQL statement. The values are bound in the order in which they are given.
class RecordStore::Query {
public:
    template<class... Values>
    Query(sqlite3* database, const char* sql, const Values&... values) : database(database) {
        if (sqlite3_prepare_v2(database, sql, -1, &statement, nullptr) != SQLITE_OK) Fail();
        int index = 0;
        (Bind(++index, values), ...);
    }
    ~Query() { sqlite3_finalize(statement); }
    Query(const Query&) = delete;
    Query& operator=(const Query&) = delete;

    bool Next() {
        const int result = sqlite3_step(statement);
        if (result != SQLITE_ROW && result != SQLITE_DONE) Fail();
        return result == SQLITE_ROW;
    }
    int64_t Number(int column) const { return sqlite3_column_int64(statement, column); }
    std::string Text(int column) const {
        const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement, column));
        return text ? std::string(text, static_cast<size_t>(sqlite3_column_bytes(statement, column))) : std::string();
    }

private:
    void Bind(int index, const std::string& text) {
        sqlite3_bind_text(statement, index, text.data(), static_cast<int>(text.size()), SQLITE_TRANSIENT);
    }
    void Bind(int index, int64_t number) { sqlite3_bind_int64(statement, index, number); }
    [[noreturn]] void Fail() const { throw std::runtime_error(sqlite3_errmsg(database)); }

    sqlite3* database;
    sqlite3_stmt* statement = nullptr;
};

// Returns whether the disk supports file locks; some network disks do not. Other users of the file do not
// matter: read locks can be shared, and SQLite never locks the first byte. Call this before the database is
// open, because closing a file releases all locks that the process has on it.
static bool HasLocks(const std::string& file) {
    struct flock firstByte{};
    firstByte.l_type = F_RDLCK;
    firstByte.l_len = 1;
    const int descriptor = open(file.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, S_IRUSR | S_IWUSR);
    const int refusal = fcntl(descriptor, F_SETLK, &firstByte) == 0 ? 0 : errno;
    close(descriptor);
    return refusal != ENOLCK && refusal != EOPNOTSUPP && refusal != ENOSYS && refusal != EINVAL;
}

// Deletes a rollback journal that names another file, because SQLite would delete that file. A save from somebody else may contain
// one. The service never creates one, because its transactions change one database only.
static void DeleteForeignJournal(const std::string& database) try {
    constexpr std::string_view endAfterName = "\xD9\xD5\x05\xF9\x20\xA1\x63\xD7";
    const std::filesystem::path journal = database + "-journal";
    if (Files::Read(journal).value_or("").ends_with(endAfterName)) std::filesystem::remove(journal);
} catch (const std::exception&) {}  // SQLite cannot read it either

RecordStore::RecordStore(const std::filesystem::path& folder, WhenUnusable whenUnusable) : folder(folder) {
    std::error_code ignoredError;
    std::filesystem::create_directories(folder, ignoredError);
    const std::string file = folder / "service.db";
    DeleteForeignJournal(file);
    lacksFileLocks = !HasLocks(file);
    // Without locks, only the game's service may use the database. An operator's command could damage what the service is writing.
    if (lacksFileLocks && whenUnusable == WhenUnusable::Fail)
        throw std::runtime_error("the disk of " + folder.string() + " has no file locks, so only the game's own service can use it");
    if (whenUnusable == WhenUnusable::Fail) {
        Open(file);
    } else if (!TryToOpen(file) && !TryToOpen(file)) {
        Open(":memory:");
    }
}

bool RecordStore::TryToOpen(const std::string& file) {
    bool isDamaged = true;
    // Reads the whole file into the disk cache, because the check reads in random order, which is several times slower from the disk.
    std::ifstream(file, std::ios::binary).ignore(std::numeric_limits<std::streamsize>::max());
    try {
        Open(file);
        Query check(database, "PRAGMA quick_check(1)");
        if (check.Next() && check.Text(0) == "ok") return true;
    } catch (const std::exception& error) {
        std::fprintf(stderr, "localservice: %s: %s\n", file.c_str(), error.what());
        const int reason = sqlite3_errcode(database);
        isDamaged = reason == SQLITE_CORRUPT || reason == SQLITE_NOTADB;
    }
    sqlite3_close(std::exchange(database, nullptr));
    if (isDamaged) RenameDamaged(file);
    return false;
}

void RecordStore::RenameDamaged(const std::string& file) try {
    std::error_code ignored;
    const std::string aside = Files::RenameDamaged(file);
    for (const char* part : {"-wal", "-shm"}) std::filesystem::rename(file + part, aside + part, ignored);
} catch (const std::exception&) {}  // if the folder is not writable, the state is kept in memory

void RecordStore::Open(const std::string& file) {
    if (sqlite3_open_v2(file.c_str(), &database, SQLITE_OPEN_READWRITE | SQLITE_OPEN_CREATE, lacksFileLocks ? "unix-none" : nullptr) !=
        SQLITE_OK)
        throw std::runtime_error("cannot open " + file + ": " + sqlite3_errmsg(database));
    sqlite3_busy_timeout(database, 5000);
    if (lacksFileLocks) Query(database, "PRAGMA locking_mode = EXCLUSIVE").Next();
    Query(database, "PRAGMA journal_mode = WAL").Next();
    // The default of 1000 pages would occupy 4 MB of the disk permanently. The size limit also shrinks a larger log.
    Query(database, "PRAGMA wal_autocheckpoint = 100").Next();
    Query(database, "PRAGMA journal_size_limit = 500000").Next();
    Query(database, "PRAGMA synchronous = FULL").Next();
    Query(database, "CREATE TABLE IF NOT EXISTS record (number INTEGER PRIMARY KEY AUTOINCREMENT, kind TEXT, key TEXT, value TEXT)").Next();
    Query(database, "CREATE INDEX IF NOT EXISTS record_by_key ON record (kind, key)").Next();
}

RecordStore::~RecordStore() { sqlite3_close(database); }

std::optional<Json> RecordStore::Get(const std::string& kind, const std::string& key) {
    Query query(database, "SELECT value FROM record WHERE kind = ? AND key = ?", kind, key);
    if (!query.Next()) return std::nullopt;
    return Json::parse(query.Text(0));
}

void RecordStore::Put(const std::string& kind, const std::string& key, const Json& value) {
    Query(database, "UPDATE record SET value = ? WHERE kind = ? AND key = ?", value.dump(), kind, key).Next();
    if (sqlite3_changes(database) == 0) Append(kind, key, value);
}

void RecordStore::Remove(const std::string& kind, const std::string& key) {
    Query(database, "DELETE FROM record WHERE kind = ? AND key = ?", kind, key).Next();
}

void RecordStore::RemoveAll(const std::string& kind) { Query(database, "DELETE FROM record WHERE kind = ?", kind).Next(); }

void RecordStore::Append(const std::string& kind, const std::string& key, const Json& value) {
    Query(database, "INSERT INTO record (kind, key, value) VALUES (?, ?, ?)", kind, key, value.dump()).Next();
}

void RecordStore::Trim(const std::string& kind, int count) {
    Query present(database, "SELECT count(*) FROM record WHERE kind = ?", kind);
    present.Next();
    const int64_t surplus = std::min<int64_t>(200, present.Number(0) - count);
    // Called for each request. Deleting nothing would take SQLite as long as everything else in the request.
    if (surplus <= 0) return;
    Query(database, "DELETE FROM record WHERE number IN (SELECT number FROM record WHERE kind = ? ORDER BY number LIMIT ?)", kind, surplus)
        .Next();
}

std::vector<RecordStore::Record> RecordStore::All(const std::string& kind) {
    std::vector<Record> records;
    Query query(database, "SELECT number, key, value FROM record WHERE kind = ? ORDER BY number", kind);
    while (query.Next()) records.push_back({query.Number(0), query.Text(1), Json::parse(query.Text(2))});
    return records;
}

void RecordStore::Change(int64_t number, const Json& value) {
    Query(database, "UPDATE record SET value = ? WHERE number = ?", value.dump(), number).Next();
}

void RecordStore::Remove(int64_t number) { Query(database, "DELETE FROM record WHERE number = ?", number).Next(); }

void RecordStore::TransactionWithoutSync(const std::function<void()>& work) {
    const auto waitForDisk = [this](bool isOn) {
        sqlite3_exec(database, isOn ? "PRAGMA synchronous = FULL" : "PRAGMA synchronous = NORMAL", nullptr, nullptr, nullptr);
    };
    waitForDisk(false);
    try {
        Transaction(work);
    } catch (...) {
        waitForDisk(true);
        throw;
    }
    waitForDisk(true);
}

void RecordStore::Transaction(const std::function<void()>& work) {
    Query(database, "BEGIN IMMEDIATE").Next();
    try {
        work();
        Query(database, "COMMIT").Next();
    } catch (...) {
        sqlite3_exec(database, "ROLLBACK", nullptr, nullptr, nullptr);
        throw;
    }
}
