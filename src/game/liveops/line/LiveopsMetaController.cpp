#include "game/liveops/line/LiveopsMetaController.h"

#include "game/catalog/events/LiveopsConfigManager.h"
#include "game/core/Constants.h"
#include "game/liveops/line/MapFrameTicker.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperLiveops.h"
#include "game/story/NewsQueue.h"
#include "runtime/base/Clock.h"
#include "runtime/scene/Scene.h"

namespace {
const ManagerRegistration<LiveopsMetaController> schedulerRegistration("LiveopsMetaController");

constexpr double secondsBeforeFirstStart = 1;  // time on an island before the first scheduled start

std::vector<LiveopsMetaController::Maker>& Kinds() {
    static std::vector<LiveopsMetaController::Maker> kinds;
    return kinds;
}

struct Schedule {
    int lineId;
    std::optional<std::int64_t> start;
};

struct State {
    std::function<bool(const std::string& questId)> isConditionComplete;
    std::vector<ILiveopsController*> controllers;
    std::vector<Schedule> schedules;  // in the order in which the lines were first planned
    double miniTimer = secondsBeforeFirstStart;
};
PerRun<State> lines;

bool IsOpen(const Found<LiveopsLine>& line) { return lines->isConditionComplete && lines->isConditionComplete(line->unlockQuest); }

bool IsOpen(int lineId) {
    const auto& all = LiveopsConfigManager::GetAllLines();
    return std::ranges::any_of(all, [&](const auto& line) { return line->lineId == lineId && IsOpen(line); });
}

// Logs exceptions, so that an error in one line does not stop the others.
void Guarded(int lineId, const std::function<void()>& action) { TryOrLog("Liveops line " + std::to_string(lineId), action); }

void StartOrContinue(int lineId) {
    const auto line = DataWrapperLiveops::GetLineData(lineId);
    ILiveopsController* const latest = LiveopsMetaController::GetEventById(line->currentEventId);
    if (DataWrapperLiveops::ResumeEarlierRun(*line)) {
        if (latest) latest->Dispose();
        NewsQueue::EventResumed(LiveopsLine::NameOf(line->currentEventId));
    }
    if (line->currentEventId.empty()) {
        if (DataWrapperLiveops::IsPauseOver(*line)) LiveopsMetaController::StartNewEventInLine(*line);
    } else if (ILiveopsController* running = LiveopsMetaController::GetEventById(line->currentEventId)) {
        // An older version of the game may have selected this event without knowing it, and so without starting it. It starts now.
        const bool hasNeverBegun = line->currentEventDataJSON.empty() && line->endTime <= TimeManager::UnixTimeNow();
        if (hasNeverBegun) running->StartEvent(lineId);
        else running->ContinueEvent(lineId);
    }
}

// Handles one line per frame.
void CheckNewEvent() {
    if (lines->miniTimer > 0) {
        lines->miniTimer -= Clock::RealFrameSeconds();
        return;
    }
    if (std::ranges::none_of(lines->schedules, [](const Schedule& plan) { return plan.start.has_value(); })) return;
    const std::int64_t now = TimeManager::UnixTimeNow();
    const auto due = std::ranges::find_if(lines->schedules, [now](const Schedule& plan) { return plan.start && *plan.start <= now; });
    if (due == lines->schedules.end()) return;
    due->start.reset();
    const int lineId = due->lineId;
    if (!IsOpen(lineId)) return;
    Guarded(lineId, [lineId] { StartOrContinue(lineId); });
}

class SchedulerForRecords : public LiveopsScheduler {
    void ForgetSchedules() override { lines->schedules.clear(); }
    void Initialize(std::function<bool(const std::string&)> isConditionComplete) override {
        lines->isConditionComplete = std::move(isConditionComplete);
        for (ILiveopsController* event : lines->controllers) event->Dispose();
        LiveopsMetaController::CheckStartNewEvent();
    }
    void CheckStartNewEvent() override { LiveopsMetaController::CheckStartNewEvent(); }
};
}

void LiveopsMetaController::AddKind(Maker maker) { Kinds().push_back(maker); }

void LiveopsMetaController::Initialize() {
    for (const Maker maker : Kinds()) lines->controllers.push_back(&maker());
    MapFrameTicker::Start();
    MapFrameTicker::onUpdate->Add(this, &CheckNewEvent);
    Scenes::onActiveChanged->Add(this, [] {
        const std::string home = Constants::SceneName::GetMapName(Constants::HOME_ISLAND);
        if (Scenes::Active() && Scenes::Active()->name == home) CheckStartNewEvent();
    });
    Service<LiveopsScheduler>::Use(std::make_shared<SchedulerForRecords>());
}

void LiveopsMetaController::AddEventStartSchedule(int lineId, std::int64_t unixTime) {
    const std::optional<std::int64_t> start = unixTime != LiveopsLineData::never ? std::optional(unixTime) : std::nullopt;
    const auto known = std::ranges::find(lines->schedules, lineId, &Schedule::lineId);
    if (known == lines->schedules.end()) lines->schedules.push_back({lineId, start});
    else known->start = start;
}

void LiveopsMetaController::CheckStartNewEvent() {
    for (const auto& line : std::vector(LiveopsConfigManager::GetAllLines()))
        if (IsOpen(line)) Guarded(line->lineId, [&] { StartOrContinue(line->lineId); });
}

void LiveopsMetaController::StartNewEventInLine(LiveopsLineData& line) {
    if (!line.currentEventId.empty()) return;
    const auto order = LiveopsConfigManager::GetLineOrder(line.lineId);
    if (order.empty()) return;
    line.currentEventId = order[std::size_t(std::max(line.currentEventIndex, 0)) % order.size()].id;
    if (ILiveopsController* next = GetEventById(line.currentEventId)) next->StartEvent(line.lineId);
}

ILiveopsController* LiveopsMetaController::GetEventById(std::string_view id) {
    const auto found = std::ranges::find_if(lines->controllers, [&](const ILiveopsController* event) { return event->ID() == id; });
    return found == lines->controllers.end() ? nullptr : *found;
}
