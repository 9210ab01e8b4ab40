#include "minigames/smash/SmashEdition.h"
#include "tests/game/account/CloudTest.h"
#include "tests/support/WithMinigames.h"

namespace {
class CloudCopyTest : public WithMinigames<CloudTest> {
protected:
    static SmashEdition& Smash() { return dynamic_cast<SmashEdition&>(Editions::Get("smash")); }
    static int Level() { return Smash().Record().level; }
    void StartOn(const std::string& next, const std::function<void()>& start) {
        GoTo(next);
        UseCalendar();
        start();
    }
    void Reach(int level) {
        Smash().CheatSetLevel(level);
        Step(1);
    }
    // Starts the game on the phone again, after another device has uploaded this copy.
    void ReturnToThePhone(const std::string& copy) {
        StartOn("data", [&] {
            backend.Operate("put-document", "Minigame_Smash_T1_2026/google-ana", "{\"data\": " + ToJson(copy) + "}");
            Resume();
        });
        AwaitAnswers();
        Play(2s);
    }
    void Post() {
        Cloud().PostData(false);
        AwaitAnswers();
    }
    // Starts a run on the phone, signs in, and uploads the run at level 4.
    void PlayOnThePhone() {
        ScheduleEvent("smash");
        Begin(WithGems(500));
        AwaitRun();
        VisitSecondIsland("phone");
        SignIn();
        TapOverlayAway();
        Reach(4);
        Post();
    }
    Json Copy() { return Json::Parse(Fields("Minigame_Smash_T1_2026/google-ana")["data"].AsText("{}")); }
};

TEST_F(CloudCopyTest, ChoosingCloudSaveRestoresRunOnSecondDevice) {
    PlayOnThePhone();
    EXPECT_EQ(Copy()["level"].AsInt(), 4);
    StartOn("tablet", [&] { Begin(WithGems(7)); });
    AwaitRun();
    Reach(1);
    SignIn();
    Choose("Cloud");
    AwaitIslandAnew();
    Play(3s);
    AwaitAnswers();
    Play(2s);
    EXPECT_EQ(Level(), 4);
    Reach(5);
    Post();
    EXPECT_EQ(Copy()["level"].AsInt(), 5);
}

TEST_F(CloudCopyTest, OfflineProgressIsKeptOverOlderCloudCopy) {
    PlayOnThePhone();
    Reach(6);
    Save();
    StartOn("data", [&] { Resume(); });
    AwaitAnswers();
    Play(2s);
    EXPECT_EQ(Level(), 6);
    Post();
    EXPECT_EQ(Copy()["level"].AsInt(), 6);
}

// The other device kept running, and has reached a higher level twice since.
TEST_F(CloudCopyTest, PurchaseIsKeptWhenCopyOfOtherDeviceIsLoaded) {
    PlayOnThePhone();
    const int tools = Smash().Tools();
    std::map<int, std::string> tablets;
    for (const int level : {5, 6}) {
        Reach(level);
        tablets[level] = Smash().Text();
    }
    Reach(4);
    Smash().OnPackPaid("smash_sale_2");
    EXPECT_EQ(Smash().Tools(), tools + 22);
    for (const auto& [level, copy] : tablets) {
        ReturnToThePhone(copy);
        EXPECT_EQ(Level(), level);
        EXPECT_EQ(Smash().Tools(), tools + 22);
    }
}

TEST_F(CloudCopyTest, SettledRunIsNotRevivedByMoreAdvancedCopy) {
    PlayOnThePhone();
    Reach(5);
    const std::string tablets = Smash().Text();
    Reach(4);
    Clock::Sleep(double(6 * day));
    AwaitThat([] { return Smash().GetPhase() == Edition::Phase::Settled; }, "the run to end");
    ReturnToThePhone(tablets);
    EXPECT_EQ(Level(), 4);
}

TEST_F(CloudCopyTest, ChoosingDeviceSaveKeepsItsRun) {
    PlayOnThePhone();
    StartOn("tablet", [&] { Begin(WithGems(7)); });
    AwaitRun();
    Reach(1);
    SignIn();
    Choose("Device");
    AwaitAnswers();
    Play(3s);
    EXPECT_EQ(Level(), 1);
    EXPECT_EQ(Copy()["level"].AsInt(), 1);
}

TEST_F(CloudCopyTest, BackupRestoresOlderRunAndAccountDeletionRemovesAll) {
    PlayOnThePhone();
    for (int pass = 0; pass < 2; ++pass) {  // one backup is made every five seconds
        Step(5.1);
        AwaitAnswers();
    }
    Reach(6);
    Post();
    backend.Operate("restore", "google-ana", "2026-01/smash_easter/data_0");
    StartOn("data", [&] { Resume(); });
    EXPECT_EQ(Level(), 4);
    EXPECT_EQ(Copy()["level"].AsInt(), 4);

    Cloud().DeleteAccount();
    AwaitIslandAnew();
    EXPECT_EQ(Smash().GetPhase(), Edition::Phase::NotStarted);
    EXPECT_EQ(backend.Operate("documents"), "");
}

TEST_F(CloudCopyTest, BrokenRunBackupLeavesGameUnchanged) {
    PlayOnThePhone();
    for (int pass = 0; pass < 2; ++pass) {
        Step(5.1);
        AwaitAnswers();
    }
    SetGems(900);
    Save();
    backend.Operate("put-document", "Backup/2026-01/google-ana/smash_easter/Holder/plain", R"({"data": "{\"startTime\":9,\"level\":-5}"})");
    backend.Operate("restore", "google-ana", "2026-01/main_game/data_0", "2026-01/smash_easter/plain");
    StartOn("data", [&] { Resume(); });
    EXPECT_EQ(Gems(), 900);
    EXPECT_EQ(Level(), 4);
    EXPECT_TRUE(Cloud().BackupController().CanSyncCloudData());
}

TEST_F(CloudCopyTest, BrokenCloudCopyIsIgnored) {
    PlayOnThePhone();
    backend.Operate("put-document", "Minigame_Smash_T1_2026/google-ana", R"({"data": "{\"startTime\":9,\"level\":-5}"})");
    StartOn("data", [&] { Resume(); });
    AwaitAnswers();
    Play(2s);
    EXPECT_EQ(Level(), 4);
}
}
