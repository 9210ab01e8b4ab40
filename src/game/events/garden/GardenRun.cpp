#include "game/events/garden/GardenRun.h"

#include "backend/VyrAnalytics.h"
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/core/MessageManager.h"
#include "game/core/RemoteSettings.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperGarden.h"
#include "game/save/events/DataWrapperMiniEvent.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/story/NewsQueue.h"
#include "runtime/base/Preferences.h"

namespace {
constexpr std::string_view recordName = "garden";

std::int64_t Now() { return TimeManager::UnixTimeNow(); }
Found<EventGarden> ConfigOf(const GardenEventState& run) { return ConfigWrapperEventGarden::GetEventConfig(run.id); }
std::string Key(int event, const std::string& what) { return "garden_" + std::to_string(event) + "_" + what; }
std::string RewardSource(int event) { return "garden_event_" + std::to_string(event); }

void Send(int event, const std::vector<CounterItem>& counters) {
    VyrAnalytics::CounterLog(counters, "user_garden_" + std::to_string(event));
}

void Unlock(const std::string& gardenObject, int event) {
    DataWrapperGarden::UnlockElementVersion(gardenObject, event);
    DataWrapperGarden::ChangeElementVersion(gardenObject, event);
}

// Returns the start of the current period. Time that was bought counts from the purchase.
std::int64_t EffectiveStart(const GardenEventState& run) {
    const auto config = ConfigOf(run);
    return config && run.hasBoughtTime ? run.endTimeStamp - std::max(config->buyDuration, config->restartDuration) : run.startTimeStamp;
}

void ArchiveRun(const GardenEventState& run, bool isReplaced) {
    EventClockGuard::Keep({std::string(recordName), EffectiveStart(run), run.endTimeStamp, isReplaced, ToJson(run)});
}

// Returns whether a garden that starts in the future blocks the next one. It was created while the clock was ahead, and normally
// the next one replaces it. But on the first day after the clock was changed it stays, because the new time may be the wrong one.
bool BlocksNextGarden(const GardenRun::State& run) {
    const std::int64_t now = Now(), beginning = run ? EffectiveStart(*run) : 0;
    return beginning > now && EventClockGuard::EffectiveStart(beginning) >= now;
}

// Makes `run` the active garden. A garden that starts in the future is kept, so that it can be resumed.
void MakeActive(const GardenRun::State& run) {
    GameData& data = DataController::Data();
    if (data.activeGardenEvent && !GardenRun::Active()) ArchiveRun(*data.activeGardenEvent, true);
    data.activeGardenEvent = run;
    data.unfinishedGardenEvent = nullptr;
    std::erase(data.finishedGardenEvents, run->id);
}

void PayGems(int price, int event) {
    DataWrapperItem::RemoveItem(Constants::ID::GEM_ID, price);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, "buy_time_garden_event_" + std::to_string(event), price);
}

bool IsAllBought(const GardenEventState& run, const EventGarden& config) {
    return std::ranges::all_of(config.garden, [&](const auto& object) { return GardenRun::IsBought(object.id, run.id); });
}

// Saves the prizes of the milestones reached as pending rewards. The last milestone is excluded: see ClaimFinalReward.
std::vector<RewardBatch> AddPendingMilestones(GardenEventState& run, const EventGarden& config) {
    std::vector<RewardBatch> pending;
    for (int i = 0; i + 1 < int(config.mileStones.size()); ++i) {
        const MileStone& milestone = config.mileStones[std::size_t(i)];
        if (run.pointSpent < milestone.point || Contains(run.rewardsClaimed, i)) continue;
        run.rewardsClaimed.push_back(i);
        pending.push_back(DataWrapperReward::AddPending({milestone.rewards, RewardSource(run.id)}));
        GardenRun::Count(run.id, "milestone_" + std::to_string(i + 1));
    }
    return pending;
}
}

GardenRun::State GardenRun::Active() {
    const State& run = DataController::Data().activeGardenEvent;
    return run && EffectiveStart(*run) <= Now() ? run : State();
}

void GardenRun::ResumeEarlierRun() {
    const std::string former = Active() ? "" : EventClockGuard::TakeResumable(recordName);
    if (former.empty()) return;
    const State run = std::make_shared<GardenEventState>(FromJson<GardenEventState>(former));
    MakeActive(run);
    NewsQueue::EventResumed(TutorialOf(run->id));
}

