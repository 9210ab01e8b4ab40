#include "game/save/events/CardCollectionData.h"

void CardCollectionData::CompleteEvent(std::string_view eventName) {
    if (std::find(eventsCompleted.begin(), eventsCompleted.end(), eventName) == eventsCompleted.end()) eventsCompleted.emplace_back(eventName);
    initTimeStamp = 0;
}

void CardCollectionData::ResetEvent() {
    cardCollection.clear();
    themesCompleted.clear();
    logValues.clear();
    starExchange = 0;
    isFinalRewardClaimed = false;
}
