// The HUD's way to the daily ladder of rewards for videos. It appears at the ladder's level, and calls the player once a day.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/save/PlayerPrefController.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Singleton.h"

class AdsRelaxController : public Component, public Singleton<AdsRelaxController>, public IMessageHandle {
public:
    static constexpr IntPreference watchedCount{"ads_relax_count", 0};  // on the day on which the ladder was last used

    static void NoteWatched(int count);  // today, though the ladder may be open since yesterday

    // Also for other features that send the player there.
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
