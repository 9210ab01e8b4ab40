// The player's items, energy, experience, buildings and boosters.
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperBooster.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperStorage.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "tests/data/DataTest.h"

namespace {
using enum QenMessageType;

// Records messages as "type:item count", such as "1:m_21 5".
struct Witness : Referable, IMessageHandle {
    explicit Witness(std::initializer_list<QenMessageType> types) {
        for (const QenMessageType type : types) MessageManager::AddSubscriber(type, this);
    }
    void HandleMessage(const Message& message) override {
        seen += std::to_string(int(message.type)) + ":";
        if (message.Has<std::string>(0)) seen += message.Get<std::string>(0);
        if (message.Has<int>(1)) seen += " " + std::to_string(message.Get<int>(1));
        seen += "; ";
    }
    std::string seen;
};

struct PlayerTest : DataTest {
    void BuildHouse(int level) {
        DataWrapperBuilding::GetBuildingState("b_02")->level = level;
        DataWrapperBuilding::CalculateMaxEnergy();
    }
};

TEST_F(PlayerTest, EnergyRefillsWhileGameIsClosed) {
    BuildHouse(1);
    Play(1s);
    DataWrapperItem::SetEnergy(100);
    DataWrapperItem::SetEnergy(50);
    DataController::SaveData(true);
    const std::int64_t before = DataController::Data().energyAddTimeStamp;
    CloseFor(11min);
    EXPECT_EQ(DataWrapperItem::Energy(), 55);
    EXPECT_EQ(DataController::Data().energyAddTimeStamp, before + 600);
    Play(62s);
    EXPECT_EQ(DataWrapperItem::Energy(), 56);
}

TEST_F(PlayerTest, FullEnergyRefillsTwoMinutesAfterSpending) {
    BuildHouse(1);
    DataWrapperItem::SetEnergy(100);
    Play(300s);
    EXPECT_EQ(DataWrapperItem::Energy(), 100);
    DataWrapperItem::SetEnergy(99);
    Play(117s);
    EXPECT_EQ(DataWrapperItem::Energy(), 99);
    Play(5s);
    EXPECT_EQ(DataWrapperItem::Energy(), 100);
}

TEST_F(PlayerTest, TimestampInFutureDoesNotStopEnergyRefill) {
    BuildHouse(1);
    DataWrapperItem::SetEnergy(50);
    DataController::Data().energyAddTimeStamp = TimeManager::UnixTimeNow() + 1'000'000;
    Play(125s);
    EXPECT_EQ(DataWrapperItem::Energy(), 51);
}

TEST_F(PlayerTest, ItemCountsAreClampedAndChangesAreAnnounced) {
    Witness witness{OnReceiveItem, OnConsumeItem, OnDecorToStorage};
    DataWrapperItem::SetItem("m_21", 999'998);
    const int load = DataWrapperItem::InventoryCount();
    DataWrapperItem::AddItem("m_21", 5);
    EXPECT_EQ(Owned("m_21"), 999'999);
    EXPECT_EQ(DataWrapperItem::InventoryCount(), load + 5);
    DataWrapperItem::AddItem("ss_001", 4);
    DataWrapperItem::RemoveItem("ss_001", 10);
    EXPECT_EQ(DataWrapperItem::Gem(), 0);
    DataWrapperItem::AddItem("d_01", 2);
    EXPECT_EQ(witness.seen, "1:m_21 5; 1:ss_001 4; 2:ss_001 10; 46:d_01; ");
    EXPECT_EQ(DataWrapperStorage::GetObjectInStorage("d_01")->count, 2);
}

TEST_F(PlayerTest, NegativeAmountAndEmptyIdChangeNothing) {
    DataWrapperItem::SetGem(10);
    DataWrapperItem::RemoveItem("ss_001", -500);
    EXPECT_EQ(DataWrapperItem::Gem(), 10);

    const std::size_t entries = DataController::Data().inventory.size();
    DataWrapperItem::AddItem("", 3);
    EXPECT_EQ(DataController::Data().inventory.size(), entries);
}

TEST_F(PlayerTest, OnlyHomeMaterialsAndToolsFillStorage) {
    for (const char* id : {"m_21", "t_01", "t_03", "m_51", "ss_003", "unknown"}) DataWrapperItem::AddItem(id, 3);
    EXPECT_EQ(DataWrapperItem::InventoryCount(), 6);
    EXPECT_EQ(DataWrapperItem::FoodCount(), 3);
    DataWrapperItem::RemoveItem("t_03", 5);
    DataWrapperItem::RemoveItem("m_21", 5);
    EXPECT_EQ(DataWrapperItem::FoodCount(), 0);
    EXPECT_EQ(DataWrapperItem::InventoryCount(), 3) << "only items that were there are subtracted";
    EXPECT_EQ(DataWrapperItem::InventoryCount(), DataWrapperItem::GetInventoryQuantity());
}

TEST_F(PlayerTest, LargerAmountOfDuplicateItemWins) {
    GameData& data = DataController::Data();
    data.inventory = {std::make_shared<CountObject>("m_21", 2), std::make_shared<CountObject>("m_21", 9)};
    DataWrappers::Initialize(data);
    EXPECT_EQ(Owned("m_21"), 9);
    EXPECT_EQ(data.inventory.front()->count, 9);
}

TEST_F(PlayerTest, ExperienceRaisesOneLevelPerCall) {
    Witness witness{OnLevelUp};
    DataWrapperInfo::AddExp(35);
    EXPECT_EQ(DataWrapperInfo::Level(), 2);
    EXPECT_EQ(DataWrapperInfo::Exp(), 25);
    DataWrapperInfo::AddExp(0);
    EXPECT_EQ(DataWrapperInfo::Level(), 3);
    EXPECT_EQ(witness.seen, "12:; 12:; ");
}

TEST_F(PlayerTest, LowEnergyTriggerPointFiresAtMostTwiceADay) {
    struct Mailbox : OnlineServices::Absent {
        void ActivatedTriggerPoint(std::string_view) override { ++triggered; }
        int triggered = 0;
    };
    const auto mailbox = std::make_shared<Mailbox>();
    Service<OnlineServices>::Use(mailbox);
    DataController::Data().level = 5;
    for (const double pause : {0.0, 899.0, 5.0, 2000.0, 2000.0}) {
        Clock::Sleep(pause);
        DataWrapperItem::SetItem("ss_000", 5);
        DataWrapperItem::RemoveItem("ss_000", 1);
    }
    EXPECT_EQ(mailbox->triggered, 2);
    Clock::Sleep(86400);
    DataWrapperItem::RemoveItem("ss_000", 1);
    EXPECT_EQ(mailbox->triggered, 3);

    Preferences::SetInt("vyr_out_of_energy", TimeManager::UnixTimeNow() + 365 * 86400);  // reported while the clock was a year ahead
    for (const double pause : {0.0, 2000.0}) {
        Clock::Sleep(pause);
        DataWrapperItem::RemoveItem("ss_000", 1);
    }
    EXPECT_EQ(mailbox->triggered, 4);
}

TEST_F(PlayerTest, StorageCapacityFollowsBuildingLevelAndBoost) {
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 200);
    const auto storage = DataWrapperBuilding::CreateBuilding("b_03", {3, 4});
    for (const auto& [level, room] : std::map<int, int>{{0, 200}, {1, 200}, {2, 300}}) {
        storage->level = level;
        MessageManager::SendMessage({OnBuyIAP, "pack"});
        EXPECT_EQ(DataWrapperInfo::MaxInventory(), room) << level;
    }
    DataController::Data().hasFirstIAPBoost = true;
    DataWrapperBuilding::CalculateMaxInventory();
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 400);
    DataWrapperInfo::MaxInventory() = 6000;
    DataWrapperBuilding::CalculateMaxInventory();
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 400);
}

