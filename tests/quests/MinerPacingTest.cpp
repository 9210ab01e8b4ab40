// Simulates the egg mine: how many hooks an imprecise player needs, and whether the energy of a week pays for them.
#include <iostream>
#include <random>

#include "game/catalog/ConfigController.h"
#include "game/core/TextAssetHolder.h"
#include "minigames/eggminer/MinerGameData.h"
#include "tests/quests/PaperPlayer.h"
#include "tests/support/ClawTiming.h"
#include "tests/support/RunTest.h"

namespace EggsMiner {
namespace {

class MinerPacingTest : public RunTest {
protected:
    MinerPacingTest() { ConfigController().Initialize(); }

    const ConfigEggsMinerReward config = FromJson<ConfigEggsMinerReward>(TextAssetHolder::GetTextAssetContent("ConfigEggMinerReward"));

    EggField Dig(int level) const {
        return {FromJson<LevelData>(TextAssetHolder::GetTextAssetContent("LevelMiner/Level_" + std::to_string(level))), config};
    }
    int PlayLevel(int level, double shake, std::mt19937& chance) const {
        EggField field = Dig(level);
        int points = 0, hooks = 0;
        double now = std::uniform_real_distribution(0.0, ClawTiming::swing)(chance);
        while (points < config.GetMilestoneConfig(level).pointTarget && hooks < 40) {
            if (field.IsEmpty()) field = Dig(level);
            const auto moment = ClawTiming::BestMoment(field, now);
            const double wait = std::max(0.0, moment.wait + std::normal_distribution(0.0, shake)(chance));
            field.Walk(float(wait));
            now += wait;
            ++hooks;
            Shot shot(Shot::AngleAt(now));
            const auto egg = shot.Fly(field, 2);
            const float back = egg ? egg->weight : 2;
            if (egg) points += egg->typeRewardRandom == pointId ? egg->amountReward : egg->point;
            if (egg) field.Remove(egg);
            field.Walk(back);
            now += back + 0.8;
        }
        return hooks;
    }
};

TEST_F(MinerPacingTest, ImprecisePlayerFinishesWithOneDayToSpare) {
    constexpr int tries = 5, energyOfSixDays = 6900, hooksAtTheStart = 6;
    std::mt19937 chance(4);
    double total = 0;
    for (int level = 1; level <= levels; ++level) {
        double hooks = 0;
        for (int i = 0; i < tries; ++i) hooks += PlayLevel(level, 0.1, chance);
        hooks /= tries;
        std::cout << "level " << level << ": " << hooks << " hooks\n";
        EXPECT_LE(hooks, level == 1 ? 4 : 11) << level;
        total += hooks;
    }
    int given = hooksAtTheStart;
    for (const EggMinerConfig& level : config.eggMinerConfigs)
        for (const RewardAny& reward : level.rewards)
            if (reward.id == hookId) given += reward.count;
    const double energy = (total - given) * ConfigEggMinerEvent().energyPerHook;
    std::cout << total << " hooks in all, for " << energy << " energy\n";
    EXPECT_GE(total, 125);
    EXPECT_LE(total, 150);
    EXPECT_LE(energy, energyOfSixDays);

    PaperPlayer player;
    player.Play(45);
    player.PlayOn(14);
    const Diary& diary = player.Game().diary;
    for (int begin = 3 * aDay; begin < diary.endedAt + 7 * aDay; begin += aDay)
        EXPECT_LT(diary.TimeOfPoint(int(energy), begin, Diary::AmountOf(Deed::SpendEnergy)) - begin, 6 * aDay)
            << "from day " << begin / aDay;
}

// The golden eggs alone reach the target, all objects are within reach and do not overlap, and the first levels leave time to aim.
TEST_F(MinerPacingTest, EveryLevelCanBeWonAndNothingOverlaps) {
    constexpr float sides = 14.8f, bottom = 14.4f, surface = 0.4f;
    for (int level = 1; level <= levels; ++level) {
        const int target = config.GetMilestoneConfig(level).pointTarget;
        for (const float scale : {0.9f, 0.65f}) {
            EggField field = Dig(level);
            field.scale = scale;
            int gold = 0, sure = 0;
            for (const auto& egg : field.Eggs()) {
                const bool isGold = NameOfValue(egg->typeEgg).starts_with("Egg_golden");
                gold += isGold ? egg->point : 0;
                sure += egg->typeEgg == TypeEgg::Egg_magic ? 0 : egg->point;
            }
            EXPECT_GE(gold, target) << level;
            EXPECT_GE(sure * 10, target * 13) << level;
            EXPECT_GE(field.Eggs().size(), 8u);
            EXPECT_LE(field.Eggs().size(), 16u);
            for (int moment = 0; moment < 200; ++moment, field.Walk(0.1f))
                for (const auto& egg : field.Eggs()) {
                    const float depth = -egg->position.y;
                    ASSERT_TRUE(std::abs(egg->position.x) + egg->Radius() < sides && depth + egg->Radius() < bottom &&
                                depth - egg->Radius() > surface)
                        << level << ": " << NameOfValue(egg->typeEgg) << " at " << egg->position.x << ", " << depth;
                    for (const auto& other : field.Eggs())
                        ASSERT_TRUE(egg == other || (egg->position - other->position).Length() > egg->Radius() + other->Radius())
                            << level << ": " << depth;
                }
        }
    }
    for (int level = 1; level <= 3; ++level) EXPECT_GE(ClawTiming::BestMoment(Dig(level), 1).inLine, 0.2) << level;
}
}
}
