// A garden event: the experience of quests earns points, which buy one object of the garden after the other.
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
    static constexpr std::int64_t secondsToRestart = 2 * Utils::secondsADay;  // after the end of an unfinished one

    int id = 0;
    int duration = 0;     // seconds
    float rateByExp = 0;  // points for each point of experience
    std::vector<GardenObjectConfig> garden;
    std::string finalGardenObject;
    std::string finalGardenObjectDialog;
    std::vector<MileStone> mileStones;
    int buyTimePrice = 0;
    int restartTimePrice = 0;
    int buyDuration = 0;      // seconds
    int restartDuration = 0;  // seconds

    void AfterRead() const {
        if (garden.empty() || mileStones.empty()) throw WrongValueError("a garden without objects or milestones has no end");
    }
    FIELDS(EventGarden, id, duration, rateByExp, garden, finalGardenObject, finalGardenObjectDialog, mileStones, buyTimePrice,
           restartTimePrice, buyDuration, restartDuration)
};
