#include <algorithm>
#include <ranges>
#include <set>
#include <stdexcept>

#include "localservice/services/accounts/Accounts.h"

namespace {
enum WriteKind { setWhole, mergeInto, updateExisting, removeWhole };

Words PartsOf(const std::string& path) {
    Words parts;
    for (const auto part : std::views::split(path, '/')) parts.emplace_back(part.begin(), part.end());
    return parts;
}

// Returns the user in "Main/<user>" or "Backup/<month>/<user>/…".
std::string OwnerOf(const std::string& path) {
    const Words parts = PartsOf(path);
    return WordAt(parts, WordAt(parts, 0) == "Backup" ? 2 : 1);
}

struct AccessDenied {};

std::string OwnPath(const Json& parts, const std::string& user) {
    std::string path;
    for (const std::string part : parts) {
        if (part.empty() || part == "." || part == ".." || part.find('/') != std::string::npos)
            throw std::invalid_argument("Invalid document path.");
        path += (path.empty() ? "" : "/") + part;
    }
    if (OwnerOf(path) != user) throw AccessDenied();
    return path;
}

int64_t VersionOf(RecordStore& store, const std::string& path) {
    const auto document = store.Get("document", path);
    return document ? document->at("version").get<int64_t>() : 0;
}

void WriteDocument(RecordStore& store, const std::string& path, const Json& fields, int kind) {
    if (kind == removeWhole) return store.Remove("document", path);
    if (!fields.is_object()) throw std::invalid_argument("A document must be a JSON object.");
    const auto old = kind == setWhole ? std::nullopt : store.Get("document", path);
    if (kind == updateExisting && !old) throw std::invalid_argument("There is no document to update.");
    Json whole = old ? old->at("fields") : Json::object();
    whole.update(fields);
    const int64_t version = store.Get("setting", "document version").value_or(0).get<int64_t>() + 1;
    store.Put("setting", "document version", version);
    store.Put("document", path, {{"path", path}, {"version", version}, {"fields", whole}});
}

Reply GetDocument(RecordStore& store, const std::string& user, const Json& call) {
    const auto stored = store.Get("document", OwnPath(call.at("path"), user));
    Json answer = stored.value_or(Json{{"version", 0}});
    answer["exists"] = stored.has_value();
    return Reply::Of(answer);
}

// Returns whether a later write of this sender has already arrived, which this one must not overwrite. Otherwise, stores
// this write's number as the latest.
bool IsStaleWrite(RecordStore& store, const std::string& user, const Json& call) {
    const std::string sender = user + " " + call.at("sender").get<std::string>();
    if (store.Get("last write", sender).value_or(0) > call.at("number")) return true;
    store.Put("last write", sender, call.at("number"));
    store.Trim("last write", 200);
    return false;
}

void SimulateConflict(RecordStore& store, const std::string& path) {
    const auto fields = store.Get("meddling", path);
    if (!fields) return;
    store.Remove("meddling", path);
    WriteDocument(store, path, *fields, mergeInto);
}

Reply CommitWrites(RecordStore& store, const std::string& user, const Json& call) {
    if (IsStaleWrite(store, user, call)) return Refusal(410, "A later write has arrived already.");
    if (call.contains("version")) {
        const std::string read = OwnPath(call.at("path"), user);
        SimulateConflict(store, read);
        if (call["version"] != VersionOf(store, read)) return Refusal(409, "The document has changed.");
    }
    for (const Json& write : call.at("writes")) WriteDocument(store, OwnPath(write.at("path"), user), write.at("fields"), write.at("kind"));
    return Reply::Of({{"written", true}});
}

Reply EraseUser(RecordStore& store, const std::string& user, const Json& call) {
    if (IsStaleWrite(store, user, call)) return Refusal(410, "A later write has arrived already.");
    for (const auto& document : store.All("document"))
        if (OwnerOf(document.key) == user) store.Remove(document.number);
    return Reply::Of({{"written", true}});
}

Routes::Answer AsCloudUser(Reply (*answer)(RecordStore&, const std::string& user, const Json& call)) {
    return [answer](RecordStore& store, const Request& request) {
        const std::string user = UserOf(store, request);
        if (user.empty()) return Refusal(401, "Nobody is signed in.");
        Reply reply;
        try {
            store.Transaction([&] { reply = answer(store, user, request.Body()); });
        } catch (const AccessDenied&) {
            reply = Refusal(403, "The document belongs to another user.");
        }
        return reply;
    };
}

std::string ListDocuments(RecordStore& store, const Words& words) {
    auto documents = store.All("document");
    std::erase_if(documents, [&](const auto& document) { return !document.key.starts_with(WordAt(words, 0)); });
    return Lines(documents, "");
}

void ExpectUser(RecordStore& store, const std::string& id) {
    if (!store.Get("user", id)) throw std::invalid_argument("there is no " + id + "; see \"users\"");
}

// Returns a user's backups, such as "2026-01/main_game/data_3", with the days on which they were made.
std::map<std::string, Json> BackupsOf(RecordStore& store, const std::string& user) {
    std::map<std::string, Json> backups;
    for (const auto& document : store.All("document")) {
        const Words parts = PartsOf(document.key);  // "Backup/<month>/<user>/<category>/Holder/<name>"
        if (parts.size() != 6 || parts[0] != "Backup" || parts[2] != user) continue;
        backups[parts[1] + "/" + parts[3] + "/" + parts[5]] = document.value["fields"].value("date", Json());
    }
    return backups;
}

std::string ListBackups(RecordStore& store, const Words& words) {
    ExpectUser(store, words[0]);
    std::string text;
    for (const auto& [backup, date] : BackupsOf(store, words[0])) text += Json{{"backup", backup}, {"date", date}}.dump() + "\n";
    return text;
}

// The game restores all of these backups or none. As long as it cannot restore them, it makes no new backups.
std::string RequestRestore(RecordStore& store, const Words& words) {
    ExpectUser(store, words[0]);
    const std::map<std::string, Json> present = BackupsOf(store, words[0]);
    const Words backups(words.begin() + 1, words.end());
    std::set<std::string> categories;
    for (const std::string& backup : backups) {
        if (!present.contains(backup)) throw std::invalid_argument("there is no backup " + backup + "; see \"backups " + words[0] + '"');
        if (!categories.insert(PartsOf(backup)[1]).second)
            throw std::invalid_argument("choose one backup of each kind, not two of " + PartsOf(backup)[1]);
    }
    WriteDocument(store, "BackupRestore/" + words[0], {{"restore", 1}, {"file_name", backups}}, setWhole);
    return "";
}
}  // namespace

