// Popup for resources that cost several items. The player pays them one by one; after the last one, a helper starts the job.
#pragma once

#include "game/objects/upgrade/UpgradePopup.h"

class MultipleCostMineralUI : public UpgradePopup<MultipleCostMineralUI> {
public:
    // `onHarvest` is called when everything is paid, at once if it already is.
    void Init(std::string_view resourceId, Vector2Int cell, std::function<void()> onHarvest);
    void LevelUp() override;

private:
    std::vector<CountObject> Requirements() const override;
    std::vector<int>& PaidRows() const override;

    Handle<Image> icon;
    Handle<Text> textResourceName;
    Handle<Text> textDescription;
    std::string id;
    Vector2Int currentPos;
    std::function<void()> onCompleteHarvest;
    DESCRIBE(MultipleCostMineralUI, Popup, icon, textResourceName, textDescription)
};
