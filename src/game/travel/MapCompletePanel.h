// An island is awake again: how long it took, and what the player gets for it. Its closing dialog follows.
#pragma once

#include "game/rewards/RewardPopup.h"
#include "runtime/sound/Sound.h"

class MapCompletePanel : public RewardPopup<MapCompletePanel> {
public:
    // For the island being played. Its rewards are owed from the call on; the panel opens when the player has seen the island wake.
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
