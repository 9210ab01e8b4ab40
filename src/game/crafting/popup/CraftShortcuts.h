// The two ways to shorten the running craft, beside the slots: an ad, and from level 15 on the list of boosters.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/crafting/popup/BoosterTimeElement.h"

class CraftShortcuts : public Component {
public:
    void Init(std::string building);
    // Shows or hides the ad button, and enables the boosters while something is running.
    void CheckBtnReduceTimeActive();
    void UpdateQuantities();

    void OnCompleteReduceTimeAds();
    void OnClickBtnBooster();  // opens and closes the list

    static bool IsBoosterQuestActive();
    void CheckSpawnTutUseBooster2();  // shows a hint at the booster button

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
