// The winter board. Its buttons open the shop for points, the purchase of throws and, from the fourth day on, a sale of throws.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/events/boards/DiceBoardUI.h"

class LiveopsDiceNoelMainUI : public DiceBoardUI, public IMessageHandle {
public:
    void OnClickBuyRoll();
    void OnClickMilestoneUI();
    void OnClickSale();

    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    DiceEvent& Board() const override;
    void OnLackThrow() override { OnClickBuyRoll(); }
    void Refresh() override;
    std::vector<std::pair<std::string, Handle<SceneObject>>> RewardTargets() const override;
    void CloseOwnPopups() override;

private:
    void CheckSaleActive();

    Handle<SceneObject> btnMileStone, btnSale;
    Handle<Badge> notiMilestone;
    Handle<Text> textPoint;
    Handle<TimeLeft> textCountDownSale;
    DESCRIBE(LiveopsDiceNoelMainUI, DiceBoardUI, btnMileStone, btnSale, notiMilestone, textPoint, textCountDownSale, OnClickBuyRoll,
             OnClickMilestoneUI, OnClickSale)
};
