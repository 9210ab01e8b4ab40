// Icon of the card album in the HUD. Starts and ends the album, gives card packs for finished quests, and shows the
// popups for opened packs and complete themes.
#pragma once

#include "game/events/album/CardAlbumRun.h"
#include "game/events/album/CardCollection.h"
#include "game/offers/OfferIcon.h"
#include "game/rewards/CardAlbum.h"
#include "game/shell/EventTutorialActions.h"
#include "game/story/NewsQueue.h"
#include "runtime/scene/Singleton.h"

class CardCollectionController : public OfferIcon,
                                 public Singleton<CardCollectionController>,
                                 public CardAlbum,
                                 public EventTutorialActions {
public:
    void OnClickIcon();
    // Opens the player's packs after everything else in the popup queue or, if there are no packs, shows complete
    // themes. Waits until the player has seen the album's introduction.
    void UnPack() override;
    // Calls UnPack as soon as no popup is open.
    void CheckUnPack();
    // Shows the badge if there are new cards or unopened packs.
    void CheckNotiActive();
    void FinishEvent();

    bool HasPagesToFill() const override { return CardCollection::IsActive() && !CardCollection::IsAlbumComplete(); }
    void PerformTutorialAction(std::string_view action, std::function<void(SceneObject&)> pointAt) override;
    void HandleMessage(const Message& message) override;

protected:
    void Begin() override;
    void Refresh() override;

private:
    void StartEvent(bool isPlayersDoing);
    void AddNews(std::vector<News>& news) const;
    void ActivateAlbum();
    void GivePacksOf(const std::string& quest);
    void ClaimCompleteThemes();
    Routine UnPackWhenFree();

    bool isActivated = false;
    RoutineHandle unpacking;
    DESCRIBE(CardCollectionController, OfferIcon, OnClickIcon)
};
