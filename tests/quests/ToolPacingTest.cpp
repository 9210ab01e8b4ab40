// Plays the minigames whose tools are earned by spending energy, with their real rules. The energy that PaperPlayer spends must be enough
// to finish them in time, whenever they start.
#include <iostream>

#include "minigames/smash/SmashEdition.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/BrickChoice.h"
#include "tests/support/WithMinigames.h"

namespace {
class ToolPacingTest : public WithMinigames<GameTest> {
protected:
    void Begin(const std::string& event) {
        ScheduleEvent(event);
        StartGameAt({.level = 8});
        AwaitRun();
        SkipLessonAndSale(Editions::Get(event));
    }
    // Returns the longest time that PaperPlayer needs to spend this energy, for every start from the fourth day to a week after the story.
    static double DaysToSpend(int energy) {
        static const Diary diary = [] {
            PaperPlayer player;
            player.Play(45);
            player.PlayOn(14);
            return player.Game().diary;
        }();
        int longest = 0;
        for (int begin = 3 * aDay; begin < diary.endedAt + 7 * aDay; begin += aDay)
            longest = std::max(longest, diary.TimeOfPoint(energy, begin, Diary::AmountOf(Deed::SpendEnergy)) - begin);
        return double(longest) / aDay;
    }
};

// Even a player who always picks the hardest egg finds everything.
TEST_F(ToolPacingTest, OneWeekOfEnergyIsEnoughForAllEggsAndShells) {
    constexpr int hammers = 1000;
    for (const SmashRow& row : smashRows) {
        const std::string& event = row.edition.eventName;
        if (&row != smashRows) Restart();
        Begin(event);
        auto& game = dynamic_cast<SmashEdition&>(Editions::Get(event));
        const int atTheStart = game.Record().point, price = game.Prices().energyPerTool;
        game.CheatSetTools(hammers);
        while (!game.IsWon()) {
            const auto& eggs = game.Record().currentEggs;
            ASSERT_TRUE(game.Smash(std::ranges::max_element(eggs, {}, &EntityInfo::level)->id));
        }
        const int energy = (hammers - game.Tools()) * price - atTheStart;
        std::cout << event << ": " << game.Record().Value("used_hammer") << " taps, for " << energy << " energy, take "
                  << DaysToSpend(energy) << " days\n";
        EXPECT_LT(DaysToSpend(energy), 7);
        game.Drop();
    }
}

// Looking at the visible eggs saves hammers, but a week is enough without it, too.
TEST_F(ToolPacingTest, OneWeekOfEnergyIsEnoughForAllWalls) {
    constexpr int rounds = 20, hammersGiven = 14 + 40;
    Begin("brick_break");
    auto& game = dynamic_cast<BrickEdition&>(Editions::Get("brick_break"));
    BrickBreak::GameData& played = game.Record();
    double all[2] = {};
    for (const bool looks : {true, false}) {
        Random::Seed(7);
        for (int level = 1; level <= BrickBreak::lastLevel; ++level) {
            int hammers = 0;
            for (int round = 0; round < rounds; ++round) {
                played.currentLevel = level;
                played.currentLevelState = {};
                game.PrepareWall();
                while (played.currentLevel == level) {
                    played.energyConsumed = game.Prices().energyPerTool;
                    game.Strike(BrickChoice::Choose(game, looks));
                    ++hammers;
                }
            }
            const double average = double(hammers) / rounds;
            if (looks) std::cout << "wall " << level << ": " << average << " hammers\n";
            if (looks) EXPECT_LE(average, level == 1 ? 10 : 50) << "wall " << level;
            all[looks] += average;
        }
    }
    EXPECT_GE(all[true], 520);
    EXPECT_LE(all[true], 620);
    EXPECT_GE(all[false], all[true] * 1.2);
    const auto days = [&](bool looks) { return DaysToSpend(int(all[looks] - hammersGiven) * game.Prices().energyPerTool); };
    std::cout << "all walls: " << all[true] << " hammers and " << days(true) << " days for players who look at the visible eggs, "
              << all[false] << " and " << days(false) << " for others\n";
    EXPECT_LT(days(true), 6);
    EXPECT_LT(days(false), 7);
}
}
