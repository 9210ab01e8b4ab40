#include "game/catalog/KnownItems.h"
#include "game/catalog/offers/FriendGiftData.h"
#include "game/core/TextAssetHolder.h"
#include "game/mail/GiftCodePanel.h"
#include "game/mail/MailBoxPanel.h"
#include "game/save/DataController.h"
#include "runtime/app/Desktop.h"
#include "tests/support/WatchAds.h"
#include "tests/support/WithBackend.h"

namespace {
// The welcome mail contains 10 gems and is the last one in the list.
class MailTest : public WithAds<WithBackend<GameTest>> {
protected:
    MailTest() {
        StartGameAt({.level = 6});
        LogIn();
    }
    void OpenNewest() {
        OpenFromCorner("Mail");
        Press("Content/Mail[1]");
    }
    void Redeem(const std::string& code) {
        GiftCodePanel::Instance()->Show();
        Type("Panel/Code", code);
        Press("Panel/Redeem");
    }
    void KillAndStart() {
        Kill();
        Strings::Select("en");
        StartGame();
        Play(1s);
    }
    int Gems() const { return Owned("ss_001"); }
};
}

TEST_F(MailTest, ClaimedGiftSurvivesKillAndIsNotGivenAgain) {
    OpenNewest();
    EXPECT_FALSE(Exists("Actions/Delete")) << "a mail with an unclaimed gift cannot be deleted";
    Press("Actions/Claim");
    Tap("Panel/ClaimAll");
    Tap("MailBoxPanel/Panel/Close");
    AwaitAnswers();
    KillAndStart();
    EXPECT_EQ(Gems(), 10);

    LogIn();
    OpenNewest();
    EXPECT_FALSE(Exists("Actions/Claim"));
    Press("Actions/Delete");
    Press("DeleteOne/Window/Yes");
    Await("MailBoxPanel/Panel/Close");
    EXPECT_TRUE(Exists("Panel/Empty"));
}

TEST_F(MailTest, DoubledGiftNeedsFullyWatchedVideoOrTicket) {
    backend.Operate("mail", "More", "", R"({"reward": [{"id": "ss_001", "count": 10}], "metaData": "bonusX2"})");
    backend.Operate("answer", "campaign", R"({"ads": []})");  // otherwise an in-house ad could be shown instead
    StartAds();
    OpenNewest();
    Press("Actions/Twice");
    FinishAd(false);
    EXPECT_EQ(Gems(), 10) << "the video was closed early";
    Press("Panel/DeleteRead");
    Press("DeleteAll/Window/Yes");
    Play(2s);
    AwaitVideo();
    Press("Content/Mail[2]");
    Press("Actions/Twice");
    FinishAd();
    EXPECT_EQ(Gems(), 30) << "the gift of the other mail";
    EXPECT_FALSE(Exists("Actions/Twice"));

    KillAndStart();
    LogIn();
    DataWrapperItem::SetItem("ss_005", 2);
    OpenNewest();
    Press("Actions/Twice");
    EXPECT_EQ(Gems(), 40);
    EXPECT_EQ(Owned("ss_005"), 1);
    EXPECT_FALSE(Exists("Actions/Twice"));
}

TEST_F(MailTest, DoubleClaimWithoutOpenMailDoesNothing) {
    OpenFromCorner("Mail");
    MailBoxPanel::Instance()->OnClickClaimX2();
    AwaitAnswers();
    EXPECT_EQ(Gems(), 0);
}

TEST_F(MailTest, FullMailboxCanBeClaimedAtOnce) {
    for (int i = 0; i < 40; ++i) backend.Operate("mail", "More", "", R"({"reward": [{"id": "ss_001", "count": 10}]})");
    OpenFromCorner("Mail");
    Press("Panel/ClaimAll");
    AwaitThat([this] { return Gems() == 410; }, "all gifts to be claimed");
    EXPECT_FALSE(Exists("Offline/Window/Yes"));
    Press("Panel/DeleteRead");
    Press("DeleteAll/Window/Yes");
    EXPECT_TRUE(Exists("Panel/Empty"));
}

TEST_F(MailTest, FailedClaimCanBeRetried) {
    OpenNewest();
    backend.Operate("fail", "2", "/backend/api/mail/use");
    for (int tries = 0; tries < 2; ++tries) {
        Press("Actions/Claim");
        Press("Offline/Window/Yes");
    }
    Press("MailBoxPanel/Panel/Close");
    AwaitGone("MailBoxPanel");
    OpenNewest();
    EXPECT_EQ(Gems(), 0);
    Press("Actions/Claim");
    AwaitAnswers();
    EXPECT_EQ(Gems(), 10);
}

