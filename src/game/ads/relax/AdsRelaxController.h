// HUD button that opens the AdsRelaxPanel. It is visible from a certain level on, and shows a badge each day until it is tapped.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Singleton.h"

class AdsRelaxController : public Component, public Singleton<AdsRelaxController>, public IMessageHandle {
public:
    static constexpr IntPreference watchedCount{"ads_relax_count", 0};  // videos watched on the day when the panel was last used

    static void NoteWatched(int count);  // saves the count for today, even if the panel was opened yesterday

    // Also called by other features that open the panel.
    void OnClickBtnAdsRelax();

    void OnCreated() override;
    void OnEnabled() override;
    void HandleMessage(const Message&) override { ShowWhenUnlocked(); }

private:
    void ShowWhenUnlocked();
    void OnNewDay();

    Handle<SceneObject> btnAdsRelax;
    Handle<SceneObject> iconStatus;
    DESCRIBE(AdsRelaxController, Component, btnAdsRelax, iconStatus, OnClickBtnAdsRelax)
};
