// The popup for a complete album. A tap leads to the final reward. After that the album ends, unless the player still has stars to spend.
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
