// A record that has its own file but belongs to the player's save, such as a minigame's. It is read and written together with the player's
// record, so changes made to both in one call are saved together or not at all:
//
//     record->point += hammers;
//     DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
//     DataController::SaveData(false);
//
// Calling `SaveData` is enough, because every write calls Text(). Tutorial snapshots and uploads to the cloud contain companions, too.
#pragma once

#include "runtime/base/Handle.h"

class SaveCompanion {
public:
    virtual ~SaveCompanion() = default;

    // Registers a companion until the run ends or the companion is destroyed. Must be called before the player's data is loaded: in
    // `Initialize` of a manager from an earlier group than DataController's. Companions derive from Referable, as managers do.
    static void Join(Handle<SaveCompanion> companion);

    // --- Its file ---
    // "SmashSaveData_": every ".dat" file in the data folder with this prefix belongs to this companion.
    virtual std::string FilePrefix() const = 0;
    // "SmashSaveData_T4_2026.dat", or empty if there is no record to save. The next write removes this companion's other files.
    virtual std::string FileName() const = 0;
    virtual std::string Text() const = 0;  // the record as a JSON object
    // True while the record is in use, such as during a minigame's run. Every write then contains it, so that it is rolled back together
    // with the player's record if a file is damaged. Otherwise, a write contains it only if its text has changed.
    virtual bool IsRunning() const = 0;

    // --- Loading and dropping its record ---
    // Called once at the start if there is a file. `text` is a JSON object, but its content has not been checked. The player's record has
    // been read by then; the rest of the game is available from `DataController::OnDataLoaded` on. To keep a file that it cannot use, a
    // companion keeps returning this name and text, and returns false from IsRunning.
    virtual void Load(const std::string& file, const std::string& text) = 0;
    // Discards the record. Called when a new game starts, or a save from the cloud or from support replaces the player's, even if there is
    // no record. Not called when a backup is restored.
    virtual void Drop() = 0;

    // --- Its copy in the cloud ---
    // "Minigame_Smash_T4_2026": the collection that stores it, or empty while it must not be uploaded.
    virtual std::string CloudCollection() const = 0;
};
