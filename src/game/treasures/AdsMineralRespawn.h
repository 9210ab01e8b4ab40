// Once a day the resources that are paid with a video come back, placement by placement: those that the player's class
// may use. The island's saved state remembers when each did.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/objects/resources/MineralAds.h"
#include "game/save/RecordList.h"
#include "game/save/island/PlacedStates.h"

class AdsMineralRespawn : public Component, public IMessageHandle {
public:
    void RespawnAdsMinerals();
    // Empty for a placement that the island has never looked at.
    static Record<PlacedStamp> GetMineralAdsCooldown(std::string_view adsName);

    void OnCreated() override;
    void HandleMessage(const Message& message) override;  // a new level may bring a class with more placements

private:
    bool BringBack(std::string_view adsName) const;  // false when the island has none of it

    std::vector<Handle<MineralAds>> mineralsAds;
    DESCRIBE(AdsMineralRespawn, Component, mineralsAds)
};
