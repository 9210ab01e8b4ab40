#include "game/online/VyrController.h"
#include "runtime/base/Awaited.h"
#include "tests/game/account/CloudTest.h"
#include "tests/support/SavedHammers.h"

using testing::HasSubstr;

class CloudSaveTest : public CloudTest {
protected:
    // The save in the cloud has 500 gems, the one on this device 7.
    void ComeToSecondDevice() {
        BeginSignedIn(500);
        GoTo("tablet");
        Begin(WithGems(7));
    }
};

TEST_F(CloudSaveTest, SecondDeviceAsksWhichSaveToKeepUntilPlayerChooses) {
    ComeToSecondDevice();
    SignIn();
    Await("Cloud/Facts/Gems", "500");
    EXPECT_EQ(TextOf("Device/Facts/Gems"), "7");
    Pause();
    Tap("Panel/Keep");
    Press("ChooseDataPanel/Panel/Close");
    Pause();
    Play(6s);
    Restart();
    EXPECT_EQ(CloudGems(), 500);
    EXPECT_EQ(Gems(), 7);

    Choose("Cloud");
    AwaitIslandAnew();
    EXPECT_EQ(Gems(), 500);
    SetGems(510);
    Restart();
    Play(1s);
    EXPECT_FALSE(Exists("ChooseDataPanel"));
    EXPECT_EQ(MarkOfSecondIsland(), "phone");
    EXPECT_EQ(CloudGems(), 510);
}

TEST_F(CloudSaveTest, SigningInAgainUploadsNothingUntilPlayerChoosesSave) {
    BeginSignedIn(500);
    SignOut();
    SetGems(7);
    SignIn();
    Press("ChooseDataPanel/Panel/Close");
    Restart();
    Pause();
    EXPECT_EQ(CloudGems(), 500);
}

TEST_F(CloudSaveTest, CloudSaveSurvivesFailedWriteToDevice) {
    ComeToSecondDevice();
    SignIn();
    const auto obstacle = Files::DataFolder() / "data.dat.next.new";
    std::filesystem::create_directory(obstacle);
    Choose("Cloud");
    AwaitIslandAnew();
    GoTo(device);
    std::filesystem::remove(obstacle);
    Resume();
    Await("Cloud/Facts/Gems", "500");
    Pause();
    EXPECT_EQ(CloudGems(), 500);
}

TEST_F(CloudSaveTest, SignOutUploadsNothingAndKeptDeviceSaveReplacesCloud) {
    ComeToSecondDevice();
    SignIn();
    Press("ChooseDataPanel/Panel/Close");
    SignOut();
    EXPECT_EQ(CloudGems(), 500);
    SignIn();
    Choose("Device");
    AwaitAnswers();
    EXPECT_EQ(CloudGems(), 7);
    EXPECT_THAT(CloudIsland(2), testing::Not(HasSubstr("phone")));

    GoTo("data");
    Resume();
    Pause();
    EXPECT_EQ(CloudGems(), 500) << "the last upload wins";
    EXPECT_THAT(CloudIsland(2), HasSubstr("phone")) << "the last upload replaces the islands, too";
}

TEST_F(CloudSaveTest, FailedSignInIsReportedAndKeepsBothSaves) {
    ComeToSecondDevice();
    const std::vector<std::function<void()>> mishaps{
        [&] { backend.Operate("fail", "1", "/providers/token"); }, [&] { backend.Operate("next-sign-in", "cancel"); },
        [&] { backend.Operate("next-sign-in", "fault"); },         [&] { backend.Operate("cut", "1", "/auth"); },
        [&] { backend.Operate("fail", "1", "/documents/get"); },   [&] { backend.Operate("reply", "/documents/get", "200", "{}"); },
    };
    for (const auto& mishap : mishaps) {
        mishap();
        SignIn();
        EXPECT_THAT(TextOf("Card/Status"), HasSubstr("Please try again later"));
        EXPECT_EQ(TextOf("Card/Detail"), "Double tap to close") << "internal errors belong in the log";
        TapOverlayAway();
        Pause();
        EXPECT_FALSE(Exists("ChooseDataPanel"));
        ASSERT_EQ(CloudGems(), 500);
    }
    Restart();
    Await("Cloud/Facts/Gems", "500");
    Pause();
    EXPECT_EQ(CloudGems(), 500);
    EXPECT_EQ(Gems(), 7);
}