bool GardenRun::HasTime(const State& run) { return IsGoingOn(run) && Now() < run->endTimeStamp; }
bool GardenRun::IsDoubled(const State& run) {
    return HasTime(run) && run->id == gardenWithDoublePoints && DataWrapperMiniEvent::IsEventActive(doublePoints);
}

void GardenRun::Count(int event, const std::string& name) { Send(event, {{name, 1}}); }

void GardenRun::NoteSpending(std::string_view currency, int amount) {
    const State run = Active();
    if (!IsGoingOn(run) || (currency != Constants::ID::GEM_ID && currency != Constants::ID::ENERGY_ID)) return;
    const std::string key = Key(run->id, currency == Constants::ID::GEM_ID ? "spend_gem" : "spend_energy");
    Preferences::SetInt(key, Preferences::GetInt(key) + amount);
}

// --- Start ---

GardenRun::State GardenRun::Next() {
    GameData& data = DataController::Data();
    if (!EventClockGuard::CanStartEvent() || BlocksNextGarden(data.activeGardenEvent) || !DataWrapperInfo::IsAtHome() ||
        !DataWrapperQuest::IsQuestCompleted(unlockQuest))
        return {};
    data.lastGardenEventEndTime = std::min(data.lastGardenEventEndTime, Now() + EventGarden::secondsToRestart);
    if (Now() < data.lastGardenEventEndTime) return {};
    const std::vector<int> order = RemoteSettings::GetActiveGardenEvent();
    const auto unseen = std::ranges::find_if(order, [&](int id) { return !Contains(data.finishedGardenEvents, id); });
    const int id = unseen == order.end() ? 1 : *unseen;
    const auto config = ConfigWrapperEventGarden::GetEventConfig(id);
    if (!config || Contains(data.finishedGardenEvents, id)) return {};
    const State run = std::make_shared<GardenEventState>();
    run->id = id;
    run->startTimeStamp = Now();
    run->endTimeStamp = Now() + config->duration;
    return run;
}

void GardenRun::Begin(const State& run) {
    MakeActive(run);
    const auto isThisOne = [&](const std::string& record) { return FromJson<GardenEventState>(record).id == run->id; };
    if (const std::string early = EventClockGuard::TakeEarlyStart(recordName, isThisOne); !early.empty()) {
        const auto begun = FromJson<GardenEventState>(early);
        run->currentPoint = begun.currentPoint;
        run->pointSpent = begun.pointSpent;
        run->rewardsClaimed = begun.rewardsClaimed;
    }
    DataController::SaveData(true);
    Count(run->id, "start");
    Preferences::SetInt(Key(run->id, "spend_gem"), 0);
    Preferences::SetInt(Key(run->id, "spend_energy"), 0);
    Preferences::SetInt(Key(run->id, "time_start"), DataWrapperInfo::TotalPlayTime());
}

// --- Points and objects ---

int GardenRun::PointsOf(const GardenEventState& run, const std::string& quest) {
    constexpr int fewest = 10;
    constexpr float forRandomQuest = 5;
    const auto data = ConfigWrapperQuest::GetQuestData(quest);
    const auto config = ConfigOf(run);
    if (!data || !config) return 0;
    const float points = config->rateByExp * float(data->exp) * (quest == Constants::ID::QUEST_RANDOM_ID ? forRandomQuest : 1);
    return std::max(int(std::floor(points)), fewest);
}

bool GardenRun::IsBought(std::string_view gardenObject, int event) {
    return Contains(DataWrapperGarden::GetAllElementUnlockedVersions(gardenObject), event);
}

bool GardenRun::CanBuySomething(const GardenEventState& run) {
    const auto config = ConfigOf(run);
    return config && std::ranges::any_of(config->garden, [&](const GardenObjectConfig& object) {
               return object.price <= run.currentPoint && !IsBought(object.id, run.id);
           });
}

