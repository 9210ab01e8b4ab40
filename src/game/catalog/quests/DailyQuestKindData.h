// What a daily quest counts and who is offered it. Its target and reward stand in the DailyQuestData of the same id.
#pragma once

#include "runtime/base/Json.h"

struct DailyQuestKindData {
    static constexpr int groups = 5;  // a day has one quest of each; the last one may be empty
    static constexpr std::array<std::string_view, 5> kinds = {"Classic", "IdList", "Prefix", "NoId", "Ads"};

    std::string id;
    std::string kind;  // one of `kinds`
    int groupId = 1;
    std::string messageType;  // the name of a QenMessageType
    int unlockLevel = 0;
    std::string unlockQuest;
    std::string findSourceId;                 // where its go button leads
    std::string requirementId;                // Classic
    std::vector<std::string> requirementIds;  // IdList
    std::string requirementPrefixId;          // Prefix
    int minAdsYesterday = 0;                  // Ads
    int maxAdsYesterday = 0;
    FIELDS(DailyQuestKindData, id, kind, groupId, messageType, unlockLevel, unlockQuest, findSourceId, requirementId, requirementIds,
           requirementPrefixId, minAdsYesterday, maxAdsYesterday)
};
