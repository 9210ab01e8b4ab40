// A snapshot of the game before a blocking tutorial, as JSON: the player's record, the current island and all save companions. They are
// always written together. Internal to DataController; SaveExport reads it.
#pragma once

#include "game/save/files/SaveCompanions.h"
#include "game/save/files/SaveFiles.h"

class BackUp {
public:
    BackUp(GameData& data, const MapState& map, const SaveCompanions& companions);

    // While the snapshot is held, forced saves write it, so the next start loads it. After its release, the next forced save drops it.
    void Release() { isReleased = true; }
    bool IsHeld() const { return !isReleased; }

    void ChangeRoot(const std::function<void(GameData&)>& change);
    std::vector<SaveStore::Change> Changes() const;  // the files to write

    const std::string& Root() const { return root; }
    int MapId() const { return mapId; }
    const std::string& Map() const { return map; }
    const std::vector<SaveCompanions::Copy>& Companions() const { return companions; }

private:
    std::string root;
    int mapId;
    std::string map;
    std::vector<SaveCompanions::Copy> companions;
    bool isReleased = false;
};
