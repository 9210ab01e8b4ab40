#include "debug/bot/AutoPlayController.h"
#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/offers/sales/SaleCollectionPanel.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/store/CustomPack.h"
#include "runtime/base/Worker.h"
#include "runtime/drawing/Painter.h"
#include "tests/game/cheats/CheatTest.h"

using CheatButtonTest = CheatTest;

TEST_F(CheatButtonTest, AmountsAreSetShownAndSaved) {
    Begin({.level = 6, .items = {{"ss_003", 500}}});
    SetByCheat("Goods", "Gems", "1234567");
    SetByCheat("Goods", "Coins", "40");
    SetByCheat("Goods", "Experience", "17");
    Await("Top/Gems/Text", "999999");
    Restart();
    EXPECT_EQ(Owned("ss_001"), 999'999);
    EXPECT_EQ(Owned("ss_003"), 40);
    EXPECT_EQ(DataWrapperInfo::Exp(), 17);
    EXPECT_EQ(DataWrapperInfo::Level(), 6);
}

TEST_F(CheatButtonTest, ChangedValuesSurviveKill) {
    Begin({.level = 6, .items = {{"ss_000", 3}}});
    Play(6s);
    OpenCheats("Goods");
    Write("Item/Id", "m_21");
    Write("Item/Count", "30");
    Press("Item/Set");
    Press("Stock/Energy");
    OpenCheats("Story");
    Press("Lessons/Forget");
    Press("Lessons/Play");
    Play(6s);
    Worker::Finish();
    Kill();
    Strings::Select("en");
    Connect();
    StartGame();
    EXPECT_EQ(Owned("m_21"), 30);
    EXPECT_EQ(Owned("ss_000"), DataWrapperInfo::MaxEnergy());
    EXPECT_THAT(DataController::Data().tutorials, testing::Not(testing::Contains("tt2_9")));
}

TEST_F(CheatButtonTest, BotBuildsLighthouseAfterLevelJump) {
    Begin({});
    SetByCheat("Story", "Level", "11", "Jump");
    ReadAllDialogs();
    Press("CheatBar/Bot");
    for (int frame = 0; frame < 20 * 60 * 10 && !DataWrapperQuest::IsQuestCompleted("q11_10"); ++frame) {
        Step(0.1);
        if (frame % 50 == 0 && Exists("Continue")) Tap("Continue");  // closes a chest that the bot has opened
    }
    EXPECT_TRUE(DataWrapperQuest::IsQuestCompleted("q11_10")) << AutoPlayController::CurrentState();
    EXPECT_FALSE(Exists("r_002")) << "the bot opens chests before it buys their items";
}

TEST_F(CheatButtonTest, InventoryCanBeEnlargedFilledAndCleared) {
    Begin({.level = 6, .items = {{"m_21", 12}, {"ss_000", 3}}});
    const int built = DataWrapperInfo::MaxInventory();
    SetByCheat("Goods", "Room", "7000");
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 7000);
    Press("Room/Reset");
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), built);
    Write("Item/Id", "m_21");
    for (const int amount : {30, 30, 5}) {
        Write("Item/Count", std::to_string(amount));
        Press("Item/Set");
        EXPECT_EQ(Owned("m_21"), amount);
    }
    Press("Stock/Energy");
    EXPECT_EQ(Owned("ss_000"), DataWrapperInfo::MaxEnergy());
    Press("Stock/Clear");
    EXPECT_EQ(Owned("m_21") + Owned("ss_001"), 0);
}

TEST_F(CheatButtonTest, InvalidInputIsLoggedAndChangesNothing) {
    Begin({.level = 6, .items = {{"ss_001", 9}}});
    for (const auto text : {"", "many", "1.5", "99999999999"}) SetByCheat("Goods", "Gems", text);
    Write("Item/Id", "ss_996");
    Write("Item/Count", "5");
    Press("Item/Set");
    for (const auto text : {"0", "900"}) SetByCheat("Story", "Level", text, "Jump");
    EXPECT_THAT(std::exchange(errors, {}), testing::SizeIs(7));
    EXPECT_EQ(Owned("ss_001"), 9);
    EXPECT_EQ(Owned("ss_996"), 0);
    EXPECT_EQ(DataWrapperInfo::Level(), 6);
}

TEST_F(CheatButtonTest, SnowflakesBecomePointsOfRunningWinterBoard) {
    Begin({.level = 12, .quests = {"qs_cau3"}});
    OpenCheats("Goods");
    Write("Item/Id", "ss_995");
    Write("Item/Count", "25");
    auto& board = LiveopsDiceNoelController::Instance();
    board.StartEvent(2);
    Tap("Item/Set");
    EXPECT_EQ(board.Data()->currentPoint, 25);
    EXPECT_EQ(Owned("ss_995"), 0);
}

TEST_F(CheatButtonTest, TutorialsCanBeResetAndSkipped) {
    Begin({.level = 6});
    OpenCheats("Story");
    Press("Lessons/Forget");
    Press("Lessons/Play");
    EXPECT_FALSE(PlayerPrefController::SkipTutorial || DataWrapperTutorialDialog::HasTutorialPlayed("tt2_9"));
    Press("Lessons/Skip");
    EXPECT_TRUE(PlayerPrefController::SkipTutorial);
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed("tt1_1_2")) << "otherwise the game starts over at the next start";
}

