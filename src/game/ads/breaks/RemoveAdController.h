// The HUD's way to the offer of playing without interstitials. It is there from the first one on, until the player buys something.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Singleton.h"

class RemoveAdController : public Component, public Singleton<RemoveAdController>, public IMessageHandle {
public:
    // For a player who gets interstitials.
    void ShowBtn();
    void OnClickBtn();

    // The offer comes unasked, as a command of the popup queue.
    static void ShowPanel();
    static bool IsPopupInactive();

    void OnEnabled() override;
    void HandleMessage(const Message&) override { btnRemoveAd->SetActive(false); }

private:
    Handle<SceneObject> btnRemoveAd;
    Handle<SceneObject> btnStatus;
    DESCRIBE(RemoveAdController, Component, btnRemoveAd, btnStatus, OnClickBtn)
};
