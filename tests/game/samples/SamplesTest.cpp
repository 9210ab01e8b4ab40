/*
 * Runs the three sample scenes of the online library against a local test backend. Open starts log
 * capture, then the connection, then the scene, and waits for outstanding answers. The tests then
 * press buttons or raise keyboard events and check the texts on the panel, the captured log and
 * what the backend has stored.
 */
#include "game/online/OnlineConnection.h"
#include "tests/support/WithBackend.h"

namespace {
using testing::Contains;
using testing::HasSubstr;
using testing::StartsWith;

struct SamplesTest : WithBackend<GameTest> {
    void Open(const std::string& scene) {
        // Errors go to a list of their own, so a test can check them apart from ordinary lines.
        // The listener is set before the connection starts, so start-up messages are caught too.
        ListenToLog([this](LogLevel level, std::string_view text) { (level == LogLevel::Error ? errors : logged).emplace_back(text); });
        OnlineConnection::Start(backend.Address());
        Scenes::Load(scene);
        AwaitAnswers();
    }
    // The listener captures this fixture, so it must be removed before the fixture is destroyed.
    void TearDown() override { ListenToLog({}); }
    void AwaitLogin() {
        PlayUntil([] { return VyrCore::Instance().IsLoggedIn(); });
        AwaitAnswers();
    }
    template<class Key> void Hit(Key key) {
        if constexpr (std::is_enum_v<Key>) Keyboard::onKey->Invoke(key);
        else Keyboard::onText->Invoke(key);
        AwaitAnswers();
    }

    std::vector<std::string> logged;
};

TEST_F(SamplesTest, MainSampleLogsInWithoutUpdateCheckAndOpensOthers) {
    Open("MainSampleScene");
    backend.Operate("fail", "1", "/backend/api/app/getUpdate");
    Press("Panel/Connect");
    Await("Panel/LoginStatus", "Vyr Logged");
    EXPECT_THAT(TextOf("Panel/UpdateMessage"), StartsWith("Get Update Error: "));

    Press("Panel/Notification");
    Await("Panel/Log", "GetLastNotificationIntent = null");
    Press("Screen/Back");
    Press("Panel/Leaderboard");
    Type("Panel/Score", "987654321");
    Press("Panel/Send");
    PlayUntil([&] { return TextOf("Panel/Rows").find(" - 987654321\n") != std::string::npos; });
    // Drops earlier errors, such as one from the failed update check, because ElementsAre below
    // accepts exactly one entry.
    errors.clear();
    Type("Panel/Score", "x");
    Press("Panel/Send");
    EXPECT_THAT(errors, testing::ElementsAre(HasSubstr("whole number")));
}

TEST_F(SamplesTest, ClientSampleHandlesButtonsAndOneKeyPerFrame) {
    Open("VyrSampleScene");
    AwaitLogin();
    EXPECT_THAT(TextOf("Panel/Status"), StartsWith("Login Success: "));
    Press("Panel/Check");
    EXPECT_EQ(TextOf("Panel/Parser"), "Parser success");
    Press("Panel/Send");
    Hit("es");
    // Together with the waits in Hit this gives a duration of 15 seconds or slightly more, hence
    // the check for a leading 1.
    Play(15s);
    Hit("E");
    EXPECT_THAT(logged, Contains(StartsWith("Duration: ")).Times(1));
    EXPECT_THAT(logged, Contains(StartsWith("Duration: 1")));
    EXPECT_EQ(backend.Events("resource_log").size(), 6u);

    backend.Operate("ranking", "64acb5dec17ff6e545ff099b", "trigger", "72", "level7");
    Hit(Keyboard::Key::Backspace);
    AwaitAnswers();
    EXPECT_THAT(logged, Contains(StartsWith("Event Progress {")));
    // 169 hours is one hour more than seven days (7 * 24 = 168).
    backend.Operate("shift-clock", std::to_string(169 * 3600));
    Hit(Keyboard::Key::Enter);
    Play(4s);
    AwaitAnswers();
    EXPECT_THAT(logged, testing::IsSupersetOf({"Claim reward succeeded", "Claim reward failed"}));
}

TEST_F(SamplesTest, TaskSampleReportsTaskDuration) {
    Open("VyrDurationScene");
    AwaitLogin();
    Hit("s");
    Play(3s);
    Hit("e");
    // Three seconds are played, and the waits for answers may add a little, so 4s is accepted as
    // well.
    EXPECT_THAT(logged, Contains(testing::MatchesRegex("Done Quest: quest_1 - [34]s")));
}
}
