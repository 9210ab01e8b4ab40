// Popup of a treasure chest. Shows its possible contents, their chances behind an info button, and two ways to open
// it: the price, or videos that lower it. Then OpenChest takes the popup's place.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/catalog/island/ResourceData.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/kit/PriceButton.h"
#include "game/shell/popups/Popup.h"
#include "game/treasures/WatchedAds.h"
#include "game/treasures/chests/OpenChest.h"

// How one kind of chest looks in the popup.
struct ChestLook {
    std::string id;
    Sprite picture;
    Color glow;
    FIELDS(ChestLook, id, picture, glow)
};

class OpenChestPanel : public BasePopup<OpenChestPanel>, public IMessageHandle {
public:
    // `onOpen` is called once, when the chest is paid.
    void Show(const Record<ResourceState>& resourceState, std::function<void()> onOpen, std::function<void()> onClosed);
    void PopupGiftInit(const std::vector<CountObject>& rewards);
    int GetPriceSubtractByAdsWatched(int originPrice) const { return watched.Reduce(originPrice); }

    void OnClickOpen();
    void OnWatchAds();
    void ShowInfo() { popupInfo->SetActive(!popupInfo->IsActiveSelf()); }
    void Close() { RunTweenClosePopup(); }

    void HandleMessage(const Message&) override { Close(); }  // a tutorial starts
    void OnEnabled() override;

private:
    void InitPanel(const ResourceData& chest);
    void ShowContents(const ResourceData& chest);
    void ShowPrice();
    int Missing() const;
    void OfferWhatIsMissing();
    void CheckSpawnTut();
    void OnTweenComplete() override;

    std::vector<ChestLook> looks;  // in the order of the skins; the first one is also used for unknown chests
    Handle<Text> textTitle, textAds;
    Handle<Image> picture, fxChest;
    Handle<SceneObject> bubbles, elements;  // one child for each set of rewards
    Handle<SceneObject> popupInfo;
    Handle<PriceButton> openChestBtn;
    Handle<ButtonWatchAds> btnAds;
    Handle<OpenChest> popupOpen;
    Sound openClip;

    std::function<void()> openChest;  // empty once it is paid
    std::function<void()> onClose;
    CountObject cost;
    WatchedAds watched;
    int boxId = 0;
    Handle<PassiveTutorialObject> tutObject;
    DESCRIBE(OpenChestPanel, Popup, looks, textTitle, textAds, picture, fxChest, bubbles, elements, popupInfo, openChestBtn, btnAds,
             popupOpen, openClip, OnClickOpen, OnWatchAds, ShowInfo, Close)
};
