#include "game/store/IAPPackController.h"
#include "game/store/PackGrant.h"
#include "minigames/eggminer/MinerEdition.h"
#include "minigames/kit/SaleUI.h"
#include "tests/support/WithBackend.h"
#include "tests/support/WithMinigames.h"

namespace {
class SaleCounterTest : public WithMinigames<WithBackend<GameTest>> {
protected:
    // Returns each opening and closing of the sale, and whether the game or the player had opened it: "0.Show auto".
    std::vector<std::string> Counted() {
        Play(6s);
        AwaitAnswers();
        std::vector<std::string> steps;
        for (const Json& event : backend.Events("counter_log"))
            for (const char* step : {"0.Show", "1.Quit"})
                if (const Json& parameters = event["parameters"]; parameters.Find(step))
                    steps.push_back(step + std::string(" ") + parameters["group"].AsText());
        return steps;
    }
};

TEST_F(SaleCounterTest, EachOpeningAndClosingIsCountedOnce) {
    ScheduleEvent("egg_miner");
    StartGameAt({.level = 8});
    AwaitRun();
    LogIn();
    auto& game = dynamic_cast<MinerEdition&>(Editions::Get("egg_miner"));
    SkipLessonAndSale(game);
    game.Record().respawnTimestamp = 0;
    *TimeManager::alterTime += 7200;
    OpenMinigame("Miner");
    for (int opened = 0; opened < 2; ++opened) {  // first with the board, then by AutoShowSale
        Press("SaleUI/Panel/Close");
        AwaitGone("SaleUI");
        MinigameBoard::Current()->AutoShowSale();
    }
    EXPECT_FALSE(Exists("SaleUI")) << "opened twice within half an hour";
    Press("Board/Sale");
    Await("SaleUI/Panel/Close");
    PackGrant::Give(*IAPPackController::GetPackByName("egg_miner_sale_1"));
    SaleUI::Instance()->OnBuyIAPSale();
    Press("RewardUI/Tap");
    Press("Present1/Open/Claim");
    Press("RewardUI/Tap");
    Press("Present2/Open/Claim");
    Press("RewardUI/Tap");
    Play(5s);
    EXPECT_FALSE(Exists("SaleUI"));
    const std::string show = "0.Show ", quit = "1.Quit ";
    EXPECT_THAT(Counted(), testing::ElementsAre(show + "auto", quit + "auto", show + "auto", quit + "auto", show + "manual",
                                                quit + "manual", show + "manual", quit + "manual", show + "manual", quit + "manual"));
}

// The player opens something else while the purchase is still being shown.
TEST_F(SaleCounterTest, SaleReopensOnlyIfPlayerOpensNothingElse) {
    ScheduleEvent("egg_miner");
    StartGameAt({.level = 8});
    AwaitRun();
    auto& game = dynamic_cast<MinerEdition&>(Editions::Get("egg_miner"));
    SkipLessonAndSale(game);
    game.Record().respawnTimestamp = 0;
    *TimeManager::alterTime += 7200;
    OpenMinigame("Miner");
    Await("SaleUI/Panel/Close");
    PackGrant::Give(*IAPPackController::GetPackByName("egg_miner_sale_1"));
    const auto take = [&] {
        Press("RewardUI/Tap");
        AwaitGone("RewardUI");
    };
    SaleUI::Instance()->OnBuyIAPSale();
    take();
    Press("Present1/Open/Claim");
    take();
    Press("Board/Help");
    Play(5s);
    EXPECT_FALSE(Exists("SaleUI"));
    Press("MinigameHelpUI/Panel/Close");
    AwaitGone("MinigameHelpUI");

    Press("Board/Sale");
    Await("SaleUI/Panel/Close");
    SaleUI::Instance()->OnBuyIAPSale();
    Press("Board/Close");
    AwaitIsland();
    Play(5s);
    EXPECT_FALSE(Exists("SaleUI"));
}
}
