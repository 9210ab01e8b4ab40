// A limited-time offer: a series of energy packs, taken one after the other. Also called the ladder.
#pragma once

#include "game/core/CountObject.h"
#include "game/save/BaseDataWrapper.h"

struct ProgressEnergyPack {
    int id = 0;
    int price = 0;
    CountObject reward;
    FIELDS(ProgressEnergyPack, id, price, reward)
};

struct ProgressEnergyConfig {
    int lifeTime = 0;      // seconds
    int showCooldown = 0;  // seconds before the offer opens automatically again
    int cooldownInit = 0;  // seconds between two offers
    int gemsAmount = 0;    // gems that the player must have when it starts
    std::vector<ProgressEnergyPack> rewards;
    FIELDS(ProgressEnergyConfig, lifeTime, showCooldown, cooldownInit, gemsAmount, rewards)
};

class DataWrapperProgressEnergy : public BaseDataWrapper {
public:
    void Initialize(GameData& gameData) override;

    static const ProgressEnergyConfig& Config();
    static void InitSale();  // starts a new offer now
    static int& CurrentPackIndex();
    static int& PackBoughtIndex();  // -1 = none
    static int GetTotalPack();
    static std::int64_t GetEndTimeStamp();
};
