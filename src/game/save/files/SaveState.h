// The player's data in memory, and what is known of its files. DataController's own; GameTexts copies from it.
#pragma once

#include "game/save/files/BackUp.h"
#include "game/save/files/DelayedSaver.h"
#include "runtime/base/Run.h"

struct SaveState {
    std::shared_ptr<GameData> gameData;
    bool shouldSave = false;
    std::set<int> dirtyMaps;
    std::optional<BackUp> backUp;
    std::set<std::string> lostFiles;  // of islands; nothing serves in their place
    // The files may be of another game, as before the first write of a new one. The next write is a whole set.
    bool hasForeignFiles = false;
    bool hasToldFailure = false;
    SaveStore files{"save"};
    SaveCompanions companions;
    DelayedSaver dataSaver;

    static inline PerRun<SaveState> current;
};