TEST_F(CloudSaveTest, IncompleteCloudSaveCannotBeChosen) {
    ComeToSecondDevice();
    backend.Operate("put-document", "Map_2/google-ana", "null");
    SignIn();
    Await("Incomplete/Retry");
    Press("Cloud/Picture");
    Tap("Panel/Keep");
    Play(1s);
    EXPECT_EQ(Gems(), 7);

    backend.Operate("put-document", "Main/google-ana", R"({"data": "{\"a\":1}"})");
    Press("Incomplete/Retry");
    TapOverlayAway();
    AwaitGone("ChooseDataPanel");
    EXPECT_FALSE(Cloud().User());
}

TEST_F(CloudSaveTest, RefusedFirstUploadIsReportedAsFailure) {
    Begin(WithGems(500));
    backend.Operate("fail", "1", "/documents/commit");
    SignIn();
    EXPECT_THAT(TextOf("Card/Status"), HasSubstr("The cloud cannot be reached"));
    TapOverlayAway();
    SignIn();
    EXPECT_EQ(TextOf("Card/Detail"), "Your game is saved\n\nDouble tap to close");
    EXPECT_EQ(CloudGems(), 500);
}

TEST_F(CloudSaveTest, DeviceWithLostFilesDoesNotOverwriteCloudSave) {
    BeginSignedIn(500);
    GoTo("data");
    Files::Write(folder / "data/MAP_2.dat", "rubbish");
    Resume();
    Cloud().PostData(true);
    AwaitAnswers();
    EXPECT_THAT(CloudIsland(2), HasSubstr("phone"));

    GoTo("data");
    for (const char* file : {"data.dat", "data.dat.old", "save.last"}) std::filesystem::remove(folder / "data" / file);
    Resume();
    Await("Cloud/Facts/Gems", "500");
    Pause();
    EXPECT_EQ(CloudGems(), 500);
}

TEST_F(CloudSaveTest, SaveAndCompanionFileAreUploadedTogetherOrNotAtAll) {
    SavedHammers hammers;
    SaveCompanion::Join(&hammers);
    BeginSignedIn(500);
    hammers.Start(4, 5);
    SetGems(495);
    backend.Operate("fail", "1", "/documents/commit");
    Cloud().PostData(false);
    AwaitAnswers();
    EXPECT_EQ(CloudGems(), 500);
    EXPECT_TRUE(Fields("Hammers_T4_2026/google-ana").IsNull());
    Cloud().PostData(false);
    AwaitAnswers();
    EXPECT_EQ(CloudGems(), 495);
    EXPECT_EQ(Fields("Hammers_T4_2026/google-ana")["data"].AsText(), R"({"month":4,"hammers":5,"isOver":false})");
}

TEST_F(CloudSaveTest, UploadsKeepOrderAfterSignOutAndTutorialSendsSnapshot) {
    BeginSignedIn(500);
    DataController::SaveBackUp();
    SetGems(1);
    Cloud().PostData(false);
    AwaitAnswers();
    EXPECT_EQ(CloudGems(), 500);
    DataController::ClearBackUp();

    backend.Operate("delay", "200", "1", "/documents/commit");
    for (const int gems : {501, 502, 503}) {
        SetGems(gems);
        Cloud().PostData(false);
    }
    Cloud().SignOutAuth();
    AwaitAnswers();
    EXPECT_EQ(CloudGems(), 503);
}

