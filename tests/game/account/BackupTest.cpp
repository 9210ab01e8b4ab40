#include "game/events/boards/LiveopsDiceNoelController.h"
#include "game/online/cloud/BackupDataController.h"
#include "game/save/TimeManager.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "tests/game/account/CloudTest.h"

using testing::HasSubstr;

class BackupTest : public CloudTest {
protected:
    struct Farm {
        int eggs = 0;
        FIELDS(Farm, eggs)
    };

    // A backup pass runs every 5 seconds.
    void AwaitBackup() {
        for (int pass = 0; pass < 2; ++pass) {
            Step(5.1);
            AwaitAnswers();
        }
    }
    void StartWithFarm() {
        GoTo(device);
        Cloud().BackupController().SetRestoreHandler(CreateBackupHandler<Farm>(
            "hen_house", [] { return "Minigame_farm"; }, [this] { return std::make_shared<Farm>(farm); },
            [](const Farm& data) { return data.eggs > 0; }, [this](std::shared_ptr<Farm> data) { farm = *data; }));
        Resume();
    }
    // Creates a backup with 100 gems, then continues with 200.
    void PlayPastABackup() {
        BeginSignedIn(100);
        AwaitBackup();
        SetGems(200);
    }
    // Writes the restore request directly, as support can by hand. The operator command "restore" would refuse invalid ones.
    void Request(const std::vector<std::string>& backups) {
        backend.Operate("put-document", "BackupRestore/google-ana", R"({"restore": 1, "file_name": )" + ToJson(backups) + "}");
    }
    bool IsRequestOpen() const { return Fields("BackupRestore/")["restore"].AsInt() == 1; }

    Farm farm{3};
    const std::string firstBackup = "2026-01/main_game/data_0";
};

TEST_F(BackupTest, EightDaysFillSevenSlotsAndOneOfThemCanBeRestored) {
    BeginSignedIn(100);
    for (int day = 0; day < 8; ++day) {
        SetGems(100 + day);
        *TimeManager::alterTime = day * 86400;
        AwaitBackup();
    }
    const auto slot = [&](int index) { return Fields("Backup/2026-01/google-ana/main_game/Holder/data_" + std::to_string(index)); };
    EXPECT_EQ(slot(0)["date"].AsText(), "2026-01-12");
    EXPECT_EQ(slot(6)["date"].AsText(), "2026-01-11");
    EXPECT_TRUE(slot(7).IsNull());

    VisitSecondIsland("later");
    Request({" 2026-01 /MAIN_GAME/data_3"});
    Restart();
    EXPECT_EQ(Gems(), 103);
    EXPECT_EQ(MarkOfSecondIsland(), "phone");
    EXPECT_EQ(CloudGems(), 103);
    EXPECT_FALSE(IsRequestOpen());
}

TEST_F(BackupTest, RestoreResumesEventsFromBackup) {
    PlayPastABackup();
    GameData& game = DataController::Data();
    game.questsCompleted.emplace_back("qs_cau3");
    DataWrapperQuest::ReadCompletedQuests();
    LiveopsDiceNoelController::Instance().StartEvent(2);
    LiveopsDiceNoelController::Instance().AddPoint(25);
    const std::int64_t now = TimeManager::UnixTimeNow();
    game.activeGardenEvent = std::make_shared<GardenEventState>(
        GardenEventState{.id = 1, .currentPoint = 77, .startTimeStamp = now, .endTimeStamp = now + 10 * 86400});
    *TimeManager::alterTime = 86400;
    AwaitBackup();

    LiveopsDiceNoelController::Instance().AddPoint(50);
    game.activeGardenEvent->currentPoint = 0;
    DataController::SaveData(true);
    backend.Operate("restore", "google-ana", "2026-01/main_game/data_1");
    Restart();
    ASSERT_TRUE(LiveopsDiceNoelController::Instance().IsActive());
    EXPECT_EQ(LiveopsDiceNoelController::Instance().Data()->currentPoint, 25);
    EXPECT_EQ(DataController::Data().activeGardenEvent->currentPoint, 77);
}

