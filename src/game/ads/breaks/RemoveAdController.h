// HUD button that opens the offer to remove interstitials. It appears with the first automatic interstitial, and is hidden when the player
// buys something. After a scene change, it is shown only if the player has closed the offer before.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Singleton.h"

class RemoveAdController : public Component, public Singleton<RemoveAdController>, public IMessageHandle {
public:
    // Shows the button if the player gets interstitials.
    void ShowBtn();
    void OnClickBtn();

    // Opens the offer automatically, from the popup queue (QueueShowManager).
    static void ShowPanel();
    static bool IsPopupInactive();

    void OnEnabled() override;
    void HandleMessage(const Message&) override { btnRemoveAd->SetActive(false); }

private:
    Handle<SceneObject> btnRemoveAd;
    Handle<SceneObject> btnStatus;
    DESCRIBE(RemoveAdController, Component, btnRemoveAd, btnStatus, OnClickBtn)
};
