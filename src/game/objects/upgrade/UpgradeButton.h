// In the panel of a building at home: leads to its next level, or says what that waits for. Its template is
// `kit/UpgradeButton`.
#pragma once

#include "runtime/ui/Text.h"

class UpgradeButton : public Component {
public:
    // `afterOpening` follows the upgrade popup, to close the panel.
    void Init(std::string buildingId, std::function<void()> afterOpening);
    void OnClickUpgrade();

private:
    void Show(bool enabled, const std::string& text);

    Handle<Text> label;
    std::string idBuilding;
    std::function<void()> onClick;
    DESCRIBE(UpgradeButton, Component, label, OnClickUpgrade)
};
