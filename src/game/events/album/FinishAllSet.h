// The whole album is full. A tap leads to the reward, and when that is taken the album ends. Who still has stars to spend keeps it
// to the end of its time.
#pragma once

#include "game/save/player/DataWrapperReward.h"
#include "game/shell/popups/Popup.h"

class FinishAllSet : public BasePopup<FinishAllSet> {
public:
    void Show(const RewardBatch& reward);
    void EarnFinalReward();
    void AutoClose() override { EarnFinalReward(); }

private:
    Handle<SceneObject> textContinue;
    RewardBatch finalReward;
    DESCRIBE(FinishAllSet, Popup, textContinue, EarnFinalReward)
};
