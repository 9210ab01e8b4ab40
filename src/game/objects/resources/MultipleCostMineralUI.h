// Some things cost more than one item. The player hands them over one by one; when the last one is paid, a helper goes.
#pragma once

#include "game/objects/upgrade/UpgradePopup.h"

class MultipleCostMineralUI : public UpgradePopup<MultipleCostMineralUI> {
public:
    // Where all is paid already, `onHarvest` comes at once.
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
