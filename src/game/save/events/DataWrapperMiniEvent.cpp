#include "game/save/events/DataWrapperMiniEvent.h"

#include "game/catalog/events/ConfigWrapperMiniEvent.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
constexpr std::string_view recordName = "mini_event";

MiniEventData& State() { return DataController::Data().miniEventData; }

// Returns the end of the saved event, or 0 if the configuration no longer contains it.
std::int64_t EndTime() {
    const auto config = ConfigWrapperMiniEvent::GetMiniEventConfig(State().id);
    return config ? State().startTime + std::int64_t(config->duration) * 60 : 0;
}

std::int64_t BeginTime() {
    const auto config = ConfigWrapperMiniEvent::GetMiniEventConfig(State().id);
    return config ? EndTime() - std::int64_t(State().hasRestarted ? config->restartDuration : config->duration) * 60 : 0;
}

bool HasBegun() { return BeginTime() <= TimeManager::UnixTimeNow(); }

void ArchiveRun() {
    if (EndTime() > 0) EventClockGuard::Keep({std::string(recordName), BeginTime(), EndTime(), false, ToJson(State())});
}

bool IsRecorded(std::string_view id) { return !State().id.empty() && State().id == id; }

void Begin(std::string_view id, std::int64_t startTime, bool isRestart) {
    State().id = id;
    State().startTime = startTime;
    State().hasRestarted = isRestart;
    CounterIn(State().adsWatched, id)->count = 0;
}
}

bool DataWrapperMiniEvent::TryActivateEvent(std::string_view id) {
    const auto next = GetCurrentEventLoopConfig();
    if (!next || next->id != id || !EventClockGuard::CanStartEvent(BeginTime())) return false;
    if (!DataWrapperQuest::IsQuestCompleted(ConfigWrapperMiniEvent::UnlockQuest())) return false;
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (!State().id.empty() && HasBegun()) {
        const auto last = ConfigWrapperMiniEvent::GetMiniEventLoop(State().currentIndex - 1);
        if (IsEventActive(id) || now < EndTime() + std::int64_t(last->cooldown) * 60) return false;
    }
    ArchiveRun();
    Begin(id, now, false);
    ++State().currentIndex;
    DataController::SaveData(true);
    return true;
}

bool DataWrapperMiniEvent::IsEventActive(std::string_view id) {
    return IsRecorded(id) && HasBegun() && TimeManager::UnixTimeNow() < EndTime();
}

void DataWrapperMiniEvent::ResumeEarlierRun() {
    if (IsEventActive(State().id)) return;
    const std::string former = EventClockGuard::TakeResumable(recordName);
    if (former.empty()) return;
    ArchiveRun();
    State() = FromJson<MiniEventData>(former);
}

bool DataWrapperMiniEvent::IsEventWaitingToRestart(std::string_view id) {
    return IsRecorded(id) && ConfigWrapperMiniEvent::GetMiniEventConfig(id) && TimeManager::UnixTimeNow() >= EndTime() && !HasRestarted();
}

void DataWrapperMiniEvent::RestartEvent(std::string_view id) {
    const auto config = ConfigWrapperMiniEvent::GetMiniEventConfig(id);
    // The start time is shifted so that the event ends after `restartDuration`.
    Begin(id, TimeManager::UnixTimeNow() + std::int64_t(config->restartDuration - config->duration) * 60, true);
    MessageManager::SendMessage({QenMessageType::OnRestartMiniEvent});
    DataController::SaveData(true);
}

void DataWrapperMiniEvent::SkipEvent() { ++State().currentIndex; }
bool DataWrapperMiniEvent::HasRestarted() { return State().hasRestarted; }
std::int64_t DataWrapperMiniEvent::GetStartTime() { return State().startTime; }
const std::string& DataWrapperMiniEvent::CurrentEventId() { return State().id; }
Found<MiniEventLoop> DataWrapperMiniEvent::GetCurrentEventLoopConfig() {
    return ConfigWrapperMiniEvent::GetMiniEventLoop(State().currentIndex);
}

void DataWrapperMiniEvent::AddAdsWatched(std::string_view id) {
    if (const auto counter = FindById(State().adsWatched, id)) ++counter->count;
    DataController::SaveData(true);
}

int DataWrapperMiniEvent::GetAdsWatched(std::string_view id) {
    const auto counter = FindById(State().adsWatched, id);
    return counter ? counter->count : 0;
}
