// Button in the panel of a building on the home island. Opens the upgrade popup, or shows what the next level requires. Its template
// is `kit/UpgradeButton`.
#pragma once

#include "runtime/ui/Text.h"

class UpgradeButton : public Component {
public:
    // `afterOpening` is called after the upgrade popup has opened, for example to close the panel.
    void Init(std::string buildingId, std::function<void()> afterOpening);
    void OnClickUpgrade();

private:
    void Show(bool enabled, const std::string& text);

    Handle<Text> label;
    std::string idBuilding;
    std::function<void()> onClick;
    DESCRIBE(UpgradeButton, Component, label, OnClickUpgrade)
};
