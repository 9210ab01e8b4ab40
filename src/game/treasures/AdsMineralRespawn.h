// When an island is loaded, brings back the resources that cost a video, once a day for each ad placement of the player's
// class. The island's saved state contains the time for each placement.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/objects/resources/MineralAds.h"
#include "game/save/RecordList.h"
#include "game/save/island/PlacedStates.h"

class AdsMineralRespawn : public Component, public IMessageHandle {
public:
    void RespawnAdsMinerals();
    // Empty for a placement that was never checked on this island.
    static Record<PlacedStamp> GetMineralAdsCooldown(std::string_view adsName);

    void OnCreated() override;
    void HandleMessage(const Message& message) override;  // a new level may change the player's class, and so add placements

private:
    bool BringBack(std::string_view adsName) const;  // returns false if the island has no such resource

    std::vector<Handle<MineralAds>> mineralsAds;
    DESCRIBE(AdsMineralRespawn, Component, mineralsAds)
};
