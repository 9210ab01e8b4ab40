#include "game/liveops/backend/LeaderboardController.h"

#include "backend/VyrCore.h"
#include "game/catalog/KnownItems.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperEvent.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/scenes/SceneController.h"
#include "game/story/NewsQueue.h"

namespace {
const ManagerRegistration<LeaderboardController> leaderboardRegistration("LeaderboardController");

struct Leaderboards {
    std::vector<std::shared_ptr<LeaderBoardInstance>> instances;
    int game = 0;  // number of saved games loaded so far; answers requested for an earlier one are ignored
};
PerRun<Leaderboards> boards;

using FinishedEvent = EventController::Finished;

bool IsLoggedIn() { return VyrClient::GetInstance() && VyrClient::GetInstance()->IsLoggedIn(); }

// Returns whether an island is being played. False during a tutorial, and while its snapshot exists: the next start
// would load the snapshot, and a prize given now would be lost.
bool IsIslandPlayed() {
    return ToLower(SceneController::Instance().ActiveSceneName()).find("map") != std::string::npos &&
           !Scenes::Find(Constants::SceneName::LOADING) && !RunningTutorial::Any() && !DataController::HasBackUp();
}

void Join(EventData event) {
    if (LeaderboardController::GetLeaderBoardInstance(event.triggerPoint) || DataWrapperEvent::IsEventCompleted(event.triggerPoint)) return;
    if (*GameUtils::isTester) event.endTime += *TimeManager::alterTime * ticksPerSecond;
    try {
        const auto joined = std::make_shared<LeaderBoardInstance>(std::move(event));
        boards->instances.push_back(joined);
        LeaderboardController::onActivate->Invoke(*joined);
    } catch (...) {
        LogException("LeaderboardController");
    }
}

void RequestEvent(const std::string& triggerPoint) {
    EventController::GetEventData(triggerPoint, [triggerPoint, game = boards->game](const EventData& event) {
        if (game == boards->game && event.triggerPoint == triggerPoint) Join(event);
    });
}

// Returns the rewards of the milestones that were reached but not claimed.
std::vector<CountObject> UnclaimedMilestones(const EventState& state, const FinishedEvent& over) {
    std::vector<CountObject> rewards;
    const auto milestones = LeaderBoardInstance::FormatMileStone(over.milestones);
    for (std::size_t i = 0; i < milestones.size(); ++i)
        if (state.score >= milestones[i].score && !Contains(state.rewardsClaimed, int(i))) rewards.push_back(milestones[i].reward);
    return rewards;
}

void Forget(const std::string& triggerPoint) {
    std::erase_if(boards->instances, [&](const auto& instance) { return instance->TriggerPoint() == triggerPoint; });
}

void Finish(const EventState& state, const FinishedEvent& over) {
    const std::string source = "ranking_event_" + state.triggerPoint;
    LeaderBoardRewardPanelData result{state.eventName,
                                      state.triggerPoint,
                                      over.top,
                                      state.score,
                                      KnownItems::Filter(LeaderBoardInstance::FormatRewards(over.reward), source),
                                      KnownItems::Filter(UnclaimedMilestones(state, over), source)};
    EndedEvent ended{.kind = result.score > 0 ? "cup" : ResultPopup::onlyPrizes,
                     .event = result.triggerPoint,
                     .nameKey = "leaderboard_" + ToLower(result.eventName),
                     .prizes = result.topRewards,
                     .details = ToJson(result)};
    std::ranges::copy(result.mileStoneRewards, std::back_inserter(ended.prizes));
    if (!ended.prizes.empty()) ended.pending = {Rewards::AddPending({ended.prizes, source})};
    NewsQueue::EventEnded(std::move(ended));
    DataWrapperEvent::CompleteEvent(result.triggerPoint);
    Forget(result.triggerPoint);
    DataController::SaveWithCallback([id = over.id](bool ok) {
        if (ok) EventController::ClaimReward(id);
    });
    LeaderboardController::onComplete->Invoke(result);
}

// Several requests may be running for the same event. The first answer that contains the event finishes it.
void FinishIfOver(const std::string& triggerPoint, const std::vector<FinishedEvent>& finished) {
    const auto state = DataWrapperEvent::GetEventState(triggerPoint);
    if (!state) return;
    const auto over = std::ranges::find(finished, state->id, &FinishedEvent::id);
    if (over != finished.end()) TryOrLog("LeaderboardController", [&] { Finish(*state, *over); });
}

// Waits until an island is played, because the answer may come during a tutorial.
Routine FinishOnIsland(std::string triggerPoint, std::vector<FinishedEvent> finished, int game) {
    while (!IsIslandPlayed()) co_await RealSeconds(0.5);
    if (game == boards->game) FinishIfOver(triggerPoint, finished);
}

Routine IECompleteEvent(std::string triggerPoint, int game) {
    while (!IsLoggedIn() || !IsIslandPlayed()) co_await RealSeconds(0.5);
    if (game != boards->game || !DataWrapperEvent::GetEventState(triggerPoint)) co_return;
    EventController::GetFinishEvents([triggerPoint, game](const std::vector<FinishedEvent>& finished) {
        Routines::PersistentHolder().StartRoutine(FinishOnIsland(triggerPoint, finished, game));
    });
}

Routine GetDataFromServer(std::string triggerPoint, int game) {
    while (!IsLoggedIn()) co_await RealSeconds(0.5);
    if (game == boards->game) RequestEvent(triggerPoint);
}

// Called when a saved game has been loaded. Resumes its running events once the player is logged in.
void Restore() {
    boards->instances.clear();
    ++boards->game;
    for (const auto& state : RecordList<EventState>(DataWrapperEvent::GetActiveEvents())) {
        LeaderboardController::CompleteEvent(state->triggerPoint);
        Routines::PersistentHolder().StartRoutine(GetDataFromServer(state->triggerPoint, boards->game));
    }
}
}

void LeaderboardController::Initialize() {
    Restore();
    DataController::OnDataLoaded->Add(this, &Restore);
    MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
}

void LeaderboardController::HandleMessage(const Message&) { CheckActivateEvent("level" + std::to_string(DataWrapperInfo::Level())); }

void LeaderboardController::CheckActivateEvent(const std::string& triggerPoint) {
    if (!IsLoggedIn() || !RemoteSettings::ShouldEnableEvent()) return;
    if (DataWrapperEvent::IsEventCompleted(triggerPoint) || DataWrapperEvent::GetEventState(triggerPoint)) return;
    RequestEvent(triggerPoint);
}

void LeaderboardController::CompleteEvent(const std::string& triggerPoint) {
    Routines::PersistentHolder().StartRoutine(IECompleteEvent(triggerPoint, boards->game));
}

void LeaderboardController::Drop(const std::string& triggerPoint) { Forget(std::string(triggerPoint)); }

std::shared_ptr<LeaderBoardInstance> LeaderboardController::GetLeaderBoardInstance(std::string_view triggerPoint) {
    const auto found =
        std::ranges::find(All(), triggerPoint, [](const auto& instance) -> const std::string& { return instance->TriggerPoint(); });
    return found == All().end() ? nullptr : *found;
}

const std::vector<std::shared_ptr<LeaderBoardInstance>>& LeaderboardController::All() { return boards->instances; }
