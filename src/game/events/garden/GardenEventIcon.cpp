#include "game/events/garden/GardenEventIcon.h"

#include "backend/VyrCore.h"
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/events/garden/GardenEventPanel.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/online/VyrController.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperEvent.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(GardenEventIcon)

namespace {
constexpr std::string_view tagPrefix = "garden_", bonusColor = "#138A13";

std::string PointIcon(int event) { return std::string(Constants::ID::GARDEN_EVENT_ICON_PREFIX) + std::to_string(event); }
}

void GardenEventIcon::OnCreated() {
    Register(this);
    GardenRun::ResumeEarlierRun();
    OfferIcon::OnCreated();
}

void GardenEventIcon::Begin() {
    Listen({QenMessageType::OnCompleteQuest, QenMessageType::OnConsumeItem, QenMessageType::OnBuyGardenObject,
            QenMessageType::OnEndGardenEvent, QenMessageType::OnBuyTimeGardenEvent, QenMessageType::OnRestartGardenEvent,
            QenMessageType::OnOpenTutorial, QenMessageType::OnCompleteTutorial});
    NewsQueue::onCollectNews->Add(this, &GardenEventIcon::AddNews);
    activeEvent = GardenRun::Active();
    CheckActivateEvent();
    LoadEventInfo();
}

// --- Starting a garden ---

void GardenEventIcon::CheckActivateEvent() {
    if (GardenRun::HasTime(activeEvent)) return;
    // A garden stays active until its last page was shown: see EndIfOver. Without a configuration, no page can be shown.
    if (const auto last = GardenRun::Active(); last && ConfigWrapperEventGarden::GetEventConfig(last->id)) return;
    GardenRun::EndActive();
    activeEvent = GardenRun::Next();
    if (!activeEvent) return;
    Sprite::Request("Garden_" + std::to_string(activeEvent->id) + ".png", [self = Handle(this), awaited = activeEvent](Sprite picture) {
        if (picture && self && self->activeEvent == awaited) self->StartEvent();
    });
}

void GardenEventIcon::StartEvent() {
    GardenRun::Begin(activeEvent);
    MessageManager::SendMessage({QenMessageType::OnStartGardenEvent});
    LoadEventInfo();
    NewsQueue::EventStarted(TutorialId(), NewsQueue::HasJustFinished(GardenRun::unlockQuest));
}

// After the garden's time is up, the panel opens once in each run of the game, while the player can still buy time or
// claim the final reward.
void GardenEventIcon::AddNews(std::vector<News>& news) const {
    if (!GardenRun::IsGoingOn(activeEvent)) return;
    const bool isIntroductionUnseen = NewsQueue::IsIntroductionUnseen(TutorialId(), TutorialId());
    if (GardenRun::HasTime(activeEvent)) {
        if (isIntroductionUnseen)
            news.push_back({.id = TutorialId(),
                            .until = 0,  // shown before all other events, because there are only a few gardens and the other events repeat
                            .tutorialId = TutorialId(),
                            .isTargetOpen = &GardenEventPanel::IsShowing,
                            .enter = [] { GardenEventPanel::Instance()->Show(); }});
    } else if (!isIntroductionUnseen && !*GardenEventPanel::hasShownEnd) {
        const auto open = [] { return GardenEventPanel::Instance()->Show(); };
        news.push_back({.id = "garden_end", .rank = News::Rank::End, .task = "garden_event_panel", .open = open});
    }
}

void GardenEventIcon::LoadEventInfo() {
    if (!activeEvent) activeEvent = GardenRun::Active();
    const bool isKnown = GardenRun::IsGoingOn(GardenRun::Active()) && ConfigWrapperEventGarden::GetEventConfig(GardenRun::Active()->id);
    Object().SetActive(isKnown);
    if (!isKnown) return ShowTags();
    const int event = activeEvent->id;
    SpriteController::ShowIcon(icon, "garden_event_icon_" + std::to_string(event));
    SpriteController::SubscribeDuplicateAssetKey(Constants::ID::GARDEN_POINT_ID, PointIcon(event));
    countDown->CountDownTo(activeEvent->endTimeStamp, ConfigWrapperEventGarden::GetEventConfig(event)->duration);
    hasCheckedLeaderboard = false;
    CheckGardenUnlockable();
    ShowTags();
}

void GardenEventIcon::CheckGardenUnlockable() {
    noti->Show(GardenRun::IsGoingOn(activeEvent) && GardenRun::CanBuySomething(*activeEvent) ? 1 : 0);
}

// Shows in the quest list how many points each quest gives. Only changes the tags when necessary, because each change redraws the list.
void GardenEventIcon::ShowTags() const {
    constexpr int fewest = 10;
    EventRewardData& tags = *QuestElement::eventRewardsData;
    const auto isShown = [&] { return std::ranges::any_of(tags.All(), [](const auto& tag) { return tag.first.starts_with(tagPrefix); }); };
    if (!GardenRun::HasTime(activeEvent)) {
        if (isShown()) tags.RemoveAllPrefix(tagPrefix);
        return;
    }
    const auto config = ConfigWrapperEventGarden::GetEventConfig(activeEvent->id);
    const std::string tag = std::string(tagPrefix) + std::to_string(activeEvent->id), bonus = tag + "_bonus";
    tags.Add(tag, EventReward(PointIcon(activeEvent->id), config->rateByExp, fewest));
    if (GardenRun::IsDoubled(activeEvent))
        tags.Add(bonus, EventReward(PointIcon(activeEvent->id), config->rateByExp, fewest, std::string(bonusColor)));
    else if (tags.Contains(bonus)) tags.Remove(bonus);
}