std::optional<std::vector<RewardBatch>> GardenRun::Buy(const std::string& gardenObject) {
    const State run = Active();
    if (!IsGoingOn(run)) return {};
    const auto config = ConfigOf(*run);
    const auto object = std::ranges::find(config->garden, gardenObject, &GardenObjectConfig::id);
    if (object == config->garden.end() || run->currentPoint < object->price || IsBought(gardenObject, run->id)) return {};
    run->currentPoint -= object->price;
    run->pointSpent += object->price;
    Unlock(gardenObject, run->id);
    const std::vector<RewardBatch> pending = AddPendingMilestones(*run, *config);
    DataController::SaveData(true);
    if (!run->hasBoughtTime) Count(run->id, "place_" + gardenObject);
    MessageManager::SendMessage({QenMessageType::OnBuyGardenObject, gardenObject});
    return pending;
}

RewardBatch GardenRun::ClaimFinalReward() {
    const State run = Active();
    if (!IsGoingOn(run) || PageOf(*run) != Page::FinalReward) return {};
    const auto config = ConfigOf(*run);
    const int last = int(config->mileStones.size()) - 1;
    Unlock(config->finalGardenObject, run->id);
    run->endTimeStamp = 0;
    run->isCompleted = true;
    run->rewardsClaimed.push_back(last);
    const RewardBatch prize = DataWrapperReward::AddPending({config->mileStones.back().rewards, RewardSource(run->id)});
    DataController::SaveData(true);
    Count(run->id, run->hasBoughtTime ? "complete_buy_time" : "complete");
    if (!run->hasBoughtTime) Count(run->id, "milestone_" + std::to_string(last + 1));
    return prize;
}

// --- The end ---

// A player who has bought everything gets the final reward, even if the panel is opened after the end.
GardenRun::Page GardenRun::PageOf(const GardenEventState& run) {
    const auto config = ConfigOf(run);
    if (run.isCompleted) return Page::End;
    if (IsAllBought(run, *config)) return Page::FinalReward;
    if (Now() < run.endTimeStamp) return Page::Main;
    return run.hasBoughtTime || Now() > run.endTimeStamp + config->buyDuration ? Page::End : Page::BuyTime;
}

void GardenRun::BuyTime() {
    const State run = Active();
    const auto config = ConfigOf(*run);
    run->endTimeStamp = Now() + config->buyDuration;
    run->hasBoughtTime = true;
    PayGems(config->buyTimePrice, run->id);
    DataController::SaveData(true);
    Count(run->id, "buy_time_1");
    MessageManager::SendMessage({QenMessageType::OnBuyTimeGardenEvent});
}

void GardenRun::EndActive() {
    GameData& data = DataController::Data();
    const State run = Active();
    if (!run) return;
    data.activeGardenEvent = nullptr;
    if (!Contains(data.finishedGardenEvents, run->id)) data.finishedGardenEvents.push_back(run->id);
    data.lastGardenEventEndTime = run->isCompleted ? Now() : run->endTimeStamp + EventGarden::secondsToRestart;
    if (!run->isCompleted) {
        data.unfinishedGardenEvent = run;
        ArchiveRun(*run, false);
    }
    DataController::SaveData(true);

    Count(run->id, run->hasBoughtTime ? "end_buy_time" : "end");
    if (run->hasBoughtTime) return;
    const auto noted = [&](const std::string& what, int otherwise = 0) { return int(Preferences::GetInt(Key(run->id, what), otherwise)); };
    Send(run->id, {{"spend_gem", noted("spend_gem")},
                   {"spend_energy", noted("spend_energy")},
                   {"point", run->currentPoint + run->pointSpent},
                   {"time_played", noted("time_start", DataWrapperInfo::TotalPlayTime())}});
}

GardenRun::State GardenRun::Unfinished() {
    const State run = DataController::Data().unfinishedGardenEvent;
    if (!EventClockGuard::CanStartEvent() || IsGoingOn(Active()) || !run || run->id <= 0 ||
        run->endTimeStamp < Now() - EventGarden::secondsToRestart)
        return {};
    const auto config = ConfigOf(*run);
    return config && !IsBought(config->finalGardenObject, run->id) ? run : State();
}

void GardenRun::Restart() {
    const State run = Unfinished();
    const auto config = ConfigOf(*run);
    PayGems(config->restartTimePrice, run->id);
    MakeActive(run);
    run->endTimeStamp = Now() + config->restartDuration;
    run->hasBoughtTime = true;
    DataController::SaveData(true);
    Count(run->id, "buy_time_2");
    MessageManager::SendMessage({QenMessageType::OnRestartGardenEvent});
}
