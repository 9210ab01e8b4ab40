// A price that is paid by watching a video, or with a ticket in its place. The button grants nothing: its owner wires
// the reward to `onCompleteWatchAds`, and hides it below its `UnlockLevel`.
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
    std::string adsName;                 // its placement
    SceneEvent onCompleteWatchAds;       // the reward is due: the video was watched, or a ticket spent
    SceneEvent onUseTicket;              // after that, when it was a ticket
    SceneEvent onCloseAds;               // the video is gone, watched or not
    SceneEvent onMoreOfferIfLackTicket;  // the player is led away to the tickets
    // The last ticket is followed by an offer of more. True again whenever the button is shown.
    bool CanOpenBuyTicketUI = true;

    static int GetUnlockLevel(std::string_view adsName);  // 0 where none is set
    int UnlockLevel() const { return GetUnlockLevel(adsName); }

    void OnClick();
    // Shows the film while a video can be watched and the player has no ticket, else the ticket.
    void CheckStatus();
    void OpenBuyTicketUI();
    // Grey and deaf while its owner has nothing to give.
    void SetUsable(bool usable);

    void OnEnabled() override;
    void HandleMessage(const Message&) override { CheckStatus(); }

private:
    void SpendTicket();
    void WatchVideo();
    Routine WaitReactivatePanelAds();

    Handle<SceneObject> panelAds;
    Handle<SceneObject> panelTicket;
    RoutineHandle routineWaitReactivatePanelAds;
    static inline PerRun<std::vector<AdsConfig>> unlockLevels;
    DESCRIBE(ButtonWatchAds, Component, adsName, panelAds, panelTicket, onCompleteWatchAds, onUseTicket, onCloseAds,
             onMoreOfferIfLackTicket, OnClick, CheckStatus)
};
