// Button for paying with a video or a ticket. The button grants nothing itself: its owner connects the reward to
// `onCompleteWatchAds`, and hides the button below its `UnlockLevel`.
//
//     <object name="Watch" template="kit/WatchAdButton">
//         <ButtonWatchAds adsName="reduce_time"><on event="onCompleteWatchAds" target="#Workshop" do="OnWatched"/></ButtonWatchAds>
//     </object>
#pragma once

#include "game/catalog/offers/AdsConfig.h"
#include "game/core/IMessageHandle.h"
#include "runtime/base/Run.h"
#include "runtime/scene/SceneEvent.h"

class ButtonWatchAds : public Component, public IMessageHandle {
public:
    std::string adsName;                 // the placement
    SceneEvent onCompleteWatchAds;       // raised when the video was watched or a ticket spent: give the reward; it is saved at once
    SceneEvent onUseTicket;              // raised after onCompleteWatchAds if a ticket was spent
    SceneEvent onCloseAds;               // raised when the video has ended, watched or not
    SceneEvent onMoreOfferIfLackTicket;  // raised before the build menu opens with the ticket offers
    // Whether to offer more tickets after the last one is spent. Reset whenever the button is shown.
    bool CanOpenBuyTicketUI = true;

    static int GetUnlockLevel(std::string_view adsName);  // 0 if none is set
    int UnlockLevel() const { return GetUnlockLevel(adsName); }

    void OnClick();
    // Shows the video icon if the player has no ticket, may watch more videos here today, and a video is ready; otherwise the ticket icon.
    void CheckStatus();
    void OpenBuyTicketUI();
    // Enables or disables the button, for example when its owner has nothing to give.
    void SetUsable(bool usable);

    void OnEnabled() override;
    void HandleMessage(const Message&) override { CheckStatus(); }

private:
    void SpendTicket();
    void WatchVideo();
    Routine WaitReactivatePanelAds();

    Handle<SceneObject> panelAds;
    Handle<SceneObject> panelTicket;
    // False in minigames, where the build menu with the ticket offers cannot open. Without a video, a tap then only shows a message.
    bool offersTickets = true;
    RoutineHandle routineWaitReactivatePanelAds;
    static inline PerRun<std::vector<AdsConfig>> unlockLevels;
    DESCRIBE(ButtonWatchAds, Component, adsName, panelAds, panelTicket, offersTickets, onCompleteWatchAds, onUseTicket, onCloseAds,
             onMoreOfferIfLackTicket, OnClick, CheckStatus)
};
