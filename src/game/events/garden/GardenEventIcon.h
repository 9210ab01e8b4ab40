// The garden event's icon in the HUD. It begins the next garden when its time has come, turns finished quests into points,
// and closes a garden's books when no more time can be bought for it.
#pragma once

#include "game/events/garden/GardenRun.h"
#include "game/offers/OfferIcon.h"
#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/story/Herald.h"
#include "runtime/scene/Singleton.h"
#include "runtime/ui/Image.h"

class GardenEventIcon : public OfferIcon, public Singleton<GardenEventIcon> {
public:
    void OnClick();
    void CheckActivateEvent();
    void LoadEventInfo();
    void CheckGardenUnlockable();  // the badge tells that something can be bought

    // The leaderboard of a stage of the garden, by whole days since its start; 0 is none.
    static int GetLeaderBoardIndex(std::int64_t days);
    // Asks for that of the running garden. Each opens once.
    static void CheckLeaderBoard();

    bool LockClick = false;  // an object has just been placed, and the panel is on its way back

    void HandleMessage(const Message& message) override;
    void OnCreated() override;

protected:
    void Begin() override;
    void Refresh() override;

private:
    void StartEvent();
    void TellNews(std::vector<News>& news) const;
    std::string Lesson() const { return GardenRun::LessonOf(activeEvent->id); }
    void EndIfOver();
    void GetPoint(const std::string& quest);
    void OnCompleteQuest(const std::string& quest);
    void ShowTags() const;
    void ReportLesson(const std::string& tutorial, const std::string& step) const;

    GardenRun::State activeEvent;  // ahead of the save while its picture is awaited
    bool hasAskedForBoard = false;
    Handle<Image> icon;
    Handle<TimeLeft> countDown;
    Handle<Badge> noti;
    DESCRIBE(GardenEventIcon, OfferIcon, icon, countDown, noti, OnClick)
};
