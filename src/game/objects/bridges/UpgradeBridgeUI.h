// Popup of a broken bridge: a description, and the materials for its repair.
#pragma once

#include "game/objects/upgrade/UpgradePopup.h"
#include "game/save/island/PlacedStates.h"

class UpgradeBridgeUI : public UpgradePopup<UpgradeBridgeUI> {
public:
    void Init(std::string_view bridgeId);
    void LevelUp() override;

private:
    std::vector<CountObject> Requirements() const override;
    std::vector<int>& PaidRows() const override { return bridgeState->upgradeCompleted; }

    Handle<Image> icon;
    Handle<Text> textBridgeName, textDescription;
    Sound appearClip;
    Record<BridgeState> bridgeState;
    DESCRIBE(UpgradeBridgeUI, Popup, icon, textBridgeName, textDescription, appearClip)
};
