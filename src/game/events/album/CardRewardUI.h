// Card packs are opened: a tap tears one, its cards turn over, the next tap puts them into the album. They are the player's from
// before the first tap; who has three packs or more may see all cards at once.
#pragma once

#include "game/events/album/CardCollection.h"
#include "game/events/album/CardRewardElement.h"
#include "game/shell/popups/Popup.h"
#include "runtime/animation/Puppet.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/ScrollView.h"

class CardRewardUI : public BasePopup<CardRewardUI> {
public:
    void UnPack(std::vector<CardCollection::DrawnPack> packs);
    void OnClickOpen();
    void OnClickClose() override;
    void OnClickSkip();
    void AutoClose() override {}  // the packs are open by now, and want to be seen

    void OnDisabled() override;

private:
    void ExecuteShow();  // the next pack
    void LayOut(std::vector<CardConfig> cards);
    void ShowHints(bool canOpen, bool canContinue);
    void RevealCards(bool atOnce);
    Routine ShowPack(int packId);
    Routine TearOpen();
    Routine OfferToContinue();
    void OnTweenComplete() override;

    Template cardTemplate;
    Handle<SceneObject> cardContainer, tapToContinue, tapToOpen, skipButton, title;
    Handle<Puppet> animUnPack;
    Handle<ScrollView> scrollView;
    Sound openPackClip, showCardClip, collectCardClip;
    std::deque<CardCollection::DrawnPack> showQueue;
    std::vector<CardConfig> listCardsEarn;  // on display, in the first of spawnedCards
    std::vector<Handle<CardRewardElement>> spawnedCards;
    DESCRIBE(CardRewardUI, Popup, cardTemplate, cardContainer, tapToContinue, tapToOpen, skipButton, title, animUnPack, scrollView,
             openPackClip, showCardClip, collectCardClip, OnClickOpen, OnClickSkip)
};