TEST_F(CloudSaveTest, BatchWithForeignDocumentIsRejectedAsWhole) {
    BeginSignedIn(500);
    const CloudSession ana = CloudSession::Current();
    for (const DocumentPath& path : std::vector<DocumentPath>{{"Main", "google-ben"},
                                                              {"Backup", "google-ana", "google-ben", "main_game"},
                                                              {"Main", "google-ana", "..", "x"},
                                                              {"Main/google-ben", "google-ana"}}) {
        const Awaited<std::string> fault;
        CloudSession::Database().Commit({ana.Writing("Main", ""), {path, Json::Object{}}}, fault.Callback());
        AwaitAnswers();
        EXPECT_NE(*fault, "");
        EXPECT_EQ(CloudGems(), 500);
    }
}

// A pack that is bought on the second device, which has 7 gems.
class PackInCloudTest : public CloudSaveTest {
protected:
    PackInCloudTest() { ComeToSecondDevice(); }

    void Buy() {
        Press("Gems/Plus");
        Press("Gems2/Buy");
        Press("PurchaseSheet/Sheet/Choice/Pay");
        Play(1s);
        AwaitAnswers();
        Press("ShopPanel/Panel/Close");
        AwaitGone("ShopPanel");
    }
    void TakeCloudSave() {
        Choose("Cloud");
        AwaitIslandAnew();
    }
    // Plays longer than the longest pause between two confirmations, and starts the game again, which requests the open orders.
    void ExpectGemsForGood(int gems) {
        Play(65s);
        EXPECT_EQ(Gems(), gems);
        Restart();
        Play(1s);
        EXPECT_EQ(Gems(), gems);
    }
};

TEST_F(PackInCloudTest, UnconfirmedPackReachesOtherAccountOnlyIfUploadFailed) {
    backend.Operate("fail", "1000", "/store/confirm");
    SignIn("Google", "ben");
    TapOverlayAway();
    Buy();
    SignOut();
    SignIn();
    TakeCloudSave();
    ExpectGemsForGood(500);
    EXPECT_EQ(CloudGems("google-ben"), 147);

    SignOut();
    SignIn("Google", "ben");
    TakeCloudSave();
    backend.Operate("fail", "2", "/documents/commit");  // after the purchase and at the sign-out
    Buy();
    SignOut();
    SignIn();
    TakeCloudSave();
    ExpectGemsForGood(640);
    EXPECT_EQ(CloudGems("google-ben"), 147);
}

TEST_F(PackInCloudTest, PackBoughtBeforeChoiceOfSaveArrivesAfterChoice) {
    SignIn();
    Press("ChooseDataPanel/Panel/Close");
    Buy();
    backend.Operate("fail", "1", "/documents/get");  // the next start cannot offer the choice
    Restart();
    ExpectGemsForGood(147);
    TakeCloudSave();
    ExpectGemsForGood(640);
}

TEST_F(PackInCloudTest, PackBoughtBeforeChoiceOfSaveArrivesAfterAnotherSignIn) {
    SignIn();
    Press("ChooseDataPanel/Panel/Close");
    Buy();
    SignOut();
    Play(65s);
    SignIn();
    TakeCloudSave();
    Play(1s);
    EXPECT_EQ(Gems(), 640) << "the player does not have to wait";
    ExpectGemsForGood(640);
}

TEST_F(PackInCloudTest, PackOfKeptGameDoesNotReachAnotherAccountAsWell) {
    SignIn();
    Press("ChooseDataPanel/Panel/Close");
    Buy();
    Play(65s);
    SignOut();
    SignIn("Google", "ben");  // keeps the device's save, because there is no other
    TapOverlayAway();
    SignOut();
    SignIn();
    Press("ChooseDataPanel/Panel/Close");
    Restart();
    TakeCloudSave();
    ExpectGemsForGood(500);
    EXPECT_EQ(CloudGems("google-ben"), 147);
}

