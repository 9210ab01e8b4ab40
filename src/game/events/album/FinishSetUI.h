// The popup for a complete theme, with its reward, which is already saved as a pending reward.
#pragma once

#include "game/rewards/RewardPopup.h"
#include "runtime/ui/Image.h"

class FinishSetUI : public RewardPopup<FinishSetUI> {
public:
    static void Show(int theme, const RewardBatch& reward);

private:
    void Fill(int theme);
    const SceneObject& CellOf(std::size_t) const override { return rewardItem->Object(); }

    Handle<Image> themeImage, rewardItem;
    Handle<Text> nameText, rewardText;
    Handle<SceneObject> continueText;
    DESCRIBE(FinishSetUI, Popup, themeImage, rewardItem, nameText, rewardText, continueText)
};