TEST_F(CheatButtonTest, ClockChangeAddsOrRemovesEnergyOfThatTime) {
    Begin({.level = 6, .items = {{"ss_000", 10}}});
    const std::int64_t before = TimeManager::UnixTimeNow();
    Press("CheatBar/Hour");
    EXPECT_NEAR(double(TimeManager::UnixTimeNow() - before), 3600, 2);
    EXPECT_EQ(Owned("ss_000"), 40);
    Play(3s);
    EXPECT_EQ(Owned("ss_000"), 40) << "the hour is added only once";
    OpenCheats("Story");
    Press("Time/Back");
    EXPECT_EQ(Owned("ss_000"), 10);
    Press("Time/Back");
    EXPECT_EQ(Owned("ss_000"), 0);
    DataWrapperItem::SetEnergy(5000);
    Press("Time/Hour");
    EXPECT_EQ(Owned("ss_000"), DataWrapperInfo::MaxEnergy());

    OpenCheats("View");
    for (const auto clock : {"Local", "UTC"}) {
        Press("Source/Switch");
        EXPECT_EQ(TextOf("Source/Switch"), clock);
    }
}

TEST_F(CheatButtonTest, SwitchingBotOffAfterRestartRestoresPlayersItems) {
    Begin({.level = 6, .items = {{"ss_000", 500}, {"ss_001", 9}}});
    const int built = DataWrapperInfo::MaxInventory();
    OpenCheats("Story");
    Press("AutoPlay/Switch");
    EXPECT_TRUE(*AutoPlayController::active);
    EXPECT_EQ(Owned("ss_001"), 99'999);
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 10'000);
    Press("Bot/Speed");
    EXPECT_NEAR(Clock::TimeScale(), 5, 0.1);
    DataController::SaveData(true);

    Restart();
    EXPECT_FALSE(*AutoPlayController::active || Exists("Bot/Speed"));
    EXPECT_GT(Owned("ss_001"), 90'000);
    Press("CheatBar/Bot");
    Press("Bot/Speed");
    Press("CheatBar/Bot");
    EXPECT_EQ(Clock::TimeScale(), 1);
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), built);
    Restart();
    EXPECT_EQ(Owned("ss_001"), 9);
    EXPECT_EQ(Owned("ss_000"), 500);
}

TEST_F(CheatButtonTest, PlayersItemsReturnAfterRestartDuringBotsTutorial) {
    Begin({.level = 6, .items = {{"ss_000", 500}, {"ss_001", 9}}});
    Press("CheatBar/Bot");
    DataController::SaveBackUp();
    Press("CheatBar/Bot");
    Restart();
    EXPECT_EQ(Owned("ss_001"), 9);
    EXPECT_EQ(Owned("ss_000"), 500);
}

TEST_F(CheatButtonTest, SwitchedOnBotCompletesQuest) {
    Begin({});
    Press("CheatBar/Bot");
    Press("Bot/Speed");
    PlayUntil([] { return !DataController::Data().questsCompleted.empty(); });
}

TEST_F(CheatButtonTest, EachSaleTypeOpensWithNamedPack) {
    Begin({.level = 6});
    SetByCheat("Story", "Sale", "gems_1", "Open");
    EXPECT_EQ(UIHolder::Instance()->GetPopupActive(), 1) << "no sale opens until a type is entered";
    const std::pair<std::string, std::string> sales[] = {
        {"flash_energy_3", "FlashSale"},
        {"flash_sale_gem_2", "FlashSaleGem"},
        {"gems_2", "FlashSaleGem"},
        {"growth_pack_2", "GrowthPackPanel"},
        {"sale_energy_2", "Pages/SaleEnergy"},
        {"sale_gem_quest_1", "Pages/SaleGemQuest"},
        {"sale_day_energy_t4", "Pages/SaleDayEnergy"},
        {"sale_day_gem_t5", "Pages/SaleDayGem"},
        {"sale_noel_2", "Pages/SaleEvent"},
    };
    for (const auto& [pack, page] : sales) {
        SetByCheat("Story", "Sale", pack, "Open");
        Play(1s);
        ASSERT_TRUE(Exists(page)) << pack;
        EXPECT_EQ(FindByName(page)->GetInChildren<CustomPack>(true)->PackName(), pack);
        UIHolder::Instance()->CloseAllPopups();
        Play(1s);
        if (const auto sale = FindByName(page)->Get<BaseSalePopup>()) EXPECT_FALSE(sale->IsRunning()) << pack;
    }
    SetByCheat("Story", "Sale", "sale_energy_77", "Open");
    EXPECT_THAT(std::exchange(errors, {}), testing::SizeIs(1));
    EXPECT_EQ(Preferences::GetText("SaleEnergy"), "");
}

TEST_F(CheatButtonTest, LayerButtonsHideAndShowTheirLayer) {
    Begin({.level = 6});
    const auto paintedCorners = [] {
        DrawList list;
        Painter::Paint(list);
        return list.Vertices().size();
    };
    OpenCheats("View");
    for (const std::string layer : {"World/Water", "World/Background", "Things/Mineral", "Things/Default"}) {
        Await(layer);
        const std::size_t all = paintedCorners();
        const std::size_t ofTheButton = 60;
        Tap(layer);
        EXPECT_LT(paintedCorners() + ofTheButton, all) << layer;
        Tap(layer);
        EXPECT_NEAR(double(paintedCorners()), double(all), ofTheButton) << layer;
    }
}