TEST_F(BackupTest, TwoCategoriesAreRestoredTogetherOrNotAtAll) {
    BeginSignedIn(100);
    StartWithFarm();
    AwaitBackup();
    SetGems(200);
    farm.eggs = 9;
    backend.Operate("put-document", "Backup/2026-01/google-ana/hen_house/Holder/plain", R"({"data": "{\"a\":1}"})");
    const std::pair<std::string, std::string> unsound[] = {{"2026-01/hen_house/plain", "Invalid backup for hen_house"},
                                                           {"2026-01/hen_house/data_5", "Backup document does not exist"},
                                                           {"2026-01/hen_house", "Unknown or invalid backup path"},
                                                           {"2025-12/main_game/data_1", "Multiple backups requested for main_game"}};
    for (const auto& [second, complaint] : unsound) {
        Request({firstBackup, second});
        StartWithFarm();
        EXPECT_THAT(errors, testing::Contains(HasSubstr(complaint)));
        EXPECT_EQ(Gems(), 200);
        EXPECT_TRUE(Cloud().BackupController().CanSyncCloudData());
        EXPECT_FALSE(Cloud().BackupController().CanCreateBackup());
    }
    backend.Operate("restore", "google-ana", firstBackup, "2026-01/hen_house/data_0");
    StartWithFarm();
    EXPECT_EQ(Gems(), 100);
    EXPECT_EQ(farm.eggs, 3);
    EXPECT_EQ(Fields("Minigame_farm/")["data"].AsText(), R"({"eggs":3})");
}

TEST_F(BackupTest, RestoreWithFailedUploadDoesNotOverwriteLaterPlay) {
    PlayPastABackup();
    EXPECT_THAT(backend.Operate("backups", "google-ana"), HasSubstr(firstBackup));
    for (const char* unsound : {"2026-01/main_game/data_7", "2026-01/main_game", "yesterday"})
        EXPECT_THAT(backend.Refusal("restore", "google-ana", unsound), HasSubstr("no backup"))
            << "an invalid request would stop all further backups";
    EXPECT_THAT(backend.Refusal("restore", "google-ana", firstBackup, firstBackup), HasSubstr("one backup of each kind"));
    EXPECT_FALSE(IsRequestOpen());
    EXPECT_EQ(backend.Operate("restore", "google-ana", firstBackup), "");
    GoTo(device);
    backend.Operate("fail", "1", "/documents/commit");
    Resume();
    EXPECT_EQ(Gems(), 100);
    EXPECT_TRUE(IsRequestOpen());
    SetGems(150);
    Restart();
    EXPECT_EQ(Gems(), 150);
    EXPECT_FALSE(IsRequestOpen());
    Pause();
    EXPECT_EQ(CloudGems(), 150);
}

TEST_F(BackupTest, RestoreRequestThatFailedToLoadIsRetriedDuringPlay) {
    PlayPastABackup();
    backend.Operate("restore", "google-ana", firstBackup);
    backend.Operate("meddle", "BackupRestore/google-ana", R"({"file_name": ["2026-01/main_game/data_1"]})");
    GoTo(device);
    backend.Operate("fail", "1", "/documents/get");
    Resume();
    EXPECT_TRUE(Cloud().BackupController().CanSyncCloudData());
    AwaitIslandAnew();
    EXPECT_EQ(Gems(), 100);
    EXPECT_THAT(errors, testing::Contains(HasSubstr("Restore request changed during restoration.")));
    EXPECT_TRUE(IsRequestOpen());
}

TEST_F(BackupTest, FailedBackupIsRetriedWithGrowingDelay) {
    BeginSignedIn(100);
    AwaitBackup();
    backend.Operate("forget", "request");
    backend.Operate("fail", "100", "/documents/get");
    *TimeManager::alterTime = 86400;
    for (int i = 0; i < 6; ++i) AwaitBackup();
    EXPECT_EQ(backend.Requests("/documents/get").size(), 3u);
}

TEST_F(BackupTest, IncompleteOrOversizedBackupIsRefused) {
    const std::pair<const char*, const char*> cases[] = {
        {R"({"a":1})", "no complete map data"},
        {R"({"mapInitTimeStamps":[1]})", "no complete map data"},
        {R"({"mapInitTimeStamps":[1],"maps":[{"id":1},null]})", "no complete map data"},
        {R"({"mapInitTimeStamps":[1],"maps":[{"id":1},{"id":1}]})", "twice"},
        {R"({"mapInitTimeStamps":[1,0,1],"maps":[{"id":1}]})", "Main backup is missing map 3."}};
    for (const auto& [text, complaint] : cases)
        EXPECT_THAT([&] { BackupHandler::OfMainGame().Prepare(text); }, testing::ThrowsMessage<GameError>(HasSubstr(complaint)));

    const std::string bomb = BackupDataController::CompressString(std::string(40 << 20, ' '));
    EXPECT_THROW(BackupDataController::DecompressToString(bomb), GameError);
    EXPECT_THROW(BackupDataController::DecompressToString(bomb.substr(0, 100)), GameError);
}
