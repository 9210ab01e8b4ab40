// Saved progress of quests of all kinds.
#pragma once

#include "game/catalog/quests/DecorQuestData.h"
#include "game/save/RecordList.h"

struct QuestData;

// An active main quest.
struct QuestState {
    int mapId = 0;
    std::string id;
    int progress = 0;
    bool isCompleted = false;
    bool hasLog = false;  // its start was reported to analytics
    std::int64_t spawnTimestamp = 0;
    FIELDS(QuestState, mapId, id, progress, isCompleted, hasLog, spawnTimestamp)

    bool isListening = false;  // a listener counts the progress, because the quest's island is loaded

    QuestState() = default;
    explicit QuestState(const QuestData& quest);  // starts now
    bool operator==(const QuestState& other) const { return id == other.id; }
};

// Actions that each island counts from the start, so that later quests can include earlier actions. Quest types 0 to 7 are the same.
enum class AchievementType {
    MiningResource = 0,
    ReceiveItem = 1,
    BuildHouse = 2,
    StartCrafting = 3,
    ConsumeItem = 4,
    ReachZone = 5,
    PlaceDecor = 6,
    CompleteQuest = 7,
    CompleteDailyQuest = 100,
};

struct AchievementState {
    int type = 0;
    std::string id;
    int count = 0;
    FIELDS(AchievementState, type, id, count)
};

// A side quest or daily quest.
struct SideQuestElementState {
    std::string id;
    int progress = 0;
    bool hasReceiveReward = false;
    FIELDS(SideQuestElementState, id, progress, hasReceiveReward)
};
using DailyQuestElementState = SideQuestElementState;

struct DailyQuestState {
    std::int64_t timeStampInit = 0;
    bool hasReceiveReward = false;  // the reward for the whole day
    RecordList<DailyQuestElementState> activeQuests;
    FIELDS(DailyQuestState, timeStampInit, hasReceiveReward, activeQuests)
};

// One island's timed run of side quests.
struct SideQuestState {
    int mapId = 0;
    std::int64_t initTimeStamp = 0;
    int currentPoint = 0;
    int progress = 0;
    int currentMilestone = 1;
    bool completed = false;
    std::vector<int> rewardReceived;
    RecordList<SideQuestElementState> quests;
    FIELDS(SideQuestState, mapId, initTimeStamp, currentPoint, progress, currentMilestone, completed, rewardReceived, quests)
};

// A quest of several steps around one building. Steps count from 1.
struct DecorQuestStateElement {
    std::string id;
    int progress = 0;
    int currentStep = 1;
    bool claimedStep = false;

    bool IsCompleted() const;
    const DecorQuestDataStep& CurrentStepData() const;
    FIELDS(DecorQuestStateElement, id, progress, currentStep, claimedStep)
};

struct DecorQuestState {
    int level = 1;
    int currentExp = 0;
    RecordList<DecorQuestStateElement> quests;
    FIELDS(DecorQuestState, level, currentExp, quests)
};
