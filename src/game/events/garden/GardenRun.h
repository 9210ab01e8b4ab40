// The rules of the garden event, without scenes: which garden may start, which quests give how many points, and what can be
// bought. A purchase takes the price, unlocks the object, saves the prizes as pending rewards and saves the game in one step.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/events/EventGarden.h"
#include "game/core/Utils.h"
#include "game/save/events/EventStates.h"
#include "game/save/player/DataWrapperReward.h"

class GardenRun {
public:
    using State = std::shared_ptr<GardenEventState>;

    // Returns the garden in the save. Null if there is none, or it starts in the future.
    static State Active();
    // Resumes a garden that was ended early by a clock that was ahead. It replaces a garden that starts in the future.
    static void ResumeEarlierRun();
    // True if the garden is not completed. Its time may already be up, while the player can still buy more time.
    static bool IsGoingOn(const State& run) { return run && !run->isCompleted && run->id != 0; }
    // True while quests give points.
    static bool HasTime(const State& run);
    // The third garden gets double points from quests while this mini event is running.
    static constexpr std::string_view doublePoints = "garden_noel_x2";
    static constexpr int gardenWithDoublePoints = 3;
    static bool IsDoubled(const State& run);

    // --- Start ---
    static constexpr std::string_view unlockQuest = "qs_cau3";
    static std::string TutorialOf(int event) { return "tut_garden_" + std::to_string(event); }
    // Returns the next garden if it may start now, otherwise null. Begin saves it.
    static State Next();
    static void Begin(const State& run);

    // --- Points and objects ---
    static int PointsOf(const GardenEventState& run, const std::string& quest);
    static bool IsBought(std::string_view gardenObject, int event);
    static bool CanBuySomething(const GardenEventState& run);
    // Buys an object, and returns the prizes of the milestones reached with it. Returns nothing if the object cannot be bought.
    static std::optional<std::vector<RewardBatch>> Buy(const std::string& gardenObject);
    // Returns an empty batch if the player has not bought everything yet, or has already claimed the reward.
    static RewardBatch ClaimFinalReward();

    // --- The end ---
    enum class Page { Main, FinalReward, BuyTime, End };
    static Page PageOf(const GardenEventState& run);
    // Buys more time. Takes the gems without any check: the caller must make sure that PageOf returns BuyTime, and that
    // the player has enough gems.
    static void BuyTime();
    // Ends the active garden, even if the player never saw its last page: saves it as finished or unfinished, and
    // sends its analytics. Does nothing if there is none.
    static void EndActive();
    // Returns the last garden if it was left unfinished and can be restarted, otherwise null.
    static State Unfinished();
    static void Restart();  // only if Unfinished returns a garden, and the player has enough gems

    static int Days(int seconds) { return int(std::nearbyint(double(seconds) / Utils::secondsADay)); }

    static void Count(int event, const std::string& name);
    static void NoteSpending(std::string_view currency, int amount);
};
