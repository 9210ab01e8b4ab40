// The player services of the backend, such as mail, gift codes, storage and rankings, tested against the real local service.
#include "backend/VyrUser.h"
#include "backend/player/UriExtension.h"
#include "backend/player/ValidatorGiftCode.h"
#include "backend/player/VyrMailBox.h"
#include "backend/player/VyrNotificationData.h"
#include "backend/player/VyrRemoteConfig.h"
#include "backend/player/VyrSendy.h"
#include "backend/player/VyrStorage.h"
#include "backend/rankings/RankingEvents.h"
#include "backend/rankings/VyrEXPRanking.h"
#include "backend/rankings/VyrLeaderboadSeason.h"
#include "backend/rankings/VyrLeaderboard.h"
#include "services/LocalStore.h"
#include "tests/backend/BackendTest.h"

namespace {
using Season = VyrLeaderboadSeason;

class PlayerServicesTest : public BackendTest {
protected:
    // One call, and the result that its callbacks must report. Each step builds on the steps before it.
    struct Step {
        std::function<void()> call;
        std::string received;
    };
    void Take(const std::vector<Step>& steps) {
        for (const Step& step : steps) {
            received = "nothing";
            step.call();
            Play(100ms);  // writes that are sent in order start a moment later
            PlayUntil([] { return !Http::IsBusy(); });
            EXPECT_EQ(received, step.received) << "step " << &step - steps.data() + 1;
        }
    }
    // Restarts the game and logs in as the player of another device.
    void LogInAs(std::string_view device) {
        RestartGame();
        Client().Init(device);
        PlayUntil([&] { return Client().IsLoggedIn(); });
    }
    // Returns a callback that stores `describe(answer)` as text in `received`.
    template<class Describe> auto As(Describe describe) {
        return [this, describe](const auto& answer) { received = testing::PrintToString(describe(answer)); };
    }
    void Answer(const std::string& path, const std::string& text) { service.Operate("reply", "/backend/api/" + path, "200", text); }

    std::string received;
    static constexpr const char* refused = "200 ";  // the service answered, but refused
    const std::function<void()> ok = [this] { received = "ok"; };
    const std::function<void(const std::string&)> text = [this](const std::string& answer) { received = answer; };
    const VyrClient::ErrorAction failed = [this](std::int64_t status, const std::string& why) {
        received = std::to_string(status) + " " + why;
    };
};

const auto itself = [](const auto& answer) { return answer; };
const auto size = [](const auto& list) { return list.size(); };
const auto rankAmong = [](const LeaderboardInfo& board) {
    return std::tuple(board.rank, board.leaderboard.size(), board.leaderboard.at(std::size_t(board.rank - 1)).isSelf);
};
}

TEST_F(PlayerServicesTest, MailIsReadClaimedOnceAnsweredAndDeleted) {
    service.Operate("mail", "Tell us", "What do you like?", R"({"input": true})");
    LogInAs("neighbour");
    service.Operate("mail", "Not for you", "Private", R"({"to": "player-1"})");
    RestartGame();
    const auto titles = As([](const auto& mails) { return std::pair(mails.size(), mails.back().title.substr(0, 7)); });
    const auto waiting = As([](const auto& numbers) { return std::array{numbers->Reward, numbers->Input, numbers->Total}; });
    Take({{[&] { VyrMailBox::GetMails(titles, "en", failed); }, "403 Vyr is not Init"}});
    LogIn();
    Take({
        {[&] { VyrMailBox::GetMails(titles, "en", failed); }, R"((2, "Welcome"))"},
        {[&] { VyrMailBox::GetMails(As([](const auto& mails) { return mails.back().title.ends_with("Isla Mirel!"); }), "es"); }, "true"},
        {[&] { VyrMailBox::ActivatedTriggerPoint("level5", ok, failed); }, "ok"},
        {[&] { VyrMailBox::ActivatedTriggerPoint("level5", ok, failed); }, "ok"},
        {[&] { VyrMailBox::GetMailNumber(waiting, failed); }, "{ 2, 1, 3 }"},
        {[&] { VyrMailBox::ReadMail("welcome", ok, failed); }, "ok"},
        {[&] { VyrMailBox::UseMail("welcome", ok, failed); }, "ok"},
        {[&] { VyrMailBox::UseMail("welcome", ok, failed); }, refused},
        {[&] { VyrMailBox::UseMail("level5?x=/..", ok, failed); }, refused},
        {[&] { VyrMailBox::SubmitInput("mail-1", "trees & rocks?", ok, failed); }, "ok"},
        {[&] { VyrMailBox::GetMailCount(As(itself), failed); }, "1"},
        {[&] { VyrMailBox::DeleteMails({"welcome", "mail-1"}, ok, failed); }, "ok"},
        {[&] { VyrMailBox::GetMails(titles, "en", failed); }, R"((1, "Level 5"))"},
        {[&] { Clock::SetUtc(Clock::UtcNow() + 31 * 24h), VyrMailBox::UseMail("level5", ok, failed); }, refused},
        {[&] { Answer("mail/all", ""), VyrMailBox::GetMails(As(size), "en", failed); }, "0"},
    });
    EXPECT_THAT(service.Operate("replies"), testing::HasSubstr("trees & rocks?"));
}

