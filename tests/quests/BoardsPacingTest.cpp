// Simulates both dice boards with the energy that PaperPlayer spends.
#include <iostream>
#include <numeric>

#include "game/catalog/ConfigController.h"
#include "game/core/RemoteSettings.h"
#include "game/events/boards/DiceEvent.h"
#include "runtime/base/Random.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/RunTest.h"

using BoardsPacingTest = RunTest;

// Tries every day on which a board could start, from the quest that unlocks it to the end of the story.
TEST_F(BoardsPacingTest, ThreeVisitsADayWinMostRunsAndReturnLittleEnergy) {
    ConfigController().Initialize();
    PaperPlayer player;
    player.Play(45);
    const Diary& diary = player.Game().diary;
    const auto sumOf = [](const std::vector<CountObject>& items, std::string_view id) {
        return std::accumulate(items.begin(), items.end(), 0,
                               [&](int sum, const CountObject& item) { return sum + (item.id == id ? item.count : 0); });
    };
    struct Board {
        std::string id, points, quest;
    };
    for (const Board& each : {Board{"liveops_dice", "ss_998", "q7_09"}, Board{"liveops_dice_noel", "ss_995", "qs_cau3"}}) {
        const auto board = RemoteSettings::GetConfig<LiveopsDiceConfig>("ConfigLiveops/" + each.id).value();
        int needed = 0, runs = 0, finished = 0, spent = 0, back = 0;
        for (const auto& milestone : board.milestones) {
            needed = std::max(needed, milestone.point);
            for (const auto& offer : milestone.rewards) needed += offer.point;
        }
        const auto& begun = diary.quests.at(each.quest).doneAt;
        for (int begin = begun.value_or(diary.endedAt); begin + board.duration * 60 < diary.endedAt; begin += aDay, ++runs) {
            const int energy = diary.Points(begin, begin + board.duration * 60, Diary::AmountOf(Deed::SpendEnergy));
            LiveopsDiceData data;
            for (int left = energy / board.energyToRollOnce; left > 0; --left) {
                ++data.rollCount;
                const std::vector<int> faces = DiceEvent::PossibleFaces(board, data);
                data.currentStep += Random::Pick(faces);
                const auto& cell = board.StepAt(data.currentStep);
                data.goldCount += cell.color == LiveopsDiceConfig::Gold;
                data.currentPoint += sumOf({cell.reward}, each.points);
                back += sumOf({cell.reward}, "ss_000");
            }
            spent += energy;
            finished += data.currentPoint >= needed;
            for (const auto& milestone : board.milestones) {
                back += sumOf(milestone.reward, "ss_000");
                for (const auto& offer : milestone.rewards) back += sumOf({offer.reward}, "ss_000");
            }
        }
        std::cout << each.id << ": " << finished << " of " << runs << " runs win everything; " << back * 100 / std::max(spent, 1)
                  << " % of the energy comes back\n";
        EXPECT_GT(finished, runs / 2) << each.id;
        EXPECT_LE(back, spent / 6) << each.id;
    }
}
