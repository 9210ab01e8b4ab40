// The daily backups in the cloud: for each user, month and category a ring of a few dated slots, each a packed text. What the
// texts mean is the business of their BackupHandler.
#pragma once

#include "runtime/base/Clock.h"
#include "runtime/base/Routine.h"
#include "services/account/Documents.h"

class BackupDataController {
public:
    static int& MaxBackUpRecord();                 // slots in the ring
    static std::function<UtcTime()>& OnGetTime();  // dates the backups: the game's clock

    // Writes today's backup unless there is one. A failure is logged, and the next attempt waits longer each time.
    static Routine BackupDataAsync(std::string category, std::function<std::string()> captureData);

    // Puts the text of a slot into `text`; throws when there is none.
    static Routine LoadBackupDataAsync(DocumentPath docRef, std::string& text);
    static void LoadBackupData(DocumentPath docRef, std::function<void(const std::string&)> onCompleted, std::function<void()> onFailed);
    static void LoadBackupData(std::string_view path, std::function<void(const std::string&)> onCompleted, std::function<void()> onFailed);

    // gzip. Unpacking throws for what is damaged, or larger than any save.
    static std::string CompressString(std::string_view text);
    static std::string DecompressToString(std::string_view bytes);
};
