// The gem shop. It replaces the HUD and has its own gem counter, which counts up when a purchase arrives.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/rewards/HudCounter.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class ShopPanel : public BasePopup<ShopPanel>, public IMessageHandle {
public:
    // Does nothing if the shop is already open.
    void Show(std::function<void()> afterClosing = {});
    static void StaticShow() { Instance()->Show(); }
    SceneObject& GemIcon() const { return *gemIcon; }

    void OnClickClose() override;
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    void OnTweenComplete() override;

    Handle<SceneObject> gemIcon;
    Handle<Text> textGem;
    Handle<SceneObject> removeAdsPanel;  // for players who have bought nothing yet
    Sound openClip, closeClip;
    std::function<void()> onClose;
    HudCounter gems{*this, [this](int value) { textGem->SetText(std::to_string(value)); }};
    DESCRIBE(ShopPanel, Popup, gemIcon, textGem, removeAdsPanel, openClip, closeClip)
};
