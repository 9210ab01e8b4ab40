// Some things cost more than one item. The player hands them over one by one; when the last one is paid, a helper goes.
#pragma once

#include "game/objects/upgrade/RequirementRow.h"
#include "game/shell/popups/Popup.h"

class MultipleCostMineralUI : public BasePopup<MultipleCostMineralUI> {
public:
    // Where all is paid already, `onHarvest` comes at once.
    void Init(std::string_view resourceId, Vector2Int cell, std::function<void()> onHarvest);

private:
    void OnPaid(int row);
    void OnCompleteHarvest();

    std::vector<Handle<RequirementRow>> elements;
    Handle<Image> icon;
    Handle<Text> textResourceName;
    Handle<Text> textDescription;
    Vector2Int currentPos;
    std::size_t rows = 0;
    std::function<void()> onCompleteHarvest;
    DESCRIBE(MultipleCostMineralUI, Popup, elements, icon, textResourceName, textDescription)
};
