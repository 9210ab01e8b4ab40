// The player's data in memory and the state of its files. Internal to DataController; SaveExport reads it.
#pragma once

#include "game/save/files/BackUp.h"
#include "game/save/files/DelayedSaver.h"
#include "runtime/base/Run.h"

struct SaveState {
    std::shared_ptr<GameData> gameData;
    bool shouldSave = false;
    std::set<int> dirtyMaps;
    std::optional<BackUp> backUp;
    std::set<std::string> lostFiles;  // missing or unreadable files without a previous version
    // True if the files on disk may belong to another game, as before the first write of a new one. The next write then replaces all files.
    bool hasForeignFiles = false;
    bool hasReportedFailure = false;
    SaveStore files{"save"};
    SaveCompanions companions;
    DelayedSaver dataSaver;

    static inline PerRun<SaveState> current;
};
