#include "game/save/events/DataWrapperEvent.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"

Record<EventState> DataWrapperEvent::GetEventState(std::string_view triggerPoint) {
    return FindRecord(GetActiveEvents(), [&](const EventState& event) { return event.triggerPoint == triggerPoint; });
}

RecordList<EventState>& DataWrapperEvent::GetActiveEvents() { return DataController::Data().activeEvents; }
void DataWrapperEvent::StartEvent(std::shared_ptr<EventState> eventState) { GetActiveEvents().push_back(std::move(eventState)); }

void DataWrapperEvent::CompleteEvent(std::string_view triggerPoint) {
    const std::string finished(triggerPoint);  // the event itself may own the text
    std::erase_if(GetActiveEvents(), [&](const auto& event) { return event->triggerPoint == finished; });
    DataController::Data().finishedEventTriggerPoints.push_back(finished);
}

bool DataWrapperEvent::IsEventCompleted(std::string_view triggerPoint) {
    return Contains(DataController::Data().finishedEventTriggerPoints, triggerPoint);
}

void DataWrapperEvent::ClaimEventMileStone(std::string_view triggerPoint, int mileStoneScore, int index) {
    const auto event = FindRecord(GetActiveEvents(), [&](const EventState& known) {
        return known.triggerPoint == triggerPoint && known.score >= mileStoneScore && !Contains(known.rewardsClaimed, index);
    });
    if (event) event->rewardsClaimed.push_back(index);
}
