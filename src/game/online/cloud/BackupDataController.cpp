/*
 * Stores a category's text as a dated, compressed slot in the cloud and reads slots back by path.
 * BackupDataAsync decides whether a backup is due, captures the text and hands it to
 * WriteNextSlot, whose transaction fills a slot and moves the ring's index together. The state in
 * `backups` lasts for one run and holds uploads in progress and retry delays; the day of the last
 * backup is kept in the preferences. Loading goes through LoadBackupDataAsync, which the callback
 * versions wrap. Compression and decompression share Drain.
 */
#include "game/online/cloud/BackupDataController.h"

#include <zlib.h>

#include "game/online/FirebaseServiceController.h"
#include "game/online/cloud/CloudSession.h"
#include "game/online/cloud/FirebaseBackupController.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Awaited.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"
#include "services/Analytics.h"

namespace {
// Adding 16 to the window bits makes zlib use the gzip format, so writing and reading must both
// use this value.
constexpr int gzipWindow = MAX_WBITS + 16;
// Limits the output in bytes: the packed size when compressing, the text when decompressing, where
// a small input could otherwise expand without bound.
constexpr std::size_t largestBackup = 32u << 20;
constexpr double firstRetryDelay = 10, longestRetryDelay = 900;

struct Backups {
    int maxRecords = 7;
    std::function<UtcTime()> getTime = TimeManager::TimeNow;
    std::set<std::string> uploadsInFlight;
    // The last delay, and the reading of Clock::RealSeconds before which no new attempt starts.
    // The zeros of a new entry permit an attempt at once.
    struct RetryDelay {
        double seconds = 0, until = 0;
    };
    std::map<std::string, RetryDelay> retryDelays;  // delays after failures, by backup
};
PerRun<Backups> backups;

// The day changes at midnight UTC, whatever the device's time zone. Month and day are padded, as
// in 2026-01-05, and WriteNextSlot relies on the dashes to cut off the month.
std::string DayOf(UtcTime time) {
    const std::chrono::year_month_day date(std::chrono::floor<std::chrono::days>(time));
    return Format("{0}-{1:D2}-{2:D2}",
                  {std::to_string(int(date.year())), std::to_string(unsigned(date.month())), std::to_string(unsigned(date.day()))});
}

Routine WriteNextSlot(std::string category, std::string day, std::string packed) {
    const CloudSession session = CloudSession::Current();
    // For 2026-01-05 this is 2026-01, so each month has a ring of its own.
    const std::string month = day.substr(0, day.rfind('-'));
    const DocumentPath ring = session.BackupPath(month, category);
    // At least 1, because the slot is computed modulo this size.
    const std::int64_t size = std::max(1, backups->maxRecords);
    // The database calls this later, when another user may have signed in, so the account is
    // checked here and not just before the transaction.
    const auto body = [=](const Document& state) -> std::vector<DocumentWrite> {
        if (!session.IsCurrent() || !FirebaseServiceController::Instance()->BackupController().CanCreateBackup())
            throw GameError("The account has changed during the backup.");
        if (state.fields["lastBackupDate"].AsText() == day) return {};  // another device has already written it
        // Brings a stored index into range even if it is negative or the ring has shrunk: with 7
        // slots, 9 becomes 2 and -1 becomes 6.
        const std::int64_t slot = (state.fields["nextIndex"].AsInt() % size + size) % size;
        // The slot and the ring's index belong to one transaction, so the index does not move on
        // without a written slot.
        return {{session.BackupPath(month, category, "data_" + std::to_string(slot)),
                 Json::Object{{"date", day}, {"data", Documents::Blob(packed)}}},
                {ring, Json::Object{{"lastBackupDate", day}, {"nextIndex", (slot + 1) % size}}, DocumentWrite::Kind::Merge}};
    };
    const Awaited<std::string> fault;
    CloudSession::Database().Transaction(ring, body, fault.Callback());
    co_await fault.Arrival();
    if (!fault->empty()) throw GameError(*fault);
}

Routine LoadWithCallbacks(DocumentPath docRef, std::function<void(const std::string&)> onCompleted, std::function<void()> onFailed) {
    std::string text;
    try {
        co_await BackupDataController::LoadBackupDataAsync(docRef, text);
    } catch (const std::exception& error) {
        LogError(std::string("Load backup failed: ") + error.what());
        if (onFailed) onFailed();
        co_return;
    }
    // Called outside the try block, so an exception from onCompleted is not treated as a failed
    // load and does not also trigger onFailed.
    if (onCompleted) onCompleted(text);
}

// The stream points into `bytes` without copying, so they must outlive it. The zeroed fields make
// zlib use its default allocator.
z_stream StreamFrom(std::string_view bytes) {
    z_stream stream{};
    stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data()));
    stream.avail_in = uInt(bytes.size());
    return stream;
}

