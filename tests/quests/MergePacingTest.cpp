// Simulates a merge minigame with the pieces that PaperPlayer gets from quests.
#include <iostream>

#include "game/catalog/ConfigController.h"
#include "game/core/JsonHelper.h"
#include "game/core/RemoteSettings.h"
#include "minigames/merge/MergeEdition.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/RunTest.h"

using MergePacingTest = RunTest;

// Counted in pieces of the first level. The last piece takes 2,048 of them, of which the board and the milestones bring 430.
TEST_F(MergePacingTest, QuestsBringEnoughPiecesWithinNineDays) {
    ConfigController().Initialize();
    constexpr int needed = 2048, fromTheBoard = 430, daysOfTheEvent = 9;
    const auto rates = RemoteSettings::GetMergeEventConfig<Merge::ConfigMergeEvent>().questMergeRates;
    const Diary::Rule worth = [&](const Deed& deed) {
        if (deed.kind != Deed::CompleteQuest && deed.kind != Deed::CompleteErrand) return 0;
        for (const auto& rate : rates)
            if (rate.minExp <= deed.amount && deed.amount <= rate.maxExp)
                return MergeEdition::PiecesOf(rate, deed.amount) << (rate.mergeItemLevel - 1);
        return 0;
    };
    PaperPlayer player;
    player.Play(45);
    player.PlayOn(20);
    const Diary& diary = player.Game().diary;
    double slowest = 0;
    for (int day = 3; day < diary.endedAt / aDay + 10; ++day) {
        const int begin = day * aDay;
        const double days = double(diary.TimeOfPoint(needed - fromTheBoard, begin, worth) - begin) / aDay;
        EXPECT_LT(days, daysOfTheEvent) << "from day " << day;
        slowest = std::max(slowest, days);
    }
    std::cout << "the slowest merge game takes " << slowest << " days\n";
}
