// Simulates how long PaperPlayer needs for each garden, one after the other, with the points from quests.
#include <iostream>

#include "game/catalog/ConfigController.h"
#include "game/catalog/events/ConfigWrapperEventGarden.h"
#include "game/events/garden/GardenRun.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/RunTest.h"

using GardenPacingTest = RunTest;

TEST_F(GardenPacingTest, EachGardenIsFinishedInTime) {
    ConfigController().Initialize();
    constexpr int longest = 3;  // players who do only quests may fail to finish it
    for (const auto spare : {PaperPlayer::SpareEnergy::Used, PaperPlayer::SpareEnergy::Wasted}) {
        const bool isRegular = spare == PaperPlayer::SpareEnergy::Used;
        PaperPlayer player(spare);
        player.Play(60);
        player.PlayOn(14);
        const Diary& diary = player.Game().diary;
        int begin = diary.quests.at("qs_cau3").doneAt.value();
        std::cout << (isRegular ? "a regular player" : "a player who only does quests") << ": from day " << begin / aDay + 1;
        for (const auto& garden : ConfigWrapperEventGarden::GetAllEvent()) {
            int price = 0;
            for (const GardenObjectConfig& object : garden->garden) price += object.price;
            const GardenEventState run{.id = garden->id};
            const auto points = [&](const Deed& deed) {
                return deed.kind == Deed::CompleteQuest || deed.kind == Deed::CompleteErrand ? GardenRun::PointsOf(run, deed.id) : 0;
            };
            const int end = diary.TimeOfPoint(price, begin, points);
            std::cout << ", garden " << garden->id << " takes " << double(end - begin) / aDay << " days";
            if (isRegular || garden->id != longest) EXPECT_LT(end, begin + garden->duration);
            // Players who do only quests reach the first garden at the time with the most quests.
            EXPECT_GT(end, begin + (isRegular ? 4 : 3) * aDay);
            begin = end;
        }
        std::cout << '\n';
    }
}
