#include "game/save/events/CardCollectionData.h"

#include "game/core/Contains.h"

void CardCollectionData::CompleteEvent(std::string_view eventName) {
    if (!Contains(eventsCompleted, eventName)) eventsCompleted.emplace_back(eventName);
    initTimeStamp = 0;
}

void CardCollectionData::ResetEvent() {
    cardCollection.clear();
    themesCompleted.clear();
    logValues.clear();
    starExchange = 0;
    isFinalRewardClaimed = false;
}
