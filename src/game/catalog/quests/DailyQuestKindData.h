// The action that a daily quest counts, and the players who get it. Its target and reward are in the DailyQuestData with the same id.
#pragma once

#include "runtime/base/Json.h"

struct DailyQuestKindData {
    static constexpr int groups = 5;  // each day has one quest from each group; the last group may be empty
    static constexpr std::array<std::string_view, 5> kinds = {"Classic", "IdList", "Prefix", "NoId", "Ads"};

    std::string id;
    std::string kind;  // one of `kinds`
    int groupId = 1;
    std::string messageType;  // the name of a QenMessageType
    int unlockLevel = 0;
    std::string unlockQuest;
    std::string findSourceId;                 // the target of its "go" button
    std::string requirementId;                // Classic
    std::vector<std::string> requirementIds;  // IdList
    std::string requirementPrefixId;          // Prefix
    int minAdsYesterday = 0;                  // Ads
    int maxAdsYesterday = 0;
    FIELDS(DailyQuestKindData, id, kind, groupId, messageType, unlockLevel, unlockQuest, findSourceId, requirementId, requirementIds,
           requirementPrefixId, minAdsYesterday, maxAdsYesterday)
};
