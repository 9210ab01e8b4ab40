// Runs that are over, or gave way to others, as they can go on: the clock may have been wrong then. An event that finds one whose
// time it is now goes on with it.
#pragma once

#include "game/save/GameData.h"

class FormerRuns {
public:
    static void Keep(std::string_view event, std::int64_t begin, std::int64_t end, std::string record);
    // The record of the one whose time it is, which is kept no longer; empty without one. Asked while nothing runs, or only what
    // has begun in the future.
    static std::string TakeUp(std::string_view event);
    // That of one with which a clock ahead began too early. Asked by who begins now.
    static std::string TakeUpEarly(std::string_view event);

    // What this end still gives: the run may have had an end before. The record keeps it among its values until the next run.
    static std::vector<CountObject> NotGivenYet(std::vector<LogValue>& values, std::vector<CountObject> prizes);
    static void ForgetGiven(std::vector<LogValue>& values);
};
