// An island's timed side quests, with free and paid rewards for their points.
#pragma once

#include "game/catalog/quests/QuestData.h"

struct SideQuestRewardData {
    std::string id;
    int quantity = 0;
    bool hasDescription = false;
    bool hasSpecialBackground = false;
    FIELDS(SideQuestRewardData, id, quantity, hasDescription, hasSpecialBackground)
};

struct SideQuestMilestoneData {
    int point = 0;
    SideQuestRewardData rewardNormal;
    SideQuestRewardData rewardPremium;
    FIELDS(SideQuestMilestoneData, point, rewardNormal, rewardPremium)
};

struct SideQuestMapData {
    int mapId = 0;
    int lifeTime = 0;             // hours
    std::string premiumPackName;  // unlocks the paid rewards
    std::vector<SideQuestMilestoneData> milestones;
    std::vector<QuestData> quests;

    void AfterRead() {
        if (lifeTime < 1) throw WrongValueError("lifeTime must be at least 1");
    }
    FIELDS(SideQuestMapData, mapId, lifeTime, premiumPackName, milestones, quests)
};
