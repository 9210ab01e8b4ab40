// A garden event: quests give points according to their experience, and the player buys the garden's objects with them.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/Utils.h"

struct MileStone {
    int point = 0;
    std::vector<CountObject> rewards;
    FIELDS(MileStone, point, rewards)
};

struct GardenObjectConfig {
    std::string id;
    int price = 0;
    std::string dialogId;
    FIELDS(GardenObjectConfig, id, price, dialogId)
};

struct EventGarden {
    static constexpr std::int64_t secondsToRestart = 2 * Utils::secondsADay;  // an unfinished garden can be restarted for this long

    int id = 0;
    int duration = 0;     // seconds
    float rateByExp = 0;  // garden points per point of experience
    std::vector<GardenObjectConfig> garden;
    std::string finalGardenObject;
    std::string finalGardenObjectDialog;
    std::vector<MileStone> mileStones;
    int buyTimePrice = 0;      // in gems
    int restartTimePrice = 0;  // in gems
    int buyDuration = 0;       // seconds
    int restartDuration = 0;   // seconds

    void AfterRead() const {
        if (garden.empty() || mileStones.empty()) throw WrongValueError("a garden needs objects and milestones");
    }
    FIELDS(EventGarden, id, duration, rateByExp, garden, finalGardenObject, finalGardenObjectDialog, mileStones, buyTimePrice,
           restartTimePrice, buyDuration, restartDuration)
};