TEST_F(PlayerTest, ReplacedSaveBringsItsOwnStorageCapacity) {
    const auto smaller = std::make_shared<GameData>(FromJson<GameData>(ToJson(DataController::Data())));
    DataWrapperBuilding::CreateBuilding("b_03", {3, 4})->level = 2;
    DataWrapperBuilding::CalculateMaxInventory();
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 300);
    DataController::ReplaceData(smaller);
    EXPECT_EQ(DataWrapperInfo::MaxInventory(), 200);
}

TEST_F(PlayerTest, QueryingBuildingCreatesItsRecordOnce) {
    const std::size_t before = DataWrapperInfo::CurrentMap().buildingStates.size();
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_99"), -1);
    EXPECT_EQ(DataWrapperBuilding::GetBuildingLevel("b_99"), -1);
    EXPECT_EQ(DataWrapperInfo::CurrentMap().buildingStates.size(), before + 1);
    EXPECT_EQ(DataWrapperBuilding::GetNextBuildingData("b_02")->baseEnergy, 100);
    DataWrapperBuilding::GetBuildingState("b_02")->level = 2;
    EXPECT_EQ(DataWrapperBuilding::GetNextBuildingData("b_02")->baseEnergy, 120);
}

TEST_F(PlayerTest, ToolBoxContainsToolsOfHomeOnAnyIsland) {
    EXPECT_TRUE(DataWrapperItem::FormatBoxTool(10).empty());
    DataWrapperBuilding::GetBuildingState("b_07")->level = 1;
    EXPECT_EQ(DataWrapperItem::FormatBoxTool(0), std::vector{CountObject("t_04", 1)});
    EXPECT_EQ(DataWrapperItem::FormatBoxTool(100), std::vector{CountObject("t_04", 5)});
    DataWrapperInfo::SetCurrentMap(DataController::LoadMapData(2));
    EXPECT_EQ(DataWrapperItem::FormatBoxTool(0), std::vector{CountObject("t_04", 1)});
}

