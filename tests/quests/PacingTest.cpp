// Simulates how long the story takes for a player who pays nothing, and how much they have to wait.
#include <iostream>

#include "game/catalog/ConfigController.h"
#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/catalog/quests/ConfigWrapperQuest.h"
#include "game/core/Constants.h"
#include "runtime/base/Random.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/RunTest.h"

namespace {
// The parameter is the random seed.
class PacingTest : public RunTest, public testing::WithParamInterface<int> {
protected:
    PacingTest() {
        ConfigController().Initialize();
        Random::Seed(std::uint64_t(GetParam()));
    }
};

void ExpectEveryQuestDoneSoonAfterItAppears(const Diary& diary) {
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest()) {
        const auto entry = diary.quests.find(quest->id);
        if (entry == diary.quests.end()) continue;
        const auto& [begunAt, doneAt] = entry->second;
        ASSERT_TRUE(doneAt) << quest->id << " cannot be completed";
        if (AchievementType(quest->type) != AchievementType::CompleteQuest) EXPECT_LT(*doneAt - begunAt, 5 * aDay) << quest->id;
    }
    for (const auto& quest : ConfigWrapperQuest::GetAllQuest())
        ASSERT_TRUE(diary.quests.contains(quest->id)) << quest->id << " never appears";
    EXPECT_THAT(diary.askedTooEarly, testing::IsEmpty());
}

void ExpectFewErrands(const Diary& diary) {
    for (std::size_t level = 1; level < diary.levels.size(); ++level)
        EXPECT_LE(diary.levels[level - 1].ShareOf(Diary::Errands), 0.2) << "level " << level;
}

void ExpectAQuestEveryOtherDay(const Diary& diary) {
    std::set<int> days;
    for (const auto& [id, quest] : diary.quests) days.insert(*quest.doneAt / aDay);
    for (int day = 0; day < diary.endedAt / aDay; ++day)
        EXPECT_TRUE(days.contains(day) || days.contains(day + 1)) << "no quest is completed from day " << day + 1 << " to " << day + 2;
}

// Players should not have to wait until the materials of an island grow back.
void ExpectIslandsToHoldMoreThanTheyTake(PaperGame& game) {
    for (const auto& [item, count] : game.Spent()) {
        const int island = ConfigWrapperItem::GetMapSpecific(item);
        if (island > Constants::HOME_ISLAND && !Recipe::Giving(item)) EXPECT_GT(game.Island(island).Stock(item), count) << item;
    }
}
}

INSTANTIATE_TEST_SUITE_P(, PacingTest, testing::Values(1, 2, 3));

TEST_P(PacingTest, FirstHalfHourHasNoWaitForEnergyAndLittleIdleTime) {
    PaperPlayer player;
    player.Play(1);
    int idle = 0;
    for (const Diary::Wait& wait : player.Game().diary.waits) {
        if (wait.at >= 30 * aMinute) break;
        EXPECT_FALSE(wait.isForEnergy) << "in minute " << wait.at / aMinute;
        idle += wait.seconds;
    }
    EXPECT_LE(idle, 3 * aMinute);
}

// Energy is valuable only if the player can run out of it.
TEST_P(PacingTest, StoryAloneLeavesLittleEnergyInFirstLevels) {
    PaperPlayer player(PaperPlayer::SpareEnergy::Wasted);
    player.Play(4);
    const Diary& diary = player.Game().diary;
    for (std::size_t level = 2; level <= 6; ++level) EXPECT_LE(diary.levels.at(level - 1).energy, 200) << "level " << level;
}

TEST_P(PacingTest, CaveIsReachedWithinWeekAndStoryEndsWithinMonth) {
    PaperPlayer player;
    player.Play(45);
    const Diary& diary = player.Game().diary;
    if (GetParam() == 1) std::cout << diary.Table();

    ASSERT_NO_FATAL_FAILURE(ExpectEveryQuestDoneSoonAfterItAppears(diary));
    ExpectIslandsToHoldMoreThanTheyTake(player.Game());
    EXPECT_LT(*diary.quests.at("q15_10").doneAt, 7 * aDay) << "the bridge to the cave";
    EXPECT_LT(diary.endedAt, 30 * aDay);
    EXPECT_GT(diary.endedAt, 15 * aDay);
    ASSERT_EQ(int(diary.levels.size()), ConfigWrapperLevel::GetMaxLevel());
    EXPECT_LT(diary.endedAt - diary.levels.back().reachedAt, 6 * aDay) << "the last level is reached near the end of the story";
    ExpectFewErrands(diary);
    for (std::size_t level = 1; level < diary.levels.size(); ++level)
        EXPECT_LE(diary.levels[level - 1].secondsWithoutQuest, 45 * aMinute) << "level " << level << " has no story for over a day";
}

// While the story waits for the next level, this player has only errands to do, and must not be delayed by them.
TEST_P(PacingTest, QuestOnlyPlayerNeedsFewErrandsAndWaitsLittle) {
    PaperPlayer player(PaperPlayer::SpareEnergy::Wasted);
    player.Play(60);
    const Diary& diary = player.Game().diary;
    if (GetParam() == 1) std::cout << diary.Table();

    ASSERT_NO_FATAL_FAILURE(ExpectEveryQuestDoneSoonAfterItAppears(diary));
    ExpectFewErrands(diary);
    ExpectAQuestEveryOtherDay(diary);
    EXPECT_LT(diary.endedAt, 40 * aDay);
}

TEST_P(PacingTest, EverySideQuestCanBeDoneInTime) {
    PaperPlayer player;
    player.DoSideQuests();
    player.Play(30);
    for (const auto& island : ConfigWrapperMap::GetAllMapDatas()) {
        const auto track = ConfigWrapperQuest::GetSideQuestData(island->mapId);
        if (!track) continue;
        for (const QuestData& task : track->quests) {
            const auto& [begunAt, doneAt] = player.Game().diary.quests.at(task.id);
            ASSERT_TRUE(doneAt) << task.id << " cannot be completed";
            EXPECT_LT((*doneAt - begunAt) / anHour, track->lifeTime) << task.id;
        }
    }
}

// The quest that leads there stays open at home, so the player gets no errands.
TEST_P(PacingTest, StoryCanBeFinishedWithoutEventIsland) {
    PaperPlayer player;
    player.Ignore("qs_daophu103");
    player.Play(30);
    EXPECT_FALSE(player.Game().diary.quests.contains("q_103_1"));
    EXPECT_TRUE(player.Game().IsDone("q25_03"));
}

// The requirements of events are made for this player. Their own tests use the diary in the same way.
TEST_P(PacingTest, EveryWeekHasEnoughEnergyAndQuestsForEvents) {
    PaperPlayer player;
    player.Play(45);
    player.PlayOn(14);
    const Diary& diary = player.Game().diary;
    const auto onePerQuest = [](const Deed& deed) { return int(deed.kind == Deed::CompleteQuest || deed.kind == Deed::CompleteErrand); };
    for (int day = 1; day <= diary.endedAt / aDay + 7; ++day) {
        const int begin = day * aDay, end = begin + 7 * aDay;
        EXPECT_GE(diary.Points(begin, end, Diary::AmountOf(Deed::SpendEnergy)), 8000) << "from day " << day;
        EXPECT_LT(diary.TimeOfPoint(10, begin, onePerQuest), end) << "from day " << day;
    }
}
