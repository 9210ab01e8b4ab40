// Popup after an island is completed. Shows how long it took, and gives the rewards. The closing dialog follows.
#pragma once

#include "game/rewards/RewardPopup.h"
#include "runtime/sound/Sound.h"

class MapCompletePanel : public RewardPopup<MapCompletePanel> {
public:
    // Saves the current island's rewards as pending, and starts the Awakening. The popup opens after that.
    static void Show();
    void OnClickClaim() { OnClickClose(); }

protected:
    void OnTweenComplete() override;

private:
    void Fill(int island, std::int64_t seconds);
    const SceneObject& CellOf(std::size_t index) const override { return rewardGroups->Child(index); }

    Template elementTemplate;
    Handle<SceneObject> rewardGroups;
    Handle<Image> picture;
    Handle<Text> textTimeComplete;
    Sound appearClip;
    int mapId = 0;
    DESCRIBE(MapCompletePanel, Popup, elementTemplate, rewardGroups, picture, textTimeComplete, appearClip, OnClickClaim)
};
