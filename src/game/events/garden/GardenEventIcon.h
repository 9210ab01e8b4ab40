// Icon of the garden event in the HUD. Starts the next garden when it is due, gives points for finished quests, and
// ends a garden when no more time can be bought for it.
#pragma once

#include "game/events/garden/GardenRun.h"
#include "game/offers/OfferIcon.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/story/NewsQueue.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Image.h"

class GardenEventIcon : public OfferIcon, public Singleton<GardenEventIcon> {
public:
    void OnClick();
    void CheckActivateEvent();
    void LoadEventInfo();
    void CheckGardenUnlockable();  // shows the badge if the player can buy something

    // Returns the number of the garden's leaderboard, by whole days since the garden's start; 0 for none.
    static int GetLeaderBoardIndex(std::int64_t days);
    // Asks the backend for the current leaderboard of the running garden. Each one starts only once.
    static void CheckLeaderBoard();

    bool LockClick = false;  // ignores taps after an object has been placed, until the panel is back

    void HandleMessage(const Message& message) override;
    void OnCreated() override;

protected:
    void Begin() override;
    void Refresh() override;

private:
    void StartEvent();
    void AddNews(std::vector<News>& news) const;
    std::string TutorialId() const { return GardenRun::TutorialOf(activeEvent->id); }
    void EndIfOver();
    void GetPoint(const std::string& quest);
    void OnCompleteQuest(const std::string& quest);
    void ShowTags() const;
    void ReportTutorialStep(const std::string& tutorial, const std::string& step) const;

    GardenRun::State activeEvent;  // not in the save yet while its picture is loading
    bool hasCheckedLeaderboard = false;
    Handle<Image> icon;
    Handle<TimeLeft> countDown;
    Handle<Badge> noti;
    DESCRIBE(GardenEventIcon, OfferIcon, icon, countDown, noti, OnClick)
};
