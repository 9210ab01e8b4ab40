#include "game/liveops/line/LineEvent.h"

#include "game/catalog/events/LiveopsLine.h"
#include "game/core/MessageManager.h"
#include "game/liveops/line/LineEventIcon.h"
#include "game/liveops/line/LiveopsMetaController.h"
#include "game/liveops/line/MapFrameTicker.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/events/DataWrapperLiveops.h"

namespace {
// Returns the folder of the event's configuration. While a card album runs, events have other prizes. This is read
// from the save, because the album sends OnOverrideConfig only a moment after the game has started.
std::string ConfigFolder() { return DataController::Data().cardCollectionState.initTimeStamp > 0 ? "Card/" : ""; }
}

LineEvent::LineEvent(std::string_view eventId) : eventId(eventId), name(LiveopsLine::NameOf(eventId)), tutorialId("tt_" + name) {
    MessageManager::AddSubscriber(QenMessageType::OnOverrideConfig, this);
}

void LineEvent::HandleMessage(const Message& message) {
    const std::string prefix = message.Has<std::string>(0) ? message.Get<std::string>(0) : "";
    ReadConfig("ConfigLiveops/" + prefix + eventId);
    if (IsActive()) onOverrideConfig();
}

// --- Start and end ---

void LineEvent::StartEvent(int lineId) {
    if (!HasConfig()) return;
    DataWrapperLiveops::StartEvent(lineId, Duration());
    line = DataWrapperLiveops::GetLineData(lineId);
    LoadRecord(DataWrapperLiveops::TakeEarlyStart(*line));  // keeps what was won or bought if a wrong clock started the event too early
    Begin();
    SaveData();
    Follow(lineId);
    onStartEvent();
}

void LineEvent::ContinueEvent(int lineId) {
    if (line || !HasConfig()) return;
    line = DataWrapperLiveops::GetLineData(lineId);
    bool isNew = line->currentEventDataJSON.empty();
    if (!TryOrLog("Liveops record of " + eventId, [&] { LoadRecord(line->currentEventDataJSON); })) {
        LoadRecord("");
        isNew = true;
    }
    if (isNew) Begin();
    onContinueEvent();
    Follow(lineId);
}

void LineEvent::Follow(int lineId) {
    LiveopsMetaController::AddEventStartSchedule(lineId, line->restartTime);
    MapFrameTicker::onUpdate->Add(this, &LineEvent::Tick);
}

void LineEvent::Tick() {
    if (!line) return;
    if (TimeManager::UnixTimeNow() >= EndTime()) EndEvent();
    else Check();
}

std::int64_t LineEvent::EndTime() const { return line ? DataWrapperLiveops::EndTime(*line, Duration()) : 0; }

void LineEvent::EndEvent() {
    Settle();
    MapFrameTicker::onUpdate->Remove(this, &LineEvent::Tick);
    const int lineId = line->lineId;
    DataWrapperLiveops::EndEvent(lineId);
    LiveopsMetaController::AddEventStartSchedule(lineId, line->restartTime);
    onEndEvent();
    line = nullptr;
    DropRecord();
}

void LineEvent::Dispose() {
    onDispose();
    line = nullptr;
    DropRecord();
    ReadConfig("ConfigLiveops/" + ConfigFolder() + eventId);
}

void LineEvent::SaveData() {
    if (line && IsActive()) DataWrapperLiveops::SaveCurrentEventDataToLine(line->lineId, RecordText());
}
