// Simulates how often PaperPlayer reaches all milestones of the timed events.
#include <iostream>

#include "game/catalog/ConfigController.h"
#include "game/catalog/events/LiveopsConfigManager.h"
#include "game/catalog/events/MilestoneEventConfig.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/RemoteSettings.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/RunTest.h"

using LiveopsPacingTest = RunTest;

// Tries every day on which an event could start, from the quest that unlocks the events to the end of the story.
TEST_F(LiveopsPacingTest, MostMilestoneEventRunsReachLastPrize) {
    ConfigController().Initialize();
    PaperPlayer player;
    player.Play(45);
    const Diary& diary = player.Game().diary;
    const auto rounded = [](float points, float (*round)(float)) { return int(round(points)); };
    const std::map<std::string, std::function<int(const Deed&, float rate)>> rules = {
        {"liveops_exp",
         [&](const Deed& deed, float rate) { return deed.kind == Deed::EarnExp ? rounded(rate * float(deed.amount), std::ceil) : 0; }},
        {"liveops_craft",
         [&](const Deed& deed, float rate) {
             return deed.kind == Deed::FetchCraft ? rounded(ConfigWrapperItem::GetItemCost(deed.id) * rate, std::ceil) : 0;
         }},
        {"liveops_explore",
         [&](const Deed& deed, float rate) {
             const bool isQuest = deed.kind == Deed::CompleteQuest || deed.kind == Deed::CompleteErrand;
             return isQuest ? std::max(10, rounded(rate * float(deed.amount), std::floor)) : 0;
         }},
    };
    for (const LiveopsDelay& turn : LiveopsConfigManager::GetLineOrder(1)) {
        const std::string& id = turn.id;
        const auto config = RemoteSettings::GetConfig<MilestoneEventConfig>("ConfigLiveops/" + id).value();
        const bool isLadder = !config.milestones.empty() && config.rate > 0;
        if (!isLadder) continue;
        ASSERT_TRUE(rules.contains(id)) << "this test has no rule for the points of " << id;
        int needed = 0, runs = 0, finished = 0;
        for (const MilestoneConfig& milestone : config.milestones) needed += milestone.point;
        const auto rule = [&](const Deed& deed) { return rules.at(id)(deed, config.rate); };
        for (int begin = diary.quests.at("q7_09").doneAt.value(); begin + config.duration * 60 < diary.endedAt; begin += aDay, ++runs)
            finished += diary.Points(begin, begin + config.duration * 60, rule) >= needed;
        std::cout << id << ": " << finished << " of " << runs << " runs reach the last prize\n";
        EXPECT_GT(finished, runs / 2) << id;
    }
}
