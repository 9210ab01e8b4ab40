// A treasure chest. It needs no helper: a tap opens the OpenChestPanel, where it is paid with gems or videos. A badge
// on the chest shows the number of watched videos.
#pragma once

#include "game/objects/resources/Mineral.h"
#include "runtime/ui/Text.h"

class MineralChest : public Mineral {
public:
    void Init(Vector2Int cell) override;
    void OnClick() override;
    void ForceClick() override {}
    void OnClickHarvest() override { OnClick(); }  // the chest was unlocked while its bubble was open

    // Called when the chest is paid. Draws its contents and saves them as a pending reward. The chest stays on the
    // island while the popup shows how it opens.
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