TEST_F(MailTest, GiftWithLostAnswerIsPaidOnceOnRetry) {
    for (const bool isKilled : {true, false}) {
        const int gems = Gems();
        backend.Operate("mail", "Again", "", R"({"reward": [{"id": "ss_001", "count": 10}]})");
        OpenNewest();
        backend.Operate("cut", "1", "/backend/api/mail/use");
        Press("Actions/Claim");
        AwaitAnswers();
        EXPECT_EQ(Gems(), gems);
        if (isKilled) {
            KillAndStart();
            LogIn();
            OpenFromCorner("Mail");
        } else {
            Press("Offline/Window/Yes");
            Press("Actions/Claim");
        }
        Press("RewardPanel/Panel/Collect");
        AwaitGone("RewardPanel");
        EXPECT_EQ(Gems(), gems + 10);
        Press("MailBoxPanel/Panel/Close");
        AwaitGone("MailBoxPanel");
        OpenFromCorner("Mail");
        EXPECT_EQ(Gems(), gems + 10);
        Press("MailBoxPanel/Panel/Close");
        AwaitGone("MailBoxPanel");
    }
}

TEST_F(MailTest, GiftClaimedInTutorialIsPaidOnceWhenKilledDuringSave) {
    OpenNewest();
    DataController::SaveBackUp();
    std::vector<std::filesystem::path> written;
    const Subscription saved = DataController::OnSaved->Listen([&] {
        Worker::Finish();
        written.push_back(folder / ("written" + std::to_string(written.size())));
        std::filesystem::copy(folder / "data", written.back(), std::filesystem::copy_options::recursive);
    });
    Press("Actions/Claim");
    AwaitAnswers();
    Play(1s);
    EXPECT_EQ(Gems(), 10);
    ASSERT_GE(written.size(), 2u);
    for (const auto& moment : std::vector(written)) {
        Kill();
        std::filesystem::remove_all(folder / "data");
        std::filesystem::rename(moment, folder / "data");
        Strings::Select("en");
        StartGame();
        Play(1s);
        LogIn();
        OpenFromCorner("Mail");
        Play(2s);
        EXPECT_EQ(Gems(), 10) << moment;
    }
}

TEST_F(MailTest, NoClaimIsSentWhileGameCannotBeSaved) {
    const auto obstacle = folder / "data/data.dat.next.new";
    OpenNewest();
    std::filesystem::create_directory(obstacle);
    Press("Actions/Claim");
    Press("Answered/Window/Yes");
    std::filesystem::remove(obstacle);
    EXPECT_THAT(backend.Requests("/backend/api/mail/use"), testing::IsEmpty());
    Press("Actions/Claim");
    AwaitAnswers();
    EXPECT_EQ(Gems(), 10);
    Press("MailBoxPanel/Panel/Close");
    AwaitGone("MailBoxPanel");

    std::filesystem::create_directory(obstacle);
    Redeem("AHOY");
    Await("Panel/Retry");
    std::filesystem::remove(obstacle);
    Press("Panel/Retry");
    Await("PopupGift");
}

TEST_F(MailTest, AnsweredMailPaysAndKeepsAnswer) {
    backend.Operate("mail", "<color=#FF0000>Tell us</color>", "Well?", R"({"input": true, "reward": [{"id": "ss_001", "count": 5}]})");
    OpenNewest();
    EXPECT_FALSE(Exists("Actions/Claim"));
    EXPECT_THAT(TextOf("Page/Subject"), testing::Not(testing::HasSubstr("<color")));
    const std::string answer =
        "The reef, for the lanterns burn there until the morning comes, and whoever cannot sleep sits at the water and counts them. "
        "In the end there is always one more than the evening before.";
    Type("Page/Answer", answer);
    EXPECT_TRUE(FindByName("Page/Answer/Written")->Get<Text>()->Fits());
    Press("Actions/Send");
    AwaitAnswers();
    KillAndStart();
    EXPECT_EQ(Gems(), 5);
    LogIn();
    OpenNewest();
    EXPECT_EQ(TextOf("Page/Answer/Written"), answer);
    EXPECT_FALSE(Exists("Actions/Send"));
}

TEST_F(MailTest, UnknownItemInGiftIsSkipped) {
    backend.Operate("reply", "/backend/api/mail/all", "200", R"([{"id": "welcome", "title": "Odd", "type": 2,
        "reward": "[{\"id\": \"zz_1\", \"count\": 7}, {\"id\": \"ss_001\", \"count\": 3}]"}])");
    backend.Operate("reply", "/backend/api/mail/use", "200", "1");
    OpenNewest();
    Press("Actions/Claim");
    AwaitAnswers();
    EXPECT_EQ(Gems(), 3);
    EXPECT_FALSE(FindById(DataController::Data().inventory, "zz_1"));
    EXPECT_THAT(errors, testing::Contains(testing::HasSubstr("zz_1")));
}

