// One of several items that a building level, a bridge or a harvest costs. Shows how many the player has, with buttons to pay, to buy
// the missing ones for gems, or to find them. Paid items stay paid when the popup is closed.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/IMessageHandle.h"
#include "game/shell/missing/MissingPrice.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class RequirementRow : public Component, public IMessageHandle {
public:
    void Init(const CountObject& newCost, bool isPaid, std::function<void()> onPaid);
    void OnClickUse();
    void OnClickUseGem();
    void OnClickFindSource();
    // For tutorials: pays with whatever amount the player has.
    void ForceUpgrade();

    const std::string& ID() const { return cost.id; }
    int Requirement() const { return cost.count; }
    bool IsCompleted() const { return isCompleted; }
    bool HasEnoughItem() const { return Missing() == 0; }
    SceneObject& FindButton() const { return *btnSearch; }
    SceneObject& UseButton() const { return *btnUse; }
    SceneEvent onFind;

    void HandleMessage(const Message&) override { UpdateButtons(); }
    void OnEnabled() override;

private:
    int Missing() const;
    MissingPrice GemPrice() const;
    void UpdateButtons();
    void HandOver(int amount);

    Handle<Image> icon;
    Handle<Text> textName;
    Handle<Text> textQuantity;
    Handle<Text> textGem;
    Handle<SceneObject> btnUse;
    Handle<SceneObject> btnUseGem;
    Handle<SceneObject> btnSearch;
    Handle<SceneObject> tickComplete;
    Handle<SceneObject> btnCannotBuy;
    Handle<SceneObject> panelSaleMiniEvent;  // only rows with this panel take part in discounts
    Handle<Text> textGemPresale;
    Sound finishGemClip;

    CountObject cost;
    int shownPrice = 0;  // in gems
    bool isCompleted = false;
    std::function<void()> onCompleted;
    DESCRIBE(RequirementRow, Component, icon, textName, textQuantity, textGem, btnUse, btnUseGem, btnSearch, tickComplete, btnCannotBuy,
             panelSaleMiniEvent, textGemPresale, finishGemClip, onFind, OnClickUse, OnClickUseGem, OnClickFindSource)
};
