// The player's card album: the cards of the running album, the rewards claimed, and the albums completed.
#pragma once

#include "game/core/CountObject.h"
#include "game/save/RecordList.h"
#include "game/save/events/LogValues.h"

struct CardCollectionData {
    RecordList<CountObject> cardCollection;
    int starExchange = 0;  // stars that the player has besides those of duplicate cards
    std::vector<int> themesCompleted;
    std::int64_t initTimeStamp = 0;  // 0: no album runs
    bool isFinalRewardClaimed = false;
    std::vector<LogValue> logValues;
    std::vector<std::string> eventsCompleted;

    void CompleteEvent(std::string_view eventName);
    // Clears everything that belongs to one album.
    void ResetEvent();
    int GetValue(std::string_view key) { return LogValueOf(logValues, key); }
    void SetValue(std::string_view key, int value) { LogValueOf(logValues, key) = value; }

    FIELDS(CardCollectionData, cardCollection, starExchange, themesCompleted, initTimeStamp, isFinalRewardClaimed, logValues,
           eventsCompleted)
};
