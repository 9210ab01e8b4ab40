// Full-screen in-house ad. It can be closed when its countdown has ended, even if its file is missing. A tap opens
// the page of the advertised game.
#pragma once

#include "game/ads/AdCountdown.h"
#include "game/ads/inhouse/VyrAdsStore.h"
#include "game/ads/requests/IAdsInterface.h"
#include "game/shell/platform/SystemDialog.h"

class InhouseAdScreen : public SystemDialog {
public:
    void Init(VyrAdsData ad, AdAction whenWatched, AdAction whenClosed);
    void OnClickAds();
    void OnClickClose();

    void OnFirstFrame() override;

protected:
    virtual void ShowFile([[maybe_unused]] const std::filesystem::path& file) {}

private:
    Routine CountDown();

    Handle<AdCountdown> countdown;
    Handle<SceneObject> closeBtn;
    Handle<SceneObject> installBtn;
    float waitTime = 0;
    VyrAdsData adsData;
    AdAction onUserEarnedReward, onClose;
    DESCRIBE(InhouseAdScreen, SystemDialog, countdown, closeBtn, installBtn, waitTime, OnClickAds, OnClickClose)
};
