// The bubble above a tree or rock that was tapped: what it costs, or what keeps it locked. Another tap on it, or on the
// thing itself, confirms, also behind something if the first one went there. A tap elsewhere makes it pale: then one tap
// wakes it, and the next confirms.
//
// There is one for all that asks so (resources, bridges, plots), made at its first use. As long as
// it is shown, its owner is chosen.
#pragma once

#include "game/core/CountObject.h"
#include "game/core/IMessageHandle.h"
#include "game/island/ITouchableGridObject.h"
#include "runtime/scene/Collider.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/CanvasGroup.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

struct HarvestOffer {
    Handle<SceneObject> target;
    Vector3 place;                    // in the world
    Handle<Collider> sourceCollider;  // where a tap counts like one on the bubble
    CountObject cost;
    bool isReducible = true;  // by the event that makes harvests cheaper
    int unlockLevel = 0;
    std::string unlockQuest;
    std::function<void()> onClick;  // confirmed
};

class SharedHarvestMineralUI : public Component, public Singleton<SharedHarvestMineralUI>, public IMessageHandle {
public:
    static SharedHarvestMineralUI& Get();

    void Show(HarvestOffer newOffer);
    bool IsShownFor(const SceneObject& target) const { return Object().IsActive() && offer.target.Peek() == &target; }
    void OnClick();
    // The next tap confirms.
    void Activate();
    void Deactivate();

    // False for a moment after a tap on it, so that the same tap reaches nothing behind it.
    bool CanClick() const { return canClick; }
    void SetCanClick(bool can) { canClick = can; }

    void HandleMessage(const Message& message) override;
    void OnCreated() override { Register(this); }
    void OnEnabled() override;
    void OnFrame() override;
    void OnLateFrame() override;
    void OnDisabled() override;

private:
    Handle<IOutlineGridObject> Owner() const;
    bool IsLevelReached() const;
    bool IsUnlocked() const;
    void ShowLock();
    CountObject Price() const;
    void ShowPrice();
    void ShowWhetherAffordable();
    void DeactivateWhenTouchedElsewhere();
    bool IsUnderPointer() const;
    Vector2 KeptOnScreen(Vector2 tip) const;
    void Hide() { Object().SetActive(false); }

    Handle<SceneObject> bubble;
    Handle<CanvasGroup> group;
    Handle<SceneObject> panelLock;
    Handle<SceneObject> panelUnlock;
    Handle<SceneObject> panelSale;
    Handle<Image> bubbleImage;
    Handle<Image> costImage;
    Handle<Text> textAmount;
    Handle<Text> textAmountPresale;
    Handle<Text> textLock;
    Sprite bubbleGreen;
    Sprite bubbleRed;

    HarvestOffer offer;
    bool isActive = false;
    bool activateThisFrame = false;
    bool canClick = true;
    float timer = 0;  // until it goes by itself
    DESCRIBE(SharedHarvestMineralUI, Component, bubble, group, panelLock, panelUnlock, panelSale, bubbleImage, costImage, textAmount,
             textAmountPresale, textLock, bubbleGreen, bubbleRed, OnClick)
};