TEST_F(MailTest, OperatorCanGiveOnlyItemsThatGameKnows) {
    std::vector<CountObject> known;
    std::set<std::string> unknownKinds;  // ID prefixes, such as "b_" for buildings: one item of each is enough
    for (const auto& texts : std::filesystem::directory_iterator("content/strings/en"))
        for (const auto& [key, text] : Json::Parse(Files::Read(texts).value()).Members()) {
            if (!key.starts_with("name_")) continue;
            const CountObject thing(key.substr(5), 1);
            if (KnownItems::CanBeGiven(thing.id)) known.push_back(thing);
            else if (unknownKinds.insert(thing.id.substr(0, thing.id.find_first_of("0123456789"))).second)
                EXPECT_NE(backend.Refusal("giftcode", "ONE", ToJson(std::vector{thing})), "") << thing.id;
        }
    EXPECT_EQ(backend.Operate("giftcode", "ALL", ToJson(known)), "");
    for (const char* almost : {"card_pack", "card_pack_6", "g_0_4", "g_1_1"}) {
        EXPECT_FALSE(KnownItems::CanBeGiven(almost)) << almost;
        EXPECT_NE(backend.Refusal("giftcode", "ONE", ToJson(std::vector{CountObject(almost, 1)})), "") << almost;
    }
}

TEST_F(MailTest, InvitedFriendBringsRewardsShownInInvitation) {
    const auto shown = FromJson<FriendGiftData>(TextAssetHolder::GetTextAssetContent("friend_gift_data"));
    std::vector<CountArray> boxes = shown.milestoneRewards;
    boxes.emplace_back();  // a friend beyond the last milestone brings no box
    for (const CountArray& box : boxes) {
        std::map<std::string, int> expected, owned;
        for (const auto& gift : {shown.friendReward, box.array})
            for (const auto& [id, count] : gift) expected.try_emplace(id, Owned(id)).first->second += count;
        backend.Operate("friend", "player-1");
        OpenNewest();
        Press("Actions/Claim");
        AwaitAnswers();
        for (const auto& [id, count] : expected) owned[id] = Owned(id);
        EXPECT_EQ(owned, expected);
        Press("MailBoxPanel/Panel/Close");
        AwaitGone("MailBoxPanel");
    }
    OpenFromCorner("Invite");
    EXPECT_TRUE(Exists("Box5/Open"));
}

TEST_F(MailTest, OnlyWebLinksAreOpened) {
    for (const std::string link : {"https://mirel-island.example/news", "file:///etc/passwd", "mailto:a@b.example", "httpx://a"})
        backend.Operate("mail", "Look", "", R"({"link": ")" + link + "\"}");
    OpenFromCorner("Mail");
    for (const char* row : {"Content/Mail[1]", "Content/Mail[2]", "Content/Mail[3]", "Content/Mail[4]"}) {
        Press(row);
        Press("Actions/Open");
    }
    EXPECT_THAT(Desktop::OpenedPages(), testing::ElementsAre("https://mirel-island.example/news"));
}

TEST_F(MailTest, GiftCodeWorksOnceEvenIfPanelIsClosed) {
    Redeem("ahoy");
    GiftCodePanel::Instance()->Object().SetActive(false);
    Await("PopupGift");
    Play(3.5s);
    Tap("PopupGift");
    EXPECT_EQ(Gems(), 20);

    AwaitGone("PopupGift");
    Redeem("AHOY");
    Await("Panel/Retry");
    EXPECT_EQ(TextOf("Panel/Failure"), "You have used this gift code already");
    KillAndStart();
    EXPECT_EQ(Gems(), 20);
}

TEST_F(MailTest, RefusedGiftCodeCanBeCorrected) {
    Redeem("HELLO");
    Press("Panel/Retry");
    Press("Panel/Redeem");
    Keyboard::onText->Invoke("AHO");  // the empty field still has the focus
    Press("Panel/Redeem");
    Await("Panel/Retry");
    Type("Panel/Code", "Y");
    Press("Panel/Retry");
    Await("PopupGift");
}

TEST_F(MailTest, GiftCodeWithLostAnswerPaysOnRetry) {
    backend.Operate("cut", "1", "/backend/api/giftcode");
    Redeem("AHOY");
    Press("Panel/Retry");
    Await("PopupGift");
    KillAndStart();
    EXPECT_EQ(Gems(), 20);
}
