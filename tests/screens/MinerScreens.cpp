/*
 * Plays one real throw in the egg miner and then pictures the other states by setting them
 * directly. During the throw the test waits for conditions instead of fixed times, because how
 * long the claw takes depends on the catch. The levels, the empty tools and the end are reached
 * through cheats, record fields and direct calls to Show.
 */
#include "minigames/eggminer/EggMineController.h"
#include "minigames/kit/SaleUI.h"
#include "minigames/kit/StartAndEndUI.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/ClawTiming.h"
#include "tests/support/WithMinigames.h"
#include "tests/support/WithStore.h"

namespace {
class MinerScreenTest : public WithMinigames<WithStore<ScreenTest>> {
protected:
    static MinerEdition& Game() { return dynamic_cast<MinerEdition&>(Editions::Get("egg_miner")); }
    static EggMineController& Board() { return dynamic_cast<EggMineController&>(*MinigameBoard::Current()); }
    // Asks for the best moment to throw, waits that many seconds and taps. A fixed delay would not
    // do, since the moment depends on the field and the current game time.
    void Throw() {
        Play(std::chrono::duration<double>(ClawTiming::BestMoment(Board().Field(), Clock::GameSeconds()).wait));
        Tap("Board/Touch");
    }
};
}

SCREENS_WITH(MinerScreenTest, Miner) {
    ScheduleEvent("egg_miner");
    LetNewsAppear();
    StartGameAt({.level = 8, .items = {{"ss_001", 120}}});
    Picture<"StartAndEndUI">("start");
    CloseIntroduction(true);
    Picture<"LowerPlace">("icon");
    // Puts the respawn off until the event ends, so that none falls due during the pictures. It is
    // set back to 0 before the sale.
    Game().Record().respawnTimestamp = Game().Record().endTime;
    OpenMinigame("Miner");
    for (const char* lesson : {"Hooks", "Throw", "Worth"}) {
        Picture<"Board">("lesson_" + std::string(lesson), 1500ms);
        Press("Lessons/" + std::string(lesson) + "/Content");
    }
    Picture<"Board">("begin");
    Press("Board/Start");
    Play(500ms);
    Throw();
    Play(300ms);
    // Taken without a further wait, because the claw must still be on its way out.
    Picture<"Board">("flying", 0ms);
    AwaitThat([] { return Scenes::FindFirst<ClawController>()->IsPulling(); }, "the claw to catch something");
    Picture<"Board">("pulling", 1200ms);
    AwaitThat([] { return Scenes::FindFirst<ClawController>()->IsResting(); }, "the claw to come back");
    Picture<"Board">("points", 700ms);
    AwaitThat([] { return Board().IsAtRest(); }, "the board to be at rest");
    Press("Level/Chest");
    Picture<"Board">("chest", 500ms);
    Press("Board/Level");
    Picture<"MilestoneInfoUI">("levels", 2s);
    Press("MilestoneInfoUI/Panel/Close");
    AwaitGone("MilestoneInfoUI");
    Press("Board/Help");
    Picture<"MinigameHelpUI">("help", 2s);
    Press("MinigameHelpUI/Panel/Close");
    AwaitGone("MinigameHelpUI");
    for (int level = 1; level <= EggsMiner::levels; ++level) {
        Game().CheatSetLevel(level);
        // Has to follow the change of level, so that the board shows the new one.
        Board().Rebuild();
        Picture<"Board">("level_" + std::to_string(level), 100ms);
    }
    Game().Record().respawnTimestamp = 0;
    *TimeManager::alterTime += 7200;
    // With no tools left, the tap on the hooks below leads to OutOfHammerUI instead of a throw.
    Game().CheatSetTools(0);
    Press("Board/Sale");
    Picture<"SaleUI">("sale");
    Press("SaleUI/Panel/Close");
    AwaitGone("SaleUI");
    Tap("Board/Hooks");
    Picture<"OutOfHammerUI">("no_hook");
    Press("OutOfHammerUI/Panel/Close");
    AwaitGone("OutOfHammerUI");
    RewardUI::Show(Game(), {{"d_53", 1, true}}, RewardUI::Layout::FinalReward);
    Picture<"RewardUI">("final", 1s);
    Press("RewardUI/Tap");
    AwaitGone("RewardUI");
    StartAndEndUI::Instance()->ShowEnd(Game(), StartAndEndUI::SmashEventState::FINISH);
    Picture<"StartAndEndUI">("won");
}
