#include "game/events/garden/GardenEventIcon.h"

#include "backend/VyrCore.h"
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/events/garden/GardenEventPanel.h"
#include "game/liveops/backend/LeaderboardController.h"
#include "game/liveops/line/OpenInTurn.h"
#include "game/online/VyrController.h"
#include "game/quests/main/QuestPanel.h"
#include "game/rewards/ItemProp.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperEvent.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/sprites/SpriteController.h"
#include "game/story/TutorialController.h"

REGISTER(GardenEventIcon)

namespace {
constexpr std::string_view tagPrefix = "garden_", bonusColor = "#138A13";

std::string PointIcon(int event) { return std::string(Constants::ID::GARDEN_EVENT_ICON_PREFIX) + std::to_string(event); }
}

void GardenEventIcon::OnCreated() {
    Register(this);
    OfferIcon::OnCreated();
}

void GardenEventIcon::Begin() {
    Listen({QenMessageType::OnCompleteQuest, QenMessageType::OnConsumeItem, QenMessageType::OnBuyGardenObject,
            QenMessageType::OnEndGardenEvent, QenMessageType::OnBuyTimeGardenEvent, QenMessageType::OnRestartGardenEvent,
            QenMessageType::OnOpenTutorial, QenMessageType::OnCompleteTutorial});
    activeEvent = GardenRun::Active();
    if (GardenRun::HasTime(activeEvent)) Introduce();  // to who was interrupted
    CheckActivateEvent();
    LoadEventInfo();
}

// --- A garden begins ---

void GardenEventIcon::CheckActivateEvent() {
    if (GardenRun::IsAsleep() || GardenRun::HasTime(activeEvent)) return;
    // One that the configuration no longer knows has no last page.
    if (GardenRun::IsGoingOn(activeEvent) && ConfigWrapperEventGarden::GetEventConfig(activeEvent->id)) return;
    GardenRun::CloseBooks();  // of a finished garden whose last page was never seen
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
    Introduce();
    QueueShowManager::Instance()->Show("wait_for_garden_panel_close", [] {}, [] { return !GardenEventPanel::IsShowing(); });
}

void GardenEventIcon::Introduce() {
    const std::string lesson = "tut_garden_" + std::to_string(activeEvent->id);
    isIntroducing = !DataWrapperTutorialDialog::HasTutorialPlayed(lesson);
    TutorialController::Instance()->Show(lesson);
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
    hasAskedForBoard = false;
    CheckGardenUnlockable();
    ShowTags();
}

void GardenEventIcon::CheckGardenUnlockable() {
    noti->Show(GardenRun::IsGoingOn(activeEvent) && GardenRun::CanBuySomething(*activeEvent) ? 1 : 0);
}

// Quests' rows tell what they bring, exactly as long as they bring it. They are written anew at each change.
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
    constexpr std::int64_t secondsADay = 86'400;
    const auto run = GardenRun::Active();
    if (!GardenRun::IsGoingOn(run)) return;
    const int index = GetLeaderBoardIndex((TimeManager::UnixTimeNow() - run->startTimeStamp) / secondsADay);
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
        case QenMessageType::OnOpenTutorial: return ReportLesson("Tut_zone_vuon");
        case QenMessageType::OnCompleteTutorial:
            ReportLesson("Tut_zone_vuon_complete");
            isIntroducing = false;
            return;
        case QenMessageType::OnRestartGardenEvent:
            activeEvent = GardenRun::Active();
            MessageManager::SendMessage({QenMessageType::OnStartGardenEvent});
            [[fallthrough]];
        default: LoadEventInfo();
    }
}

void GardenEventIcon::ReportLesson(const std::string& step) const {
    if (isIntroducing) VyrController::Instance()->LogFunnelFTUE(step);
}

void GardenEventIcon::Refresh() {
    if (!activeEvent && GardenRun::Active()) LoadEventInfo();  // the clock is right again
    ShowTags();
    if (!hasAskedForBoard && VyrCore::Existing() && VyrCore::Existing()->IsLoggedIn()) {
        hasAskedForBoard = true;
        CheckLeaderBoard();
    }
    if (!ShouldAutoShow()) return;
    *hasAutoShowBuyTimePopup = true;
    OpenInTurn("garden_event_panel", [] { return GardenEventPanel::Instance()->Show(); });
}

bool GardenEventIcon::ShouldAutoShow() const {
    return !*hasAutoShowBuyTimePopup && Object().IsActiveSelf() && GardenRun::IsGoingOn(activeEvent) && !GardenRun::HasTime(activeEvent) &&
           UIHolder::Instance()->GetPopupActive() == 0;
}

void GardenEventIcon::OnClick() {
    if (activeEvent && !LockClick) GardenEventPanel::Instance()->Show();
}
