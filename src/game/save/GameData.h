// The player's progress, apart from what belongs to one island. Features change it through the data wrappers. Energy, gems and coins are
// items in `inventory`.
//
// A new member must also be listed in FIELDS, or it is not saved; the build reports missing ones. Nothing else is needed: older saves get
// its default value, and the cloud copy, the backups and a tutorial's snapshot contain all members. Member names are the keys in the save
// file: to rename a member, keep the old one and convert it in AfterRead.
#pragma once

#include "game/save/events/CardCollectionData.h"
#include "game/save/events/EventStates.h"
#include "game/save/events/LiveopsLineData.h"
#include "game/save/island/MapState.h"
#include "game/save/offers/OfferStates.h"
#include "game/save/player/LighthouseState.h"
#include "game/save/player/Reward.h"

struct GameData {
    GameData();  // a new game
    // Called after a file was read: limits its numbers and converts data of earlier versions. Missing members are as in a new game.
    void AfterRead();

    CardCollectionData cardCollectionState;
    LighthouseState lighthouseState;
    int level = 1;
    int exp = 0;                          // since the last level-up
    std::int64_t energyAddTimeStamp = 0;  // the time from which the next regenerated unit of energy is counted
    std::vector<int> unlockCharacter{0};  // values of CharacterName
    RecordList<MapState> maps;            // the islands in memory; each has its own file
    RecordList<CountObject> inventory;
    RecordList<CountObject> storage;     // decorations that are not placed
    RecordList<CountObject> booster;     // unused: time boosters are in the inventory
    RecordList<CountObject> collection;  // Material, Crop, Tool, in this order
    std::vector<std::string> foods;      // one entry per unit
    std::vector<std::string> tutorials;
    std::vector<std::string> iapPackBought;
    std::vector<std::string> storeOrders;  // ids of the orders whose packs were granted, here or to another account of this device
    std::vector<std::string> dialogs;
    std::vector<std::string> questsCompleted;
    std::vector<int> passiveTutorialCompleted;
    bool isPlayingTutorial = false;  // only in files of earlier versions
    int totalPlayTime = 0;           // minutes
    std::vector<int> dayPlayed;      // 20260105
    std::int64_t firstDayTimeStamp = 0;
    int mapDataCount = 1;  // kept up to date, but unused
    int totalAdsRewardWatched = 0;
    int totalAdsFullWatched = 0;
    CountObject randomQuest{"t_01", 1};  // unused
    DailyQuestState dailyQuestState;
    RecordList<CountObject> dailyQuestCompleted;
    std::vector<int> growthPackClaim;
    RecordList<SideQuestState> sideQuestStates;
    std::vector<std::int64_t> mapInitTimeStamps;  // first visit of each island (event islands: when they opened), at id - 1; 0 = never
    bool firstIAPActive = false;                  // the bonus for the first purchase is on offer
    bool hasFirstIAPBoost = false;                // the player has that bonus
    bool checkFirstIAPBoost = false;              // unused
    int adsFullRewardCount = 0;                   // interstitials for which the player has not taken the gift yet
    int totalEarnGem = 0;
    int totalEarnEnergy = 0;
    int totalSpendGem = 0;
    int totalSpendEnergy = 0;
    std::vector<std::string> flags;  // one-time markers
    RecordList<CountObject> decorationAdsWatch;
    RecordList<EventState> activeEvents;
    std::vector<std::string> finishedEventTriggerPoints;
    std::shared_ptr<GardenEventState> activeGardenEvent;
    std::int64_t lastGardenEventEndTime = 0;  // no new garden starts before this time
    std::vector<int> finishedGardenEvents;
    RecordList<GardenObjectState> gardenObjectStates;
    std::shared_ptr<GardenEventState> unfinishedGardenEvent;
    RecordList<LiveopsLineData> liveopsDatas;
    MiniEventData miniEventData;
    std::vector<std::string> completedMinigames;
    PiggyBankState piggyBankState;
    std::shared_ptr<ProgressEnergyState> progressEnergyState;
    SaleDeepSeaState saleDeepSeaState;
    RecordList<PendingReward> pendingRewards;
    std::vector<std::string> unheardEvents;           // events that started and have not been announced to the player
    RecordList<EndedEvent> endedEvents;               // results that have not been shown to the player
    RecordList<CardCollectionData> formerAlbums;      // the last albums as they ended, in case a wrong clock ended them early
    std::shared_ptr<CardCollectionData> formerAlbum;  // only in files of earlier versions, which kept one album
    std::vector<FormerRun> formerRuns;

    FIELDS(GameData, cardCollectionState, lighthouseState, level, exp, energyAddTimeStamp, unlockCharacter, maps, inventory, storage,
           booster, collection, foods, tutorials, iapPackBought, storeOrders, dialogs, questsCompleted, passiveTutorialCompleted,
           isPlayingTutorial, totalPlayTime, dayPlayed, firstDayTimeStamp, mapDataCount, totalAdsRewardWatched, totalAdsFullWatched,
           randomQuest, dailyQuestState, dailyQuestCompleted, growthPackClaim, sideQuestStates, mapInitTimeStamps, firstIAPActive,
           hasFirstIAPBoost, checkFirstIAPBoost, adsFullRewardCount, totalEarnGem, totalEarnEnergy, totalSpendGem, totalSpendEnergy, flags,
           decorationAdsWatch, activeEvents, finishedEventTriggerPoints, activeGardenEvent, lastGardenEventEndTime, finishedGardenEvents,
           gardenObjectStates, unfinishedGardenEvent, liveopsDatas, miniEventData, completedMinigames, piggyBankState, progressEnergyState,
           saleDeepSeaState, pendingRewards, unheardEvents, endedEvents, formerAlbums, formerAlbum, formerRuns)
};
