#include "tests/quests/Diary.h"

#include <gmock/gmock.h>

TEST(DiaryTest, PointsAreCountedFromStartUpToEnd) {
    Diary diary;
    diary.deeds = {{Deed::SpendEnergy, 10, 5}, {Deed::FetchCraft, 20, 1, "t_01"}, {Deed::SpendEnergy, 20, 7}, {Deed::SpendEnergy, 30, 9}};
    const Diary::Rule energy = Diary::AmountOf(Deed::SpendEnergy);
    EXPECT_EQ(diary.Points(10, 30, energy), 12);
    EXPECT_EQ(diary.Points(11, 31, energy), 16);
    EXPECT_EQ(diary.Points(31, 40, energy), 0);
    EXPECT_EQ(diary.TimeOfPoint(7, 11, energy), 20);
    EXPECT_EQ(diary.TimeOfPoint(8, 11, energy), 30);
    EXPECT_EQ(diary.TimeOfPoint(17, 11, energy), Diary::never);
}