void AddDocuments(Routes& routes) {
    routes.Post("/get", AsCloudUser(GetDocument));
    routes.Post("/commit", AsCloudUser(CommitWrites));
    routes.Post("/erase", AsCloudUser(EraseUser));
}

std::vector<Command> DocumentCommands() {
    return {
        {"documents", "[PATH]", 0, 1, "lists the cloud's documents whose path begins with PATH", ListDocuments},
        {"backups", "USER", 1, 1, "lists a user's daily backups", ListBackups},
        {"restore", "USER BACKUP...", 2, 20, "restores these backups of a user, such as 2026-01/main_game/data_3, at the next start",
         RequestRestore},
        {"put-document", "PATH FIELDS", 2, 2, "replaces a whole document; null deletes it",
         [](RecordStore& store, const Words& words) {
             const Json fields = Json::parse(words[1]);
             WriteDocument(store, words[0], fields, fields.is_null() ? removeWhole : setWhole);
             return std::string();
         }},
        {"meddle", "PATH FIELDS", 2, 2, "changes fields of a document in the middle of the next transaction on it",
         [](RecordStore& store, const Words& words) {
             const Json fields = Json::parse(words[1]);
             if (!fields.is_object()) throw std::invalid_argument("expected a JSON object such as {\"data\": ...}");
             store.Put("meddling", words[0], fields);
             return std::string();
         }},
    };
}
