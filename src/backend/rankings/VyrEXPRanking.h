// The experience race: the backend provides the rivals, and the game reports the result.
#pragma once

#include "backend/player/PlayerRequest.h"

struct RankingEXPDataItem {
    std::string id, name, avatar;
    int finalPoint = 0;
    int totalTimePlay = 0;  // seconds
    FIELDS(RankingEXPDataItem, id, name, avatar, finalPoint, totalTimePlay)
};

class VyrEXPRanking {
public:
    static void GetBot(std::string_view triggerPoint, int level, std::function<void(std::vector<RankingEXPDataItem>)> onComplete,
                       PlayerRequest::ErrorAction onError);
    static void EndEvent(std::string_view triggerPoint, int level, int totalTimePlay, int finalPoint);
};
