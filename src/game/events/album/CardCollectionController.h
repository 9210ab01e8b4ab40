// The card album's icon in the HUD. It begins and ends the album, hands out the packs of finished quests, and has packs opened and
// full themes celebrated when their turn has come.
#pragma once

#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardCollection.h"
#include "game/offers/OfferIcon.h"
#include "game/reminders/CardAlbum.h"
#include "game/rewards/CardDealer.h"
#include "game/rewards/CardPackOpener.h"
#include "game/shell/EventTutorialActions.h"
#include "game/story/Herald.h"
#include "runtime/scene/Singleton.h"

class CardCollectionController : public OfferIcon,
                                 public Singleton<CardCollectionController>,
                                 public CardAlbum,
                                 public CardDealer,
                                 public CardPackOpener,
                                 public EventTutorialActions {
public:
    void OnClickIcon();
    // Opens what the player holds, behind all talks that wait, or celebrates what is full. Packs wait until he has heard of the album.
    void UnPack() override;
    // The same, once no popup is open.
    void CheckUnPack();
    // The badge tells of cards that have not been looked at, and of packs that wait.
    void CheckNotiActive();
    void FinishEvent();

    bool HasPagesToFill() const override { return CardCollection::IsActive() && !CardCollection::IsAlbumComplete(); }
    std::vector<Card> GenerateCardsFromPack(int pack) override;
    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;
    void HandleMessage(const Message& message) override;

protected:
    void Begin() override;
    void Refresh() override;

private:
    void StartEvent(bool isPlayersDoing);
    void TellNews(std::vector<News>& news) const;
    void Arm();
    void GivePacksOf(const std::string& quest);
    void CelebrateThemes();
    Routine UnPackWhenFree();

    bool isArmed = false;
    RoutineHandle unpacking;
    DESCRIBE(CardCollectionController, OfferIcon, OnClickIcon)
};