TEST_F(CloudSaveTest, AccountDeletionWipesDeviceOnlyAfterCloud) {
    BeginSignedIn(500);
    backend.Operate("put-document", "Main/google-ben", R"({"data": "Ben's"})");
    backend.Operate("put-document", "BackupRestore/google-ana", R"({"restore": 1, "file_name": ["2026-01/main_game/data_0"]})");
    backend.Operate("fail", "1", "/documents/erase");
    Cloud().DeleteAccount();
    AwaitAnswers();
    EXPECT_EQ(Gems(), 500);
    SetGems(510);
    Pause();
    EXPECT_EQ(CloudGems(), 510) << "the player can continue if the deletion failed";

    PlayerPrefController::PlayerName = "Ana";
    Cloud().DeleteAccount();
    Cloud().PostData(true);
    AwaitIslandAnew();
    Restart();
    EXPECT_EQ(backend.List("documents").size(), 1u) << "only the document of another user is left";
    EXPECT_FALSE(Cloud().User());
    EXPECT_LT(Gems(), 500);
    EXPECT_EQ(MarkOfSecondIsland(), "");
    EXPECT_FALSE(std::filesystem::exists(Files::OldGeneration(folder / "data/MAP_2.dat")));
    EXPECT_NE(PlayerPrefController::PlayerName.Get(), "Ana");
}

class PushedSaveTest : public CloudTest {
protected:
    void LogInToBackend() {
        VyrCore::Create({.appId = "island"});
        Preferences::SetText("CountryCode", "VN");
        VyrController::Instance()->Start();
        PlayUntil([] { return VyrCore::Instance().IsLoggedIn(); });
    }
    void Push(const std::string& text) {
        Files::Write(folder / "pushed.json", text);
        EXPECT_EQ(backend.Operate("push-save", VyrCore::Instance().UserId(), (folder / "pushed.json").string()), "");
    }
};

TEST_F(PushedSaveTest, IsInstalledOnceAndKeepsIslandsItLacks) {
    Begin(WithGems(900));
    VisitSecondIsland("mine");
    const std::string save = DataController::GetDataJSON();
    SetGems(5);
    LogInToBackend();
    Push(R"({"mapInitTimeStamps":[]})");
    Restart();
    LogInToBackend();
    AwaitAnswers();
    EXPECT_EQ(Gems(), 5);
    Push("");  // withdraws the pushed save

    Push(save);
    Restart();
    backend.Operate("reply", "/backend/api/user/set", "200", "1", "1000");  // the backend never clears the pushed save
    LogInToBackend();
    AwaitIslandAnew();
    EXPECT_EQ(Gems(), 900);
    SetGems(901);
    Restart();
    LogInToBackend();
    AwaitAnswers();
    EXPECT_EQ(Gems(), 901);
    EXPECT_EQ(MarkOfSecondIsland(), "mine");

    backend.Operate("calm");
    Pause();
    EXPECT_THAT(backend.Requests("/backend/api/user/set/custom/data").back().ToText(), HasSubstr("901"));
}

TEST_F(PushedSaveTest, DoesNotUploadBlankIslandInPlaceOfDamagedOne) {
    BeginSignedIn(500);
    LogInToBackend();
    AwaitAnswers();
    Push(DataController::GetDataJSON());
    GoTo("data");
    Files::Write(folder / "data/MAP_2.dat", "rubbish");
    Resume();
    LogInToBackend();
    AwaitIslandAnew();
    Cloud().PostData(true);
    AwaitAnswers();
    EXPECT_THAT(CloudIsland(2), HasSubstr("phone"));
}

TEST_F(CloudSaveTest, OperatorCanStoreDocumentOf100Kilobytes) {
    const std::string large(100'000, 'x');
    backend.Operate("put-document", "Main/google-ana", R"({"data": ")" + large + "\"}");
    EXPECT_EQ(Fields("Main/google-ana")["data"].AsText().size(), large.size());
}
