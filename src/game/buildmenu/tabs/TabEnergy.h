// The page where the player gets energy: for gems, for an ad, as a gift of the tutorial, once a day after a first
// purchase, and for inviting a friend. Its cards are in its template.
#pragma once

#include "game/ads/ButtonWatchAds.h"
#include "game/shell/kit/TimeLeft.h"

class TabEnergy : public Component, public IMessageHandle {
public:
    static constexpr int FIRST_IAP_DAILY_ENERGY = 30;

    void CheckButtonAds();
    void OnClickFreeEnergy();  // the tutorial's gift, given only once
    void OnEarnReward();
    void OnUserCloseAds();
    void OnClickFreeFirstIAPEnergy();
    void OnClickInviteFriend();

    void HandleMessage(const Message&) override { ShowFirstIAP(); }
    void OnEnabled() override;
    void OnFirstFrame() override;

private:
    bool IsGiftDue() const;
    void GrantFreeEnergy(std::string source, std::string_view group);
    void ShowFirstIAP();

    Handle<SceneObject> elementHolder;
    Handle<SceneObject> adsBuyEnergyBtn, btnAdsFree;
    Handle<ButtonWatchAds> btnAds;
    Handle<Text> textAdsBuyEnergy, textAdsRemain;
    Handle<SceneObject> elementFirstIAP, btnClaimFirstIAP, btnOfferFirstIAP;
    Handle<TimeLeft> textCountDownFirstIAP;
    Handle<SceneObject> inviteFriendBtn;
    int adsEnergyAmount = 0;
    bool hasGivenGift = false;
    DESCRIBE(TabEnergy, Component, elementHolder, adsBuyEnergyBtn, btnAdsFree, btnAds, textAdsBuyEnergy, textAdsRemain, elementFirstIAP,
             btnClaimFirstIAP, btnOfferFirstIAP, textCountDownFirstIAP, inviteFriendBtn, OnClickFreeEnergy, OnEarnReward, OnUserCloseAds,
             OnClickFreeFirstIAPEnergy, OnClickInviteFriend)
};
