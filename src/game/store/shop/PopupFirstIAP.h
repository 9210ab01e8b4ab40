// Popup for the first-purchase bonus. Before the purchase, it explains the bonus and opens the shop; afterwards, it shows the thanks.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/base/Event.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Text.h"

class PopupFirstIAP : public BasePopup<PopupFirstIAP> {
public:
    // If no popup can be shown now, it opens on the next island. The thanks are shown only once.
    static void Show(std::function<void()> afterOffer = {});
    static void QueueShow(std::string_view taskName);
    static void ShowIfPostponed();
    // Returns true only once, if the bonus is available. Called when the shop or a sale was closed, to open this popup next.
    static bool TakeAutoOpen();
    // Raised when the thanks are shown, so that open offers close.
    static inline PerRun<Event<>> onThanks;

    void OnClickGoToShop();
    void OnClickElement(int index);
    void OnFrame() override;

private:
    void Enable();
    void OnTweenComplete() override;

    Handle<SceneObject> popupOffer, popupBought;
    std::vector<Handle<SceneObject>> elements;
    Handle<SceneObject> panelRewardDes;
    Handle<Text> textRewardDes;
    Sound rewardClip;
    std::function<void()> onClose;
    DESCRIBE(PopupFirstIAP, Popup, popupOffer, popupBought, elements, panelRewardDes, textRewardDes, rewardClip, OnClickGoToShop,
             OnClickElement)
};
