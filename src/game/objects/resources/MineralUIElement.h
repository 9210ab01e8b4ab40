// One of several things that a harvest costs: how many the player has, and a button to hand them over, or to buy the rest
// with gems. What was handed over stays so, also when the popup is closed.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class MineralUIElement : public Component, public IMessageHandle {
public:
    void Init(const CountObject& newCost, bool isPaid, std::function<void()> onHandedOver);
    void OnClickUse();
    void OnClickUseGem();
    void OnClickFindSource();

    void HandleMessage(const Message&) override { UpdateButtons(); }
    void OnEnabled() override;
    void OnDisabled() override;

private:
    int Missing() const;
    int GemPrice() const;
    void UpdateButtons();
    void HandOver();

    Handle<Image> icon;
    Handle<Text> textName;
    Handle<Text> textQuantity;
    Handle<Text> textGem;
    Handle<SceneObject> btnUse;
    Handle<SceneObject> btnUseGem;
    Handle<SceneObject> btnSearch;
    Handle<SceneObject> tickComplete;
    Sound finishGemClip;

    CountObject cost;
    bool isCompleted = false;
    std::function<void()> onCompleted;
    DESCRIBE(MineralUIElement, Component, icon, textName, textQuantity, textGem, btnUse, btnUseGem, btnSearch, tickComplete, finishGemClip,
             OnClickUse, OnClickUseGem, OnClickFindSource)
};