// --- Leaderboards ---

int GardenEventIcon::GetLeaderBoardIndex(std::int64_t days) {
    if (days >= 4 && days <= 10) return 1;
    if (days >= 14 && days <= 20) return 2;
    if (days >= 24 && days <= 27) return 3;
    return 0;
}

void GardenEventIcon::CheckLeaderBoard() {
    const auto run = GardenRun::Active();
    if (!GardenRun::IsGoingOn(run)) return;
    const int index = GetLeaderBoardIndex((TimeManager::UnixTimeNow() - run->startTimeStamp) / Utils::secondsADay);
    LeaderboardController::CheckActivateEvent("garden" + std::to_string(run->id) + "_" + std::to_string(index));
}

// --- Points ---

void GardenEventIcon::OnCompleteQuest(const std::string& quest) {
    GetPoint(quest);
    if (GardenRun::IsDoubled(activeEvent)) GetPoint(quest);
    CheckActivateEvent();
    CheckGardenUnlockable();
}

void GardenEventIcon::GetPoint(const std::string& quest) {
    const int points = GardenRun::HasTime(activeEvent) ? GardenRun::PointsOf(*activeEvent, quest) : 0;
    if (points == 0) return;
    activeEvent->currentPoint += points;
    DataController::SaveData(false);
    if (const auto row = QuestPanel::HasInstance() ? QuestPanel::Instance()->GetQuestElement(quest) : Handle<QuestElement>()) {
        for (const auto& board : DataWrapperEvent::GetActiveEvents())
            if (const auto running = LeaderboardController::GetLeaderBoardInstance(board->triggerPoint);
                running && board->triggerPoint.starts_with("garden")) {
                running->ProgressPropSpawn = &row->Object();
                break;
            }
        ItemProp::Spawn({{PointIcon(activeEvent->id), points}}, ItemProp::OnScreen(row->Object()), true);
    }
    MessageManager::SendMessage({QenMessageType::OnReceiveItem, Constants::ID::GARDEN_POINT_ID, points});
}

// --- Messages and the clock ---

void GardenEventIcon::HandleMessage(const Message& message) {
    switch (message.type) {
        case QenMessageType::OnCompleteQuest: return OnCompleteQuest(message.Get<std::string>(0));
        case QenMessageType::OnConsumeItem: return GardenRun::NoteSpending(message.Get<std::string>(0), message.Get<int>(1));
        case QenMessageType::OnBuyGardenObject: return CheckGardenUnlockable();
        case QenMessageType::OnOpenTutorial: return ReportTutorialStep(RunningTutorial::Name(), "Tut_zone_vuon");
        case QenMessageType::OnCompleteTutorial: return ReportTutorialStep(message.Get<std::string>(0), "Tut_zone_vuon_complete");
        case QenMessageType::OnRestartGardenEvent:
            activeEvent = GardenRun::Active();
            MessageManager::SendMessage({QenMessageType::OnStartGardenEvent});
            [[fallthrough]];
        default: LoadEventInfo();
    }
}

void GardenEventIcon::ReportTutorialStep(const std::string& tutorial, const std::string& step) const {
    if (activeEvent && tutorial == TutorialId()) VyrController::Instance()->LogFunnelFTUE(step);
}

void GardenEventIcon::Refresh() {
    GardenRun::ResumeEarlierRun();
    if (const auto run = GardenRun::Active(); run && run != activeEvent) {  // a garden was resumed, because the clock is right again
        activeEvent = run;
        LoadEventInfo();
    }
    ShowTags();
    if (!hasCheckedLeaderboard && VyrCore::Existing() && VyrCore::Existing()->IsLoggedIn()) {
        hasCheckedLeaderboard = true;
        CheckLeaderBoard();
    }
    EndIfOver();
}

// Usually, the garden ends when the panel shows its last page. If the player has not opened the panel since, the garden ends here, and
// NewsQueue shows that page. Waits while a popup is open or an object is being placed, because the panel may open again afterwards.
void GardenEventIcon::EndIfOver() {
    const GardenRun::State run = GardenRun::Active();
    if (!run || LockClick || UIHolder::Instance()->GetPopupActive() > 0 || GardenRun::PageOf(*run) != GardenRun::Page::End) return;
    GardenRun::EndActive();
    const std::string newsId = GardenRun::TutorialOf(run->id);
    activeEvent = nullptr;
    NewsQueue::EventEnded({.kind = "garden", .event = newsId, .nameKey = "name_garden_" + std::to_string(run->id), .details = ToJson(*run)},
                          newsId);
    MessageManager::SendMessage({QenMessageType::OnEndGardenEvent, run->isCompleted});
}

void GardenEventIcon::OnClick() {
    if (activeEvent && !LockClick && !NewsQueue::ShowUnseenIntroduction(TutorialId())) GardenEventPanel::Instance()->Show();
}
