// The player's data: one root record and one record per island, loaded at the start and written from time to time.
// Whoever changes something calls SaveData, which only marks it; the write follows within five seconds, and at once
// when the game pauses, the player travels or buys something.
//
// What is written is what the next start is to find. While a blocking tutorial runs, that is the state from before it, so that it
// can begin again. So whoever lets somebody outside act on a change makes it there, too (ChangeBackUp), or waits until no such
// state is held.
#pragma once

#include "game/core/GameManager.h"
#include "game/save/GameData.h"
#include "runtime/base/Event.h"
#include "runtime/base/Run.h"

class DataController : public GameManager {
public:
    // Loads the last game or starts a new one.
    void Initialize() override;

    // Throws before there is one.
    static GameData& Data();
    static bool IsLoaded();
    // A record was loaded, created or replaced.
    static inline PerRun<Event<>> OnDataLoaded;
    // The save is on its way to the disk. What must not get there before it follows now, such as the mark of a free gift: a kill
    // between the two may offer the gift again, but takes none. Preferences follow by themselves; as they are also written now and
    // then, whoever keeps such a mark there forces a save in the same call, right after the gift.
    static inline PerRun<Event<>> OnSaved;
    // A file could not be read and was set aside: its name, and whether an earlier save of it serves instead.
    static inline PerRun<Event<std::string, bool>> OnSaveDamaged;
    // The disk is full or gone. Told once; the game tries again every five seconds.
    static inline PerRun<Event<>> OnSaveFailed;

    // --- Saving ---
    // With the island being played, or only what belongs to no island.
    static void SaveData(bool includeMap);
    static void SaveIsland(int mapId);  // the same for any island in memory
    // Writes what was marked, if anything. Forced: also during a tutorial, and on the disk when this returns.
    static void CheckSaveData(bool onApplicationPauseOrForce);
    // The same forced, marked or not; tells on a later frame whether it lies on the disk.
    static void SaveAndTell(std::function<void(bool ok)> then);
    // Writes everything in place of all files there are. Throws for a record that lacks some of its islands.
    static void SaveAllData();

    // A blocking tutorial begins.
    static void SaveBackUp();
    // The tutorial is over: until the state from before it is cleared, only forced saves write what was played since.
    static void ReleaseBackUp();
    static void ClearBackUp();
    static bool HasBackUp();
    // For what must outlast a tutorial that begins again: changes the root record from before it, if there is one, and writes it.
    static void ChangeBackUp(const std::function<void(GameData&)>& change);

    // --- Islands ---
    // From memory, else from its file, else new.
    static Record<MapState> LoadMapData(int mapId, bool forceNewData = false);
    // All that the player has visited.
    static void LoadAllMap();
    // As text, for the cloud; memory stays as it is.
    static std::string GetMapDataJSON(int mapId);
    // The root record as text, without islands.
    static std::string GetDataJSON();

    // --- Other records ---
    static void ResetData();
    // From the cloud. SaveAllData and the message OnReplaceData follow.
    static void ReplaceData(std::shared_ptr<GameData> newData);
    // From a backup; written at once.
    static void RestoreBackupData(std::shared_ptr<GameData> restoredData);
};
