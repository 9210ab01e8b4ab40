// Upgrade popup of a building: shows the next level, its benefits and its costs. Arrows switch between all buildings that can be
// upgraded now.
#pragma once

#include "game/objects/upgrade/StatElement.h"
#include "game/objects/upgrade/UpgradePopup.h"
#include "runtime/scene/Template.h"

class BuildingObject;
class PassiveTutorialObject;

class UpgradeHouseUI : public UpgradePopup<UpgradeHouseUI>, public IMessageHandle {
public:
    void Init(std::string_view buildingId);
    void LevelUp() override;
    static void CloseStatic() { Instance()->OnClickClose(); }
    Handle<BuildingObject> House() const { return house; }

    // The values that the next level changes, each as a pair of current and next value.
    using StatChange = std::pair<std::string, std::string>;
    static std::vector<StatChange> GetStatChange(std::string_view buildingId);

    void OnClickActivate();  // opens the building's own panel
    void OnClickGoToNextHouse() { GoToHouse(1); }
    void OnClickGoToPreviousHouse() { GoToHouse(-1); }

    void Initialize() override;
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    std::vector<CountObject> Requirements() const override;
    std::vector<int>& PaidRows() const override;
    void ShowHouse();
    void MakeRoom();
    void ShowStats();
    void GoToHouse(int step);

    // --- Hint at the find button, if an item is missing ---
    Handle<RequirementRow> FirstShortRow() const;
    void CheckSpawnPassiveTut();
    void RemoveHint();
    static void OnFindUsed();

    Handle<Image> icon, iconNext;
    Handle<SceneObject> panelNext, completePanel, statPanel, nextArrow, previousArrow;
    Handle<Text> textHouseName, textLevel, textLevelNext, textDescription;
    Handle<SceneObject> btnActivate;  // opens the building's own panel; hidden until it is built
    std::vector<Handle<StatElement>> statElements;
    Sound upgradeClip;
    Template textPassiveTutTemplate;

    Handle<BuildingObject> house;
    Handle<PassiveTutorialObject> passiveTutObject, textPassiveTutObject;
    DESCRIBE(UpgradeHouseUI, Popup, icon, iconNext, panelNext, completePanel, statPanel, nextArrow, previousArrow, textHouseName, textLevel,
             textLevelNext, textDescription, btnActivate, statElements, upgradeClip, textPassiveTutTemplate, OnClickActivate,
             OnClickGoToNextHouse, OnClickGoToPreviousHouse)
};