TEST_F(PlayerServicesTest, RepeatedGiftCodeGetsSameAnswerBeforeItIsRefused) {
    const std::string reward = R"([{"id":"ss_001","count":3}])";
    service.Operate("giftcode", "a/b?c", reward);
    LogIn();
    const auto noGift = [this](const std::string& why, bool isRefused) { received = (isRefused ? "refused: " : "") + why; };
    const auto redeem = [&](const std::string& code) { return [&, code] { ValidatorGiftCode::RedeemGiftCode(code, text, noGift); }; };
    Take({{redeem("A/b?c"), reward}, {redeem("a/b?c"), reward}, {redeem("   "), "refused: giftCode is blank!!"}});
    Clock::SetUtc(Clock::UtcNow() + 1h);
    Take({{redeem("a/b?c"), "refused: You have used this gift code already"}});
    Answer("giftcode", "");
    Take({{redeem("AHOY"), "Server error!"}});
}

TEST_F(PlayerServicesTest, StorageMergesMembersUntilCleared) {
    LogIn();
    Take({
        {[&] { VyrStorage::SetData(std::string(R"({"a":1,"b":2})")); }, "nothing"},
        {[&] { VyrStorage::SetData(std::span<const char>(std::string_view(R"({"b":3})"))); }, "nothing"},
        {[&] { VyrStorage::GetData({"b", "c"}, text, failed); }, R"({"b":3})"},
    });
    Answer("storage/delete", "0");
    Take({
        {[&] { VyrStorage::ClearData(ok, failed); }, "200 Clear Data Fail"},
        {[&] { VyrStorage::GetDataAll(text, failed); }, R"({"a":1,"b":3})"},
        {[&] { VyrStorage::ClearData(ok, failed); }, "ok"},
        {[&] { VyrStorage::GetDataAll(text, failed); }, "{}"},
    });
}

TEST_F(PlayerServicesTest, ProfileRejectsNameWithBarAndEntriesWithoutKey) {
    LogIn();
    Take({
        {[&] { VyrUser::SetUserPropertiesByName({{"name", "a|b"}, {"lang", "e|s"}, {"", 1}}); }, "nothing"},
        {[&] { VyrUser::GetProperties({PropertyPreset::name, PropertyPreset::lang}, text, failed); }, R"({"lang":"e|s"})"},
        {[&] { VyrUser::SetCustomData({{"level", Json(7)}, {"gems", Json(2)}, {"", Json(0)}}); }, "nothing"},
        {[&] { VyrUser::GetCustomData({"level"}, text, failed); }, R"({"level":7})"},
        {[&] { VyrUser::GetProperties(As([](const UserProperties& user) { return std::pair(user.id, user.data.size()); })); },
         R"(("player-1", 2))"},
    });
    Answer("user/properties", "");
    Take({{[&] { VyrUser::GetProperties(As([](const auto&) { return 0; }), failed); }, "200 Not Found Data"}});
}

