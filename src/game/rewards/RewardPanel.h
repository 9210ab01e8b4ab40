// "You got": a row of rewards and one button. They are owed from the call on, and paid when the panel closes.
//
//     RewardPanel::Show({items, "tribal_order"}, [view] { if (view) view->Refresh(); });
#pragma once

#include "game/rewards/RewardPopup.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"

class RewardPanel : public RewardPopup<RewardPanel> {
public:
    // `onClose` runs once, after the payment, unless the scene ends first. It only refreshes views: mark a claim before the call.
    static void Show(const Reward& reward, std::function<void()> onClose = {});
    // For what has been owed for a while. What the next island has paid meanwhile is not shown again.
    static void ShowOwed(const RewardBatch& batch, std::function<void()> onClose = {});
    // For what Rewards::Give has given already: it is only shown, and flies.
    static void ShowGiven(std::vector<CountObject> items, std::function<void()> onClose = {});

private:
    void Fill();
    const SceneObject& CellOf(std::size_t index) const override { return elementHolder->Child(index); }

    Template elementTemplate;
    Handle<SceneObject> elementHolder;
    Handle<ScrollView> scrollView;
    Sound appearClip;
    DESCRIBE(RewardPanel, Popup, elementTemplate, elementHolder, scrollView, appearClip)
};
