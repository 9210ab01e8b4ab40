// The game as it was before a blocking tutorial, in finished texts: the player's record, the island he is on, and what has joined
// the save. They belong together. DataController's own.
#pragma once

#include "game/save/files/SaveCompanions.h"
#include "game/save/files/SaveFiles.h"

class BackUp {
public:
    BackUp(GameData& data, const MapState& map, const SaveCompanions& companions);

    // While held, it is what the player comes back to. Released, it only waits for the next forced save.
    void Release() { isReleased = true; }
    bool IsHeld() const { return !isReleased; }

    void ChangeRoot(const std::function<void(GameData&)>& change);
    std::vector<SaveStore::Change> Changes() const;  // that put it on the disk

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
