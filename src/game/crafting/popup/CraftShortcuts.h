// The two ways beside the slots to hurry the running craft: a video, and from level 15 on the list of boosters.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/crafting/popup/BoosterTimeElement.h"

class CraftShortcuts : public Component {
public:
    void Init(std::string building);
    // Offers what can be used now.
    void CheckBtnReduceTimeActive();
    void UpdateQuantities();

    void OnCompleteReduceTimeAds();
    void OnClickBtnBooster();  // opens and closes the list

    static bool IsBoosterQuestActive();
    void CheckSpawnTutUseBooster2();  // a hand on the booster button

private:
    std::vector<Handle<BoosterTimeElement>> Boosters() const { return boosterList->GetAllInChildren<BoosterTimeElement>(true); }

    std::string buildingId;
    Handle<ButtonWatchAds> btnReduceTime;
    Handle<Text> textReduceTime;
    Handle<SceneObject> btnBoosterTime, boosterList;
    Handle<PassiveTutorialObject> boosterTutObject;
    DESCRIBE(CraftShortcuts, Component, btnReduceTime, textReduceTime, btnBoosterTime, boosterList, OnCompleteReduceTimeAds,
             OnClickBtnBooster)
};
