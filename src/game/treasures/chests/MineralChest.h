// A treasure chest. No helper opens it: a tap shows what it may hold, and there it is paid with gems or videos. A badge
// on it tells how many were watched.
#pragma once

#include "game/objects/resources/Mineral.h"
#include "runtime/ui/Text.h"

class MineralChest : public Mineral {
public:
    void Init(Vector2Int cell) override;
    void OnClick() override;
    void ForceClick() override {}
    void OnClickHarvest() override { OnClick(); }  // its lock has opened under the bubble

    // It is paid: what it holds is drawn and owed at once. It stays on the island while the popup shows it opening.
    void OnActiveOpenChest();
    void CompleteHarvestResource(Means means) override;
    void ShowPanelAdsCountPassive();

private:
    void ShowPopup();
    void Log(const std::vector<CountObject>& rewards) const;
    Routine Leave();

    Handle<SceneObject> panelAdsCountPassive;
    Handle<Text> textAdsCountPassive;
    DESCRIBE(MineralChest, Mineral, panelAdsCountPassive, textAdsCountPassive)
};
