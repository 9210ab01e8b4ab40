// Runs that are over, or gave way to others, as they can go on: the clock may have been wrong then. An event that finds one whose
// time it is now goes on with it. Once most of the last days played came after its end, that was the true one, and it is forgotten.
#pragma once

#include "game/save/GameData.h"

class FormerRuns {
public:
    static void Keep(FormerRun run);
    // The record of the one whose time it is, which is kept no longer; empty without one. Asked while nothing runs, or only what
    // has begun in the future.
    static std::string TakeUp(std::string_view event);
    // That of one with which a clock ahead began too early. Asked by who begins now, and knows his own.
    static std::string TakeUpEarly(std::string_view event, const std::function<bool(const std::string& record)>& isOwn);

    // What this end still gives: the run may have had an end before. The record keeps it among its values until the next run.
    static std::vector<CountObject> NotGivenYet(std::vector<LogValue>& values, std::vector<CountObject> prizes);
    static void ForgetGiven(std::vector<LogValue>& values);
};
