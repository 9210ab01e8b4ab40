// The player's data: one root record and one record per island. The start loads the root record and the home island; the others are loaded
// when the player goes there. After a change, call SaveData. It only marks the record; the write follows within five seconds, and at once
// when the game pauses, the player travels or buys something.
//
// While a blocking tutorial runs, a snapshot of the state before it is saved instead, so that the next start can begin the tutorial again.
// A change that something outside of the game relies on, such as a store or the backend, must therefore also be made in the snapshot
// (ChangeBackUp), or wait until there is none (HasBackUp).
#pragma once

#include "game/core/GameManager.h"
#include "game/save/GameData.h"
#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

class DataController : public GameManager {
public:
    // Loads the last game or starts a new one.
    void Initialize() override;

    // Throws if no data is loaded.
    static GameData& Data();
    static bool IsLoaded();
    // Raised after a record was loaded, created or replaced.
    static inline PerRun<Event<>> OnDataLoaded;
    // Raised when a save has been queued for writing. Listeners then write files that must not be on disk before the save, such as the
    // record that a free gift was taken: if the process is killed in between, the gift may be offered again, but is never lost. Preferences
    // are written after each save, but also at other times, so code that records a gift there must force a save right after giving it.
    static inline PerRun<Event<>> OnSaved;
    // Raised for each file that is missing, or was set aside as unreadable: its name, and whether its previous version is used instead.
    static inline PerRun<Event<std::string, bool>> OnSaveDamaged;
    // Raised when a write fails, for example because the disk is full. The game retries every five seconds without reporting it again.
    static inline PerRun<Event<>> OnSaveFailed;

    // --- Saving ---
    // Marks the root record as changed and, with `includeMap`, the current island.
    static void SaveData(bool includeMap);
    static void SaveIsland(int mapId);  // marks the root record and this island, which must be in memory
    // Writes the marked records, if there are any. If forced, also writes during a tutorial (the snapshot), and waits for the disk.
    static void CheckSaveData(bool force);
    // Forces a save, even if nothing is marked. `then` is called on a later frame and receives whether the save (during a tutorial, the
    // snapshot) is on disk.
    static void SaveWithCallback(std::function<void(bool ok)> then);
    // Writes everything in memory, and removes the files that belong to another game. Files of visited islands that are not in memory stay.
    static void SaveAllData();

    // Takes the snapshot. Called by TutorialController when a tutorial starts.
    static void SaveBackUp();
    // Called when the tutorial is over. The next forced save drops the snapshot and writes the current state; ordinary saves wait for that,
    // or for ClearBackUp.
    static void ReleaseBackUp();
    static void ClearBackUp();  // drops the snapshot at once
    static bool HasBackUp();
    // Changes the root record in the snapshot, if there is one, and writes it. For changes that must survive if the tutorial begins again.
    static void ChangeBackUp(const std::function<void(GameData&)>& change);

    // --- Islands ---
    // Returns the island from memory, else from its file, else a new one. `forceNewData` (unused so far) always creates a new one.
    static Record<MapState> LoadMapData(int mapId, bool forceNewData = false);
    // Loads all islands that the player has visited.
    static void LoadAllMap();
    // Returns the island's file as JSON, without loading it into memory; a new island if the file is missing or unreadable.
    static std::string GetMapDataJSON(int mapId);
    // Returns the root record as JSON, without islands.
    static std::string GetDataJSON();

    // --- Replacing the data ---
    // Starts a new game in memory. The next save replaces the files of the old one.
    static void ResetData();
    // Takes over a save from the cloud or from support, and drops the minigames' records. Call ForeignSave::Install instead, which also
    // writes and announces the save. Throws if the save contains some of the visited islands, but not all.
    static void ReplaceData(std::shared_ptr<GameData> newData);
    // Takes over a save from a backup and writes it at once. Keeps the minigames' records, which have their own backups. Throws like
    // ReplaceData.
    static void RestoreBackupData(std::shared_ptr<GameData> restoredData);
};
