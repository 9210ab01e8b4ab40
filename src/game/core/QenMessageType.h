// The types of messages, each about something that has happened in the game. Scenes, tutorials and daily quests contain their names, the
// backend's rankings their numbers, so neither may change. The comments list a message's values by position. Add new types to ENUM_NAMES.
#pragma once

#include "runtime/base/EnumNames.h"

enum class QenMessageType : int {
    None = -1,                                  // nothing chosen
    OnDataChange = 0,                           // a displayed amount changed: none, or [true] to update counters without animation
    OnReceiveItem = 1,                          // [item id, amount]
    OnConsumeItem = 2,                          // [item id, amount]
    OnMiningResource = 3,                       // for example after a harvest: [resource id, cell], or [id] if there is no cell
    OnBuildHouse = 4,                           // [building id, level or number of plots], sometimes with the building's object
    OnStartBuilding = 5,                        // never sent
    OnStartCrafting = 6,                        // [item id, count], [item id, 1, CraftState] or [order source id, 1]
    OnCompleteQuest = 7,                        // [quest id]; features also use it to check whether they are unlocked
    OnEnterMovingState = 8,                     // [scene object]
    OnStartHoldingBuilding = 9,                 // [scene object]
    OnSpawnNewQuest = 10,                       // [quest id]
    OnLevelUp = 12,                             // none
    OnDoneLoadMap = 13,                         // none: the island and its saved objects are loaded
    OnCompleteTradeOrder = 14,                  // [order source id]
    OnCollectToolCraft = 15,                    // [CraftState]
    OnOpenHarvestUI = 16,                       // [the popup's object], or none
    OnAlterCrafting = 17,                       // none, or [item id, count] after a cancelled salvage
    OnStopHouseSfx = 19,                        // never sent
    OnCompleteTutorial = 20,                    // [tutorial id], also when skipped
    OnDropFood = 21,                            // none
    OnBuyIAP = 23,                              // [pack name]
    OnCompleteDialog = 24,                      // [dialog id], also when skipped
    OnOpenTutorial = 25,                        // none
    OnExitMovingState = 26,                     // [moved object]
    OnCompletePassiveTutorial = 27,             // [hint number]
    OnChangeLanguage = 28,                      // none
    OnClickMineral = 29,                        // none
    OnReachQuestZone = 30,                      // [quest id]
    OnSkipTutorial = 31,                        // never sent
    OnPlaceDecoration = 32,                     // [decoration id, cell]
    OnProgressDailyQuest = 33,                  // [daily quest id, added progress]
    OnCompleteDailyQuest = 34,                  // none
    OnBuyEnergy = 35,                           // [energy pack id]
    OnActivateBomb = 36,                        // [whether it was the player's own bomb]
    OnFinishTime = 37,                          // ["craft"], ["feed"] or ["farm"]
    OnExchangeExp = 38,                         // [experience]
    OnWatchAds = 39,                            // none
    OnChangeAvatar = 40,                        // none
    OnProgressSideQuest = 41,                   // [side quest id]
    OnRewardProgressSideQuest = 42,             // none
    OnEarnDailyReward = 43,                     // [day index]
    OnSaleActivate = 44,                        // none
    OnShowTab = 45,                             // [tab index]
    OnDecorToStorage = 46,                      // [item id]
    OnSaleDeactivate = 47,                      // none
    OnSideQuestReachRequirementFirstTime = 48,  // none
    OnCompleteDecorQuest = 49,                  // [decor quest id]
    OnDecorQuestCanbeComplete = 50,             // none
    OnClaimSaleDeepSea = 51,                    // none
    OnCompleteDownloadBundle = 52,              // [bundle tag]
    OnSaleEnd = 60,                             // never sent
    OnBuyGardenObject = 61,                     // [garden object id]
    OnEndGardenEvent = 62,                      // [whether the garden was completed]
    OnStartGardenEvent = 63,                    // none
    OnBuyTimeGardenEvent = 64,                  // none
    OnStopBuilding = 65,                        // none
    OnCompleteDiceRoll = 66,                    // none
    OnRestartGardenEvent = 67,                  // none
    OnWatchAdsFull = 68,                        // none
    OnEndLiveops = 69,                          // none
    OnBuyProgressEnergy = 70,                   // none
    OnDemandIAPBomb = 71,                       // none
    OnEndMiniEvent = 72,                        // ["reduce_energy"], ["reduce_gem"] or ["reduce_craft_" + building id]
    OnOverrideConfig = 73,                      // none, or [prefix of the configuration's path]
    OnAddCard = 74,                             // none
    OnRestartMiniEvent = 75,                    // none
    OnLoadFont = 999,                           // never sent
    OnOpenScene = 1000,                         // never sent
    OnCloseScene = 1001,                        // never sent
    OnChangeScene = 1002,                       // never sent
    OnReplaceData = 1003,                       // none: another save has replaced the player's data
};
ENUM_NAMES(QenMessageType, None, OnDataChange, OnReceiveItem, OnConsumeItem, OnMiningResource, OnBuildHouse, OnStartBuilding,
           OnStartCrafting, OnCompleteQuest, OnEnterMovingState, OnStartHoldingBuilding, OnSpawnNewQuest, OnLevelUp, OnDoneLoadMap,
           OnCompleteTradeOrder, OnCollectToolCraft, OnOpenHarvestUI, OnAlterCrafting, OnStopHouseSfx, OnCompleteTutorial, OnDropFood,
           OnBuyIAP, OnCompleteDialog, OnOpenTutorial, OnExitMovingState, OnCompletePassiveTutorial, OnChangeLanguage, OnClickMineral,
           OnReachQuestZone, OnSkipTutorial, OnPlaceDecoration, OnProgressDailyQuest, OnCompleteDailyQuest, OnBuyEnergy, OnActivateBomb,
           OnFinishTime, OnExchangeExp, OnWatchAds, OnChangeAvatar, OnProgressSideQuest, OnRewardProgressSideQuest, OnEarnDailyReward,
           OnSaleActivate, OnShowTab, OnDecorToStorage, OnSaleDeactivate, OnSideQuestReachRequirementFirstTime, OnCompleteDecorQuest,
           OnDecorQuestCanbeComplete, OnClaimSaleDeepSea, OnCompleteDownloadBundle, OnSaleEnd, OnBuyGardenObject, OnEndGardenEvent,
           OnStartGardenEvent, OnBuyTimeGardenEvent, OnStopBuilding, OnCompleteDiceRoll, OnRestartGardenEvent, OnWatchAdsFull, OnEndLiveops,
           OnBuyProgressEnergy, OnDemandIAPBomb, OnEndMiniEvent, OnOverrideConfig, OnAddCard, OnRestartMiniEvent, OnLoadFont, OnOpenScene,
           OnCloseScene, OnChangeScene, OnReplaceData)
