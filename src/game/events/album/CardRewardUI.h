// The popup in which card packs are opened. A tap opens a pack and reveals its cards, the next tap moves them to the album.
// The cards belong to the player before the first tap. If there are three packs or more, a button shows all cards at once.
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
    void AutoClose() override {}  // stays open, so that the player sees the cards

    void OnDisabled() override;

private:
    void ExecuteShow();  // shows the next pack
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
    std::vector<CardConfig> listCardsEarn;  // the cards shown, in the first elements of spawnedCards
    std::vector<Handle<CardRewardElement>> spawnedCards;
    DESCRIBE(CardRewardUI, Popup, cardTemplate, cardContainer, tapToContinue, tapToOpen, skipButton, title, animUnPack, scrollView,
             openPackClip, showCardClip, collectCardClip, OnClickOpen, OnClickSkip)
};
