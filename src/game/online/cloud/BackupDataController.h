// Writes and reads the daily backups in the cloud. Each user, month and category has a ring of a few dated slots,
// each with a compressed text. The category's BackupHandler creates and interprets the text.
#pragma once

#include "runtime/base/Clock.h"
#include "runtime/base/Routine.h"
#include "services/account/Documents.h"

class BackupDataController {
public:
    static int& MaxBackUpRecord();                 // number of slots in the ring
    static std::function<UtcTime()>& OnGetTime();  // returns the date for new backups; by default the game's clock

    // Writes today's backup if there is none yet. Failures are logged; the delay before the next attempt grows from
    // 10 seconds to 15 minutes.
    static Routine BackupDataAsync(std::string category, std::function<std::string()> captureData);

    // Reads a slot into `text`; throws if there is none.
    static Routine LoadBackupDataAsync(DocumentPath docRef, std::string& text);
    static void LoadBackupData(DocumentPath docRef, std::function<void(const std::string&)> onCompleted, std::function<void()> onFailed);
    static void LoadBackupData(std::string_view path, std::function<void(const std::string&)> onCompleted, std::function<void()> onFailed);

    // gzip. Both throw if the result is larger than 32 MB; DecompressToString also throws if the data is damaged.
    static std::string CompressString(std::string_view text);
    static std::string DecompressToString(std::string_view bytes);
};