TEST_F(PlayerTest, FirstVisitsAndHelperUnlocksAreStored) {
    DataWrapperMap::SetMapInitTimeStamp(3, 77);
    EXPECT_EQ(DataController::Data().mapInitTimeStamps, (std::vector<std::int64_t>{0, 0, 77}));
    EXPECT_TRUE(DataWrapperMap::HasMapCompleted(1));
    EXPECT_FALSE(DataWrapperMap::HasMapCompleted(2));
    DataWrapperCharacter::UnlockCharacter(CharacterName::Grayson);
    Play(5s);
    DataWrapperCharacter::UnlockCharacter(CharacterName::Grayson);
    EXPECT_EQ(DataController::Data().unlockCharacter, (std::vector<int>{0, 2}));
    EXPECT_LT(Preferences::GetInt("character_2_unlock_timestamp"), TimeManager::UnixTimeNow());
}

TEST_F(PlayerTest, TutorialsHintsAndDialogsCountOnce) {
    Witness witness{OnCompletePassiveTutorial};
    for (int i = 0; i < 2; ++i) {
        DataWrapperTutorialDialog::CompleteTutorial("tt1_0");
        DataWrapperTutorialDialog::CompletePassiveTutorial(4);
        DataWrapperTutorialDialog::CompleteDialog("d_1");
    }
    EXPECT_EQ(PlayerPrefController::TutorialCountIndex, 1);
    EXPECT_EQ(witness.seen, "27:; ");
    EXPECT_EQ(DataWrapperTutorialDialog::GetAllDialogs().size(), 2u);
    EXPECT_TRUE(DataWrapperTutorialDialog::HasTutorialPlayed(""));
}

TEST_F(PlayerTest, DuplicateBoostersAreMerged) {
    GameData& data = DataController::Data();
    data.booster = {std::make_shared<CountObject>("bs_1", 2), std::make_shared<CountObject>("bs_1", 3)};
    DataWrappers::Initialize(data);
    EXPECT_EQ(data.booster.size(), 1u);
    EXPECT_EQ(DataWrapperBooster::GetBoosterCount("bs_1"), 3);
    DataWrapperBooster::RemoveBooster("bs_1", 5);
    EXPECT_EQ(DataWrapperBooster::GetBoosterCount("bs_1"), 0);
}

TEST_F(PlayerTest, DeviceFlagIsTrueOnlyForValueOne) {
    EXPECT_TRUE(PlayerPrefController::Notification);
    Preferences::SetInt("Notification", 2);
    EXPECT_FALSE(PlayerPrefController::Notification);
    PlayerPrefController::Notification = true;
    EXPECT_EQ(Preferences::GetInt("Notification"), 1);
}
}
