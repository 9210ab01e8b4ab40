// The player's data: one root record and one record per island, loaded at the start and saved regularly. After a change, call SaveData. It
// only marks the record; the write follows within five seconds, and at once when the game pauses, the player travels or buys something.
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
    // Raised when a file could not be read and was set aside: its name, and whether its previous version is used instead.
    static inline PerRun<Event<std::string, bool>> OnSaveDamaged;
    // Raised when a write fails, for example because the disk is full. The game retries every five seconds without reporting it again.
    static inline PerRun<Event<>> OnSaveFailed;

    // --- Saving ---
    // Marks the root record as changed and, with `includeMap`, the current island.
    static void SaveData(bool includeMap);
    static void SaveIsland(int mapId);  // marks the root record and this island, which must be in memory
    // Writes what is marked, if anything. If forced, it also writes during a tutorial, and returns after everything is on disk.
    static void CheckSaveData(bool onApplicationPauseOrForce);
    // Forces a save, even if nothing is marked. `then` is called on a later frame and receives whether the save is on disk.
    static void SaveWithCallback(std::function<void(bool ok)> then);
    // Writes everything in memory, and removes the files that belong to another game. Files of visited islands that are not in memory stay.
    static void SaveAllData();

    // Takes the snapshot. Called when a blocking tutorial starts.
    static void SaveBackUp();
    // Called when the tutorial is over. The next forced save drops the snapshot and writes the current state; ordinary saves wait for that.
    static void ReleaseBackUp();
    static void ClearBackUp();
    static bool HasBackUp();
    // Changes the root record in the snapshot, if there is one, and writes it. For changes that must survive if the tutorial begins again.
    static void ChangeBackUp(const std::function<void(GameData&)>& change);

    // --- Islands ---
    // Returns the island from memory, else from its file, else a new one.
    static Record<MapState> LoadMapData(int mapId, bool forceNewData = false);
    // Loads all islands that the player has visited.
    static void LoadAllMap();
    // Returns the island's file as JSON, for the cloud. Does not load it into memory.
    static std::string GetMapDataJSON(int mapId);
    // Returns the root record as JSON, without islands.
    static std::string GetDataJSON();

    // --- Replacing the data ---
    static void ResetData();
    // Takes over a record from the cloud. The caller then calls SaveAllData and sends the message OnReplaceData. Throws if the record
    // contains some of the visited islands, but not all.
    static void ReplaceData(std::shared_ptr<GameData> newData);
    // Takes over a record from a backup and writes it at once. Throws like ReplaceData.
    static void RestoreBackupData(std::shared_ptr<GameData> restoredData);
};
