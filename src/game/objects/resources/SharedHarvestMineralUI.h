// Bubble above a tapped tree or rock: shows its price, or why it is locked. A second tap, on the bubble or on the object, confirms. A
// tap elsewhere makes the bubble pale; then one tap activates it again, and the next one confirms.
//
// One bubble serves all kinds of objects (resources, bridges, plots). It is created on first use. While it is shown, its object is
// outlined.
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
    Vector3 place;                    // world position of the bubble
    Handle<Collider> sourceCollider;  // a tap on it counts as a tap on the bubble
    CountObject cost;
    bool isReducible = true;  // by the mini event that makes harvests cheaper
    int unlockLevel = 0;
    std::string unlockQuest;
    std::function<void()> onClick;  // called when the player confirms
};

class SharedHarvestMineralUI : public Component, public Singleton<SharedHarvestMineralUI>, public IMessageHandle {
public:
    static SharedHarvestMineralUI& Get();

    void Show(HarvestOffer newOffer);
    bool IsShownFor(const SceneObject& target) const { return Object().IsActive() && offer.target.Peek() == &target; }
    void OnClick();
    // Afterwards, the next tap confirms.
    void Activate();
    void Deactivate();
    // Activates a bubble that has opened automatically. Until the player taps it, another suggestion may replace it.
    void ActivateAsSuggestion();
    bool IsSuggestion() const { return isSuggestion; }

    // False until the next frame after a tap on the bubble, so that the same tap does not reach an object behind it.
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
    Vector2 ClampToScreen(Vector2 tip) const;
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
    bool isSuggestion = false;
    bool canClick = true;
    float timer = 0;  // seconds until the bubble closes automatically
    DESCRIBE(SharedHarvestMineralUI, Component, bubble, group, panelLock, panelUnlock, panelSale, bubbleImage, costImage, textAmount,
             textAmountPresale, textLock, bubbleGreen, bubbleRed, OnClick)
};
