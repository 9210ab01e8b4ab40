// One run of the garden event, without its pictures: who may begin which garden, what quests bring, what is for sale now.
// Whatever a purchase brings is paid, unlocked, owed and saved in one step.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/events/EventGarden.h"
#include "game/core/Utils.h"
#include "game/save/events/EventStates.h"
#include "game/save/player/DataWrapperReward.h"

class GardenRun {
public:
    using State = std::shared_ptr<GardenEventState>;

    // That of the save; null when there is none, or it comes later.
    static State Active();
    // One that a clock ahead has ended goes on in the place of what has begun since.
    static void TakeUpFormer();
    // It has begun and is not complete. Its time may be up: then some can still be bought.
    static bool IsGoingOn(const State& run) { return run && !run->isCompleted && run->id != 0; }
    // Quests bring points.
    static bool HasTime(const State& run);
    // In the third garden quests count twice while this mini event runs.
    static constexpr std::string_view doublePoints = "garden_noel_x2";
    static constexpr int gardenWithDoublePoints = 3;
    static bool IsDoubled(const State& run);

    // --- Beginning ---
    static constexpr std::string_view unlockQuest = "qs_cau3";
    static std::string LessonOf(int event) { return "tut_garden_" + std::to_string(event); }
    // The next garden, if it may begin now. It is nobody's before it is taken into the save.
    static State Next();
    static void Begin(const State& run);

    // --- Points and objects ---
    static int PointsOf(const GardenEventState& run, const std::string& quest);
    static bool IsBought(std::string_view gardenObject, int event);
    static bool CanBuySomething(const GardenEventState& run);
    // What the milestones that it reached are worth, or nothing when it could not be bought.
    static std::optional<std::vector<RewardBatch>> Buy(const std::string& gardenObject);
    // Empty when it is not due.
    static RewardBatch ClaimFinalReward();

    // --- The end ---
    enum class Page { Main, FinalReward, BuyTime, End };
    static Page PageOf(const GardenEventState& run);
    // More time, right after the end.
    static void BuyTime();
    // Only once for each run, also when nobody saw its last page.
    static void CloseBooks();
    // An unfinished one can be taken up again.
    static State Unfinished();
    static void Restart();

    static int Days(int seconds) { return int(std::nearbyint(double(seconds) / Utils::secondsADay)); }

    static void Count(int event, const std::string& name);
    static void NoteSpending(std::string_view currency, int amount);
};
