#include "game/save/events/DataWrapperNews.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"

void DataWrapperNews::NoteBeginning(const std::string& event) {
    if (HasUnseenBeginning(event)) return;
    DataController::Data().unheardEvents.push_back(event);
    DataController::SaveData(false);
}

bool DataWrapperNews::HasUnseenBeginning(std::string_view event) { return Contains(DataController::Data().unheardEvents, event); }

void DataWrapperNews::ForgetBeginning(std::string_view event) {
    if (std::erase(DataController::Data().unheardEvents, event) > 0) DataController::SaveData(false);
}

void DataWrapperNews::NoteEnd(const Record<EndedEvent>& event) {
    DataController::Data().endedEvents.push_back(event);
    DataController::SaveData(false);
}

RecordList<EndedEvent> DataWrapperNews::GetEnded() { return DataController::Data().endedEvents; }

void DataWrapperNews::ForgetEnds(const RecordList<EndedEvent>& shown) {
    std::erase_if(DataController::Data().endedEvents, [&](const auto& event) { return Contains(shown, event); });
    DataController::SaveData(false);
}