// Runs zlib until the stream ends. Returns nothing if the data is damaged or the result grows too large.
std::optional<std::string> Drain(z_stream& stream, int (*step)(z_streamp, int), int flush) {
    std::string result;
    std::array<char, 1 << 15> piece;
    // Input that ends too early makes zlib report a status other than Z_OK, so the loop ends with
    // a failure and does not spin.
    for (int status = Z_OK; status != Z_STREAM_END;) {
        stream.next_out = reinterpret_cast<Bytef*>(piece.data());
        stream.avail_out = uInt(piece.size());
        status = step(&stream, flush);
        result.append(piece.data(), piece.size() - stream.avail_out);
        if ((status != Z_OK && status != Z_STREAM_END) || result.size() > largestBackup) return {};
    }
    return result;
}
}

int& BackupDataController::MaxBackUpRecord() { return backups->maxRecords; }
std::function<UtcTime()>& BackupDataController::OnGetTime() { return backups->getTime; }

Routine BackupDataController::BackupDataAsync(std::string category, std::function<std::string()> captureData) {
    FirebaseServiceController& service = *FirebaseServiceController::Instance();
    if (!service.BackupController().CanCreateBackup() || !TimeManager::HasInit()) co_return;
    // Contains the user and the category, so accounts and categories on one device do not share
    // their day, lock or delay.
    const std::string day = DayOf(backups->getTime()), key = "backup_day_" + service.UserId() + "_" + category;
    if (Preferences::GetText(key) == day || Clock::RealSeconds() < backups->retryDelays[key].until) co_return;
    // Keeps a second call from uploading the same backup while the first is waiting. Both the
    // normal path and the caught failure reach the erase at the end.
    if (!backups->uploadsInFlight.insert(key).second) co_return;
    try {
        // An empty text records neither a day nor a delay, so the next call captures again.
        if (const std::string text = captureData(); !text.empty()) {
            co_await WriteNextSlot(category, day, CompressString(text));
            // Also reached if another device has already written this day, since the transaction
            // then ends without a fault.
            Preferences::SetText(key, day);
            Preferences::Save();
            backups->retryDelays.erase(key);
            Analytics::Report("backup_success");
        }
    } catch (const std::exception&) {
        LogException("Backup");
        Analytics::Report("backup_failed");
        Backups::RetryDelay& delay = backups->retryDelays[key];
        // Starts at 10 seconds and doubles: 10, 20, 40 and so on to 640, then 900, because 1280 is
        // cut to the maximum.
        delay.seconds = std::clamp(2 * delay.seconds, firstRetryDelay, longestRetryDelay);
        delay.until = Clock::RealSeconds() + delay.seconds;
    }
    backups->uploadsInFlight.erase(key);
}

// `text` is a reference, so the caller must keep it alive until the routine ends. It is assigned
// only after the document has been checked.
Routine BackupDataController::LoadBackupDataAsync(DocumentPath docRef, std::string& text) {
    if (docRef.empty()) throw WrongValueError("docRef");
    std::string path = docRef.front();
    for (std::size_t i = 1; i < docRef.size(); ++i) path += "/" + docRef[i];
    const Awaited<Document> slot;
    CloudSession::Database().Get(docRef, slot.Callback());
    co_await slot.Arrival();
    if (!slot->fault.empty()) throw GameError(slot->fault);
    if (!slot->exists) throw WrongValueError("Backup document does not exist: " + path);

    const Json& data = slot->fields["data"];
    // A slot may hold compressed bytes or plain text; an empty plain text is rejected.
    if (const auto packed = Documents::BytesOf(data)) text = DecompressToString(*packed);
    else if (data.IsText() && !data.AsText().empty()) text = data.AsText();
    else throw WrongValueError("Invalid backup data: " + path);
}

void BackupDataController::LoadBackupData(DocumentPath docRef, std::function<void(const std::string&)> onCompleted,
                                          std::function<void()> onFailed) {
    // The routine runs on the persistent holder and not on the caller, so whatever the callbacks
    // capture must still exist when the load ends.
    Routines::PersistentHolder().StartRoutine(LoadWithCallbacks(std::move(docRef), std::move(onCompleted), std::move(onFailed)));
}

void BackupDataController::LoadBackupData(std::string_view path, std::function<void(const std::string&)> onCompleted,
                                          std::function<void()> onFailed) {
    LoadBackupData(Split(path, '/'), std::move(onCompleted), std::move(onFailed));
}

std::string BackupDataController::CompressString(std::string_view text) {
    z_stream stream = StreamFrom(text);
    if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, gzipWindow, 8, Z_DEFAULT_STRATEGY) != Z_OK) throw std::bad_alloc();
    // Drain signals failure by returning nothing, so the stream is released before the exception
    // is thrown.
    const auto packed = Drain(stream, deflate, Z_FINISH);
    deflateEnd(&stream);
    return packed ? *packed : throw WrongValueError("The backup is too large.");
}

std::string BackupDataController::DecompressToString(std::string_view bytes) {
    z_stream stream = StreamFrom(bytes);
    if (inflateInit2(&stream, gzipWindow) != Z_OK) throw std::bad_alloc();
    const auto text = Drain(stream, inflate, Z_NO_FLUSH);
    inflateEnd(&stream);
    return text ? *text : throw WrongValueError("The backup is damaged or too large.");
}
