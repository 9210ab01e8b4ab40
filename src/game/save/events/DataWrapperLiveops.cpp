#include "game/save/events/DataWrapperLiveops.h"

#include "game/catalog/events/LiveopsConfigManager.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/EventClockGuard.h"
#include "game/save/quests/DataWrapperQuest.h"

namespace {
const DataWrapperRegistration<DataWrapperLiveops> liveopsRegistration(WrapperOrder::Liveops);
constexpr std::string_view durationKey = "duration";  // in minutes, as configured when the event started

std::string NameOf(const LiveopsLineData& line) { return "line_" + std::to_string(line.lineId); }
std::int64_t EffectiveStart(LiveopsLineData& line) { return line.endTime - std::int64_t(line.GetValue(durationKey)) * 60; }

void ArchiveRun(LiveopsLineData& line, bool isReplaced) {
    LiveopsLineData former = line;
    former.isComplete = false;
    if (!line.currentEventDataJSON.empty())
        EventClockGuard::Keep({NameOf(line), EffectiveStart(line), line.endTime, isReplaced, ToJson(former)});
}
}

void DataWrapperLiveops::Initialize(GameData&) {
    Service<LiveopsScheduler>::Get().ForgetSchedules();
    const auto rules = *workarounds;
    for (const auto& rule : rules) rule->Activate();
    Service<LiveopsScheduler>::Get().Initialize(&DataWrapperQuest::IsQuestCompleted);
    MessageManager::AddSubscriber(QenMessageType::OnCompleteQuest, this);
}

void DataWrapperLiveops::HandleMessage(const Message&) {
    Routines::DelayInvoke([] { Service<LiveopsScheduler>::Get().CheckStartNewEvent(); });
}

Record<LiveopsLineData> DataWrapperLiveops::GetLineData(int lineId) {
    RecordList<LiveopsLineData>& lines = DataController::Data().liveopsDatas;
    if (const auto line = FindRecord(lines, [&](const LiveopsLineData& known) { return known.lineId == lineId; })) return line;
    lines.push_back(std::make_shared<LiveopsLineData>());
    lines.back()->lineId = lineId;
    return lines.back();
}

void DataWrapperLiveops::StartEvent(int lineId, int durationMinutes) {
    const auto line = GetLineData(lineId);
    const auto order = LiveopsConfigManager::GetLineOrder(lineId);
    if (order.empty()) return;
    const auto& entry = order[std::size_t(std::max(line->currentEventIndex, 0)) % order.size()];
    line->currentEventId = entry.id;
    line->isComplete = false;
    EventClockGuard::ClearGivenPrizes(line->logValues);
    line->endTime = TimeManager::UnixTimeNow() + std::int64_t(durationMinutes) * 60;
    line->restartTime = line->endTime + std::int64_t(entry.delay) * 60;
    line->SetValue(durationKey, durationMinutes);
    DataController::SaveData(false);
}

void DataWrapperLiveops::EndEvent(int lineId) {
    const auto line = GetLineData(lineId);
    const std::int64_t now = TimeManager::UnixTimeNow();
    const std::int64_t ahead = line->endTime - EndTime(*line, 0);  // seconds by which the clock was ahead when the event started
    line->endTime -= ahead;
    line->restartTime -= ahead;
    if (now >= line->endTime) ArchiveRun(*line, false);
    line->restartTime -= std::max<std::int64_t>(0, line->endTime - now);  // the pause begins now
    line->endTime = now;
    line->currentEventId.clear();
    line->currentEventDataJSON.clear();
    ++line->currentEventIndex;
    DataController::SaveData(false);
    MessageManager::SendMessage({QenMessageType::OnEndLiveops});
}

std::string DataWrapperLiveops::TakeEarlyStart(const LiveopsLineData& line) {
    const std::string early = EventClockGuard::TakeEarlyStart(
        NameOf(line), [&](const std::string& record) { return FromJson<LiveopsLineData>(record).currentEventId == line.currentEventId; });
    return early.empty() ? "" : FromJson<LiveopsLineData>(early).currentEventDataJSON;
}

bool DataWrapperLiveops::ResumeEarlierRun(LiveopsLineData& line) {
    const bool startsInFuture = EffectiveStart(line) > TimeManager::UnixTimeNow();
    if (!line.currentEventId.empty() && !startsInFuture) return false;
    const std::string former = EventClockGuard::TakeResumable(NameOf(line));
    if (former.empty()) return false;
    if (startsInFuture) ArchiveRun(line, true);
    line = FromJson<LiveopsLineData>(former);
    return true;
}

std::int64_t DataWrapperLiveops::EndTime(LiveopsLineData& line, int duration) {
    if (line.GetValue(durationKey) == 0) line.SetValue(durationKey, duration);  // started by an early version, which did not save it
    const std::int64_t length = std::int64_t(std::max(duration, line.GetValue(durationKey))) * 60;
    return EventClockGuard::EffectiveStart(line.endTime - length) + length;
}

// If the clock was set back, the last end lies in the future. The pause then begins now.
bool DataWrapperLiveops::IsPauseOver(LiveopsLineData& line) {
    if (!EventClockGuard::CanStartEvent() || line.restartTime == LiveopsLineData::never) return false;
    const std::int64_t pause = line.restartTime - line.endTime;
    line.restartTime = TimeManager::ClampToNow(line.endTime) + pause;
    return line.restartTime <= TimeManager::UnixTimeNow();
}

void DataWrapperLiveops::SaveCurrentEventDataToLine(int lineId, std::string_view eventDataJSON) {
    GetLineData(lineId)->currentEventDataJSON = eventDataJSON;
    DataController::SaveData(false);
}