TEST_F(PlayerServicesTest, ComebackGiftIsClaimedOnce) {
    LogIn();
    service.Operate("comeback", R"([{"id":"ss_001","count":3}])");
    const auto gift = As([](const auto& notice) { return notice ? notice->customData.at("push_reward_comeback") : "none"; });
    Take({
        {[&] { VyrNotificationData::GetNotificationDatas(As(size), failed); }, "4"},
        {[&] { VyrNotificationData::ClaimNotificationData("notice-1", gift, failed); }, R"("[{\"id\":\"ss_001\",\"count\":3}]")"},
        {[&] { VyrNotificationData::ClaimNotificationData("notice-1", gift, failed); }, R"("none")"},
        {[&] { VyrNotificationData::ClaimNotificationDatas({"notice-1", "68d60cbd7f2bbe1dccbd7147"}, As(size), failed); }, "1"},
    });
}

TEST_F(PlayerServicesTest, NewsletterAddressCanBeDeletedAndIsNeverLogged) {
    const std::string address = "a+b@mail.example";
    LogIn();
    const auto status = As([](SendySubscribedStatus is) { return int(is); });
    Take({
        {[&] { VyrSendy::Subscribe(address, "A & B", {{{"from", "game"}}}, ok, failed); }, "ok"},
        {[&] { VyrSendy::CheckSubscribeStatus(address, status, failed); }, "1"},
        {[&] { VyrSendy::UnSubscribe(address, ok, failed); }, "ok"},
        {[&] { VyrSendy::CheckSubscribeStatus(address, status, failed); }, "2"},
        {[&] { VyrSendy::Delete(address, ok, failed); }, "ok"},
        {[&] { VyrSendy::UnSubscribe(address, ok, failed); }, refused},
    });
    service.Operate("fail", "1", "/backend/api/sendy");
    Take({{[&] { VyrSendy::Delete(address, ok, failed); }, "500 Ordered to fail"}});
    EXPECT_THAT(errors, testing::Each(testing::Not(testing::HasSubstr("mail.example"))));
}

TEST_F(PlayerServicesTest, RemoteConfigValueIsFoundByKey) {
    service.Operate("answer", "values", R"({"a key&more": 5})");
    LogIn();
    Take({
        {[&] { VyrRemoteConfig::GetRemoteConfig<int>("a key&more", As(itself), failed); }, "5"},
        {[&] { VyrRemoteConfig::GetRemoteConfig<int>("other", As(itself), failed); }, "200 Data is empty"},
    });
}

TEST_F(PlayerServicesTest, GiftsClaimedByOnePlayerStayAvailableToOthers) {
    const std::string reward = R"([{"id":"ss_001","count":3}])";
    service.Operate("giftcode", "hello", reward);
    service.Operate("comeback", reward);
    for (const char* device : {"ana's", "ben's"}) {
        LogInAs(device);
        Take({{[&] { ValidatorGiftCode::RedeemGiftCode("hello", text, [](const auto&...) {}); }, reward},
              {[&] { VyrNotificationData::ClaimNotificationDatas({"notice-1"}, As(size)); }, "1"},
              {[&] { VyrMailBox::GetMailCount(As(itself)); }, "1"},
              {[&] { VyrMailBox::UseMail("welcome", ok); }, "ok"}});
        Clock::SetUtc(Clock::UtcNow() + 2h);  // before that, the same code gets the same answer again
    }
}

TEST_F(PlayerServicesTest, ProfileCountsOnlyOwnPaidOrdersOnce) {
    LocalStore store(service.Address() + "/store");
    store.Open({{"small", 0.99f}, {"large", 4.99f}}, [](const auto&, const auto&, const auto& then) { then(true); });
    const auto buy = [&](const std::string& product, const std::string& token) {
        store.Buy(product, token,
                  [this](const StoreAnswer& answer) { received = answer.kind == StoreAnswer::Kind::Paid ? "paid" : "not"; });
    };
    const auto askForPurchases = [&] {
        VyrUser::GetProperties(
            As([](const UserProperties& user) { return std::tuple(user.iapCount, user.iapRevenue, user.maxIAP, user.avgIAP); }), failed);
    };
    LogIn();
    Take({
        {askForPurchases, "(0, 0, 0, 0)"},
        {[&] { buy("large", "a"); }, "paid"},
        {[&] { buy("large", "a"); }, "paid"},
        {[&] { buy("small", "b"); }, "paid"},
        {[&] { service.Operate("store-decline"), buy("large", "c"); }, "not"},
        {askForPurchases, "(2, 5.98, 4.99, 2.99)"},
    });
    LogInAs("friend");
    Take({{askForPurchases, "(0, 0, 0, 0)"}});
}

TEST_F(PlayerServicesTest, FriendFromInviteLinkIsCountedOnceAndRewarded) {
    LogIn();
    VyrUser::GetInviteLink(text);
    PlayUntil([&] { return !received.empty(); });
    const std::string link = received, code = UriExtension::GetQueryParamValue("?" + VyrUser::GetReferrer(link), "inviteCode").value();
    Take({{[&] { VyrUser::GetInviteCode([&](const std::string& own) { received = own == code ? "small" : ToLower(own); }); }, code}});

    const std::string inviter = Client().GetLoginInfo().deviceId;
    for (const std::size_t visits : {1, 2}) {
        LogInAs("friend");
        Take({{[&] { VyrUser::SendDeepLink(link), VyrUser::SendDeepLink(link); }, "nothing"}});
        EXPECT_EQ(service.Requests("/backend/api/user/log/referrer").size(), visits);
    }
    LogInAs(inviter);
    const auto newest = As([](const auto& mails) { return mails.front().title; });
    Take({{[&] { VyrUser::GetInviteCount(As(itself)); }, "1"},
          {[&] { VyrMailBox::GetMailCount(As(itself), failed); }, "2"},  // including the welcome mail
          {[&] { VyrMailBox::GetMails(newest, "en", failed); }, R"("Your friend is here!")"}});
}

TEST_F(PlayerServicesTest, OperatorFriendAndVisitCommandsSendRewardMails) {
    LogIn();
    service.Operate("mail", "Look", "Our new page",
                    R"({"link": "https://mirel-island.example", "reward": [{"id": "ss_001", "count": 5}]})");
    const auto waiting = As([](const auto& numbers) { return std::array{numbers->Reward, numbers->OpenLink}; });
    Take({{[&] { VyrUser::GetInviteCount(As(itself)); }, "0"}, {[&] { VyrMailBox::GetMailNumber(waiting, failed); }, "{ 1, 1 }"}});
    service.Operate("friend", "player-1", R"([{"id": "ss_000", "count": 50}])");
    Take({{[&] { VyrMailBox::UseMail("mail-1", ok, failed); }, "ok"}});  // sent by the game after opening the page
    service.Operate("visited", "player-1", "mail-1");
    EXPECT_THAT(service.Refusal("visited", "player-1", "mail-1"), testing::HasSubstr("no such mail"));
    const auto newest = As([](const auto& mails) { return mails.front().title + " " + mails.front().reward; });
    Take({{[&] { VyrUser::GetInviteCount(As(itself)); }, "1"},
          {[&] { VyrMailBox::GetMailNumber(waiting, failed); }, "{ 3, 0 }"},
          {[&] { VyrMailBox::GetMails(newest, "en", failed); }, R"("Look [{\"id\":\"ss_001\",\"count\":5}]")"}});
}

TEST_F(PlayerServicesTest, OfflineProfileWritesAllArriveButOnlyLastStorageWrite) {
    LogIn();
    Http::SetReachable([] { return false; });
    for (const std::string step : {"1", "2", "3"}) {
        VyrUser::SetCustomData("{\"step\":" + step + "}");
        VyrStorage::SetData("{\"step\":" + step + "}");
    }
    Play(1s);
    Http::SetReachable([] { return true; });
    Play(3s);
    const auto stepsAt = [&](const std::string& path) {
        std::string steps;
        for (const Json& request : service.Requests("/backend/api/" + path)) steps += request["body"]["step"].AsText();
        return steps;
    };
    EXPECT_EQ(stepsAt("user/set/custom/data"), "123");
    EXPECT_EQ(stepsAt("storage/set/data"), "3");
}

TEST_F(PlayerServicesTest, WriteDuringShutdownStillArrives) {
    LogIn();
    Play(1s);
    VyrUser::SetCustomData(R"({"step":1})");
    Http::Finish(1s);  // no more frames run
    EXPECT_EQ(service.Requests("/backend/api/user/set/custom/data").size(), 1u);
}

TEST_F(PlayerServicesTest, CupIsJoinedWonAndClaimedOnce) {
    service.Operate("ranking", "cup", "trigger", "2", "level3");
    LogIn();
    Play(21s);
    const auto found = As([](const EventData& event) { return std::pair(event.id, event.rewards[3].toTop); });
    const auto winner = As([](const auto& rows) { return std::tuple(rows.size(), rows[0].score, rows[0].isSelf, rows[1].isSelf); });
    Take({
        {[&] { VyrEventProgress::GetEventData("level2", found, failed); }, "nothing"},
        {[&] { VyrEventProgress::GetEventData("level3", found, failed); }, R"(("cup", 10))"},
        {[&] { VyrEventProgress::UpdateScore("cup", 10), VyrEventProgress::UpdateScore("cup", 20); }, "nothing"},
        {[&] { VyrEventProgress::UpdateScoreAndGetLeaderBoard("cup", 5000, winner, failed); }, "(16, 5000, true, false)"},
        {[&] { VyrEventProgress::ClaimReward("cup", ok, failed); }, refused},
    });
    EXPECT_EQ(service.Requests("/backend/api/sdk/ranking/updatescore").size(), 1u) << "at most one score is sent in twenty seconds";

    Clock::SetUtc(Clock::UtcNow() + 3h);
    const auto prize =
        As([](const auto& over) { return std::tuple(over.at(0).top, over[0].reward.size() > 2, over[0].topPlayerDatas[0].isSelf); });
    Take({
        {[&] { VyrEventProgress::GetFinishEvents(prize); }, "(1, true, true)"},
        {[&] { VyrEventProgress::ClaimReward("cup", ok, failed); }, "ok"},
        {[&] { VyrEventProgress::ClaimReward("cup", ok, failed); }, refused},
        {[&] { VyrEventProgress::GetFinishEvents(As(size), failed); }, "0"},
    });
}

TEST_F(PlayerServicesTest, SeasonIsOpenToAllAndKeepsFinalRanking) {
    LogIn();
    Take({
        {[&] { Season::GetActiveEventsData(As(size), failed); }, "1"},
        {[&] { Season::UpdateScore("season-1", 5'000'000'000, ok, failed); }, "ok"},
        {[&] { Season::GetLeaderBoard("season-1", As(rankAmong), failed); }, "(1, 16, true)"},
        {[&] { Season::GetLeaderBoardInCountry("season-1", As(rankAmong), failed); }, "(1, 3, true)"},
    });
    Answer("leaderboardseason", "null");
    Take({{[&] { Season::GetLeaderBoard("season-1", As(rankAmong), failed); }, "500 Failed to deserialize leaderboard info"}});

    Clock::SetUtc(Clock::UtcNow() + 28 * 24h);
    const auto best = As([](const auto& over) { return over.at(0).topPlayerDatas[0].score; });
    const auto record =
        As([](const auto& past) { return std::pair(past.at(0).leaderboard.size(), past[0].claimAtTime > past[0].endTime); });
    Take({
        {[&] { Season::GetFinishEvents(best, failed); }, "5000000000"},
        {[&] { Season::ClaimReward("season-1", ok, failed); }, "ok"},
        {[&] { Season::GetRankingFinishEvents(record, 3, 5, failed); }, "(3, true)"},
    });
}

TEST_F(PlayerServicesTest, ConcurrentCompetitionsKeepSeparateScoresAndPrizes) {
    service.Operate("ranking", "cup", "season", "672");
    LogIn();
    const auto score = As([](const LeaderboardInfo& board) { return board.score; });
    Take({
        {[&] { Season::GetActiveEventsData(As(size), failed); }, "2"},
        {[&] { Season::UpdateScore("cup", 5, ok, failed); }, "ok"},
        {[&] { Season::UpdateScore("season-1", 7, ok, failed); }, "ok"},
        {[&] { Season::GetLeaderBoard("cup", score, failed); }, "5"},
    });
    Clock::SetUtc(Clock::UtcNow() + 28 * 24h);
    for (const std::string id : {"cup", "season-1"}) Take({{[&] { Season::ClaimReward(id, ok, failed); }, "ok"}});
}

TEST_F(PlayerServicesTest, AllTimeLeaderboardRanksWorldCountryAndFriends) {
    LogIn();
    Take({
        {[&] { VyrLeaderboard::UpdateScore(1, ok, failed); }, "ok"},
        {[&] { VyrLeaderboard::GetLeaderBoardGlobal(As(rankAmong), failed); }, "(16, 16, true)"},
        {[&] { VyrLeaderboard::GetLeaderBoardInCountry(As(rankAmong), failed); }, "(3, 3, true)"},
        {[&] { VyrLeaderboard::GetLeaderBoardFriend({"nobody"}, As(rankAmong), failed); }, "(1, 1, true)"},
    });
    Answer("leaderboard/", R"({"leaderboard": ["a|b|c|d|e"]})");
    Take({{[&] { VyrLeaderboard::GetLeaderBoardGlobal(As(rankAmong), failed); }, "512 a row of the leaderboard is too short"}});
}

TEST_F(PlayerServicesTest, WeeklyCupRequiresMinimumRating) {
    LogIn();
    Take({{[&] { VyrEventTimeline::GetActiveEventsData(19.5, As(size), failed); }, "0"},
          {[&] { VyrEventTimeline::GetActiveEventsData(20, As(size), failed); }, "1"}});
}

TEST_F(PlayerServicesTest, RaceHasNineRivals) {
    LogIn();
    Take({{[&] { VyrEXPRanking::GetBot("race", 10, As(size), failed); }, "9"},
          {[&] { VyrEXPRanking::EndEvent("race", 10, 600, 90); }, "nothing"}});
}

TEST_F(PlayerServicesTest, RecreatedCompetitionStartsWithZeroScore) {
    LogIn();
    const auto score = As([](const LeaderboardInfo& board) { return board.score; });
    for (int round = 1; round <= 2; ++round) {
        SCOPED_TRACE(round);
        service.Operate("ranking", "cup", "season", "2");
        Take({
            {[&] { Season::GetActiveEventsData(As(size), failed); }, "2"},
            {[&] { Season::GetLeaderBoard("cup", score, failed); }, "0"},
            {[&] { Season::UpdateScore("cup", 5000, ok, failed); }, "ok"},
            {[&] { Clock::SetUtc(Clock::UtcNow() + 3h), Season::ClaimReward("cup", ok, failed); }, "ok"},
        });
    }
    Take({{[&] { VyrLeaderboard::UpdateScore(7, ok, failed); }, "ok"}});
    EXPECT_THAT(service.Refusal("ranking", "all-time", "season", "2"), testing::HasSubstr("never ends"));
    Take({{[&] { VyrLeaderboard::GetLeaderBoardGlobal(score, failed); }, "7"}});
}

TEST_F(PlayerServicesTest, TriggerPointRestartsCompetitionAfterClaimPeriod) {
    service.Operate("ranking", "cup", "trigger", "2", "level3");
    LogIn();
    const auto lastRank = As([](const EventData& event) { return event.rewards[3].toTop; });
    const auto ask = [&] { VyrEventProgress::GetEventData("level3", lastRank, failed); };
    const auto best = As([](const auto& rows) { return rows[0].score; });
    Take({
        {[&] { ask(); }, "10"},
        {[&] { VyrEventProgress::UpdateScoreAndGetLeaderBoard("cup", 50000, best, failed); }, "50000"},
        {[&] {
             received =
                 service.Refusal("ranking", "cup", "trigger", "2", "level4").find("another id") != std::string::npos ? "refused" : "";
         },
         "refused"},
        {[&] { Clock::SetUtc(Clock::UtcNow() + 3h), ask(); }, "nothing"},
        {[&] { VyrEventProgress::ClaimReward("cup", ok, failed); }, "ok"},
        {[&] { Clock::SetUtc(Clock::UtcNow() + 8 * 24h), ask(); }, "10"},
        {[&] { VyrEventProgress::UpdateScoreAndGetLeaderBoard("cup", 40000, best, failed); }, "40000"},
        {[&] { Clock::SetUtc(Clock::UtcNow() + 3h), VyrEventProgress::ClaimReward("cup", ok, failed); }, "ok"},
    });
}

TEST_F(PlayerServicesTest, CupRivalsKeepScoringUntilEnd) {
    service.Operate("ranking", "cup", "trigger", "10", "level3");
    LogIn();
    std::vector<int> best;
    const auto look = [&] {
        VyrEventProgress::UpdateScoreAndGetLeaderBoard("cup", 0,
                                                       As([&](const auto& rows) { return best.emplace_back(rows[0].score) >= 0; }), failed);
    };
    Take({{[&] { VyrEventProgress::GetEventData("level3", As([](const EventData& event) { return event.id; }), failed); }, R"("cup")"},
          {look, "true"},
          {[&] { Clock::SetUtc(Clock::UtcNow() + 5h), look(); }, "true"},
          {[&] { Clock::SetUtc(Clock::UtcNow() + 4h), look(); }, "true"}});
    ASSERT_EQ(best.size(), 3u);
    EXPECT_LT(best[0], 10);
    EXPECT_NEAR(best[2], best[1] * 9 / 5, 50);
}

TEST_F(PlayerServicesTest, TriggeredCompetitionLastsSameTimeForEveryPlayer) {
    service.Operate("ranking", "cup", "trigger", "2", "level3");
    const auto hoursLeft = As([](const EventData& event) {
        return std::llround(double(event.endTime - TicksOf(Clock::UtcNow())) / double(ticksPerSecond) / 3600);
    });
    const auto ask = [&] { VyrEventProgress::GetEventData("level3", hoursLeft, failed); };
    LogIn();
    const std::string first = Client().GetLoginInfo().deviceId;
    Take({{ask, "2"}, {[&] { VyrEventProgress::UpdateScoreAndGetLeaderBoard("cup", 50, As(size), failed); }, "16"}});
    Clock::SetUtc(Clock::UtcNow() + 1h);
    LogInAs("friend");
    Take({{ask, "2"}, {[&] { VyrEventProgress::UpdateScoreAndGetLeaderBoard("cup", 70, As(size), failed); }, "17"}});
    Clock::SetUtc(Clock::UtcNow() + 90min);
    Take({{[&] { VyrEventProgress::GetFinishEvents(As(size)); }, "0"}});
    LogInAs(first);
    Take({{[&] { VyrEventProgress::GetFinishEvents(As(size)); }, "1"}, {[&] { VyrEventProgress::ClaimReward("cup", ok, failed); }, "ok"}});
}

TEST(MailBoxItemTest, MessagePackRoundTripKeepsAllMembers) {
    const MailBoxItem mail{
        .id = "a", .title = "b", .body = "c", .type = MailContentType::OpenLink, .reward = "d", .link = "e", .createdAt = 7};
    EXPECT_EQ(ToJson(MailBoxItem::FromMessagePack(mail.ToMessagePack())), ToJson(mail));
    EXPECT_EQ(MailBoxItem::FromMessagePack("\x92\xa1x\xa1y")->title, "y");
    EXPECT_FALSE(MailBoxItem::FromMessagePack("\xc0"));
}
