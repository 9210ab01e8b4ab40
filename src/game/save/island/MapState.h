// Everything that is saved about one island. Each island has its own file.
#pragma once

#include "game/save/island/CraftState.h"
#include "game/save/island/OrderStates.h"
#include "game/save/island/PlacedStates.h"
#include "game/save/quests/QuestStates.h"

struct MapState {
    int id = 0;
    RecordList<PlacedStamp> mineralAdsInitTimeStamp;  // by ad placement: when its resources last came back
    RecordList<BridgeState> bridgeStates;
    RecordList<BuildingState> buildingStates;
    RecordList<CraftState> toolStates;
    RecordList<ResourceState> resourceStates;
    RecordList<AnimalState> animalStates;
    RecordList<FarmState> farmStates;
    RecordList<QuestState> questStates;
    std::vector<std::string> questsCompleted;  // unused: the player's record has the list
    RecordList<OrderSourceState> orderSources;
    RecordList<LootState> loots;
    RecordList<CloudState> clouds;  // only used by earlier versions
    RecordList<CloudState> cloudStates;
    RecordList<AchievementState> achievement;
    RecordList<DecorationState> decoration;
    WheelState wheelState;
    DecorQuestState decorQuestState;

    FIELDS(MapState, id, mineralAdsInitTimeStamp, bridgeStates, buildingStates, toolStates, resourceStates, animalStates, farmStates,
           questStates, questsCompleted, orderSources, loots, clouds, cloudStates, achievement, decoration, wheelState, decorQuestState)

    // --- Look-up tables for the lists above: not saved, and with the same records ---
    template<class T> using ByCell = std::unordered_map<Vector2Int, std::shared_ptr<T>>;
    template<class T> using ById = std::unordered_map<std::string, std::shared_ptr<T>>;
    ByCell<ResourceState> resourceDict;
    ByCell<CloudState> cloudDict;
    ByCell<LootState> lootDict;
    std::vector<ById<AchievementState>> achievementDict;  // by type, then id
    ById<DecorQuestStateElement> decorQuestDict;

    MapState() = default;
    explicit MapState(int id) : id(id) {}

    void AfterRead();
    // Rebuilds the look-up tables. If several records have the same key, the first is used; an achievement takes the count of the last.
    void UpdateDictionary();
    // Returns the table of one achievement type. Creates it if needed.
    ById<AchievementState>& AchievementsOf(int type);
    static bool IsAchievementType(int type) { return type >= 0 && type <= 1000; }
};
