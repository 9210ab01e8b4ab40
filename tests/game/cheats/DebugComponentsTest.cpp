#include "debug/cheats/Test.h"
#include "game/shell/scenes/SceneController.h"
#include "game/travel/Travel.h"
#include "tests/game/cheats/CheatTest.h"

using DebugComponentsTest = CheatTest;

TEST_F(DebugComponentsTest, FrameRateCountsRealFramesAtAnyTimeScale) {
    Begin({.level = 6});
    const struct {
        int rate;
        float speed;
        Color color;
    } cases[] = {{60, 1, {0, 1, 0, 1}}, {20, 2, {1, 235 / 255.0f, 4 / 255.0f, 1}}, {9, 0, {1, 0, 0, 1}}, {30, 1, {0, 1, 0, 1}}};
    for (const auto& [rate, speed, color] : cases) {
        Clock::SetTimeScale(speed);
        for (int frame = 0; frame < rate * 3 / 2; ++frame) Step(1.0 / rate);
        EXPECT_EQ(TextOf("Rate/Text"), std::to_string(rate) + " FPS");
        EXPECT_TRUE(FindByName("Rate/Text")->Get<Text>()->GetTint() == color) << rate;
    }
}

TEST_F(DebugComponentsTest, SpaceBarDrawsCards) {
    StartNewGame();
    SceneController::Instance().LoadSceneInstantly("Cheat");
    Await("Bench/Panel/Home");
    std::vector<std::string> lines;
    ListenToLog([&](LogLevel, std::string_view text) { lines.emplace_back(text); });
    Keyboard::onText->Invoke("a");
    EXPECT_THAT(lines, testing::IsEmpty());
    Keyboard::onText->Invoke(" ");
    ListenToLog({});
    EXPECT_THAT(lines, testing::AllOf(testing::Not(testing::IsEmpty()),
                                      testing::Each(testing::MatchesRegex("Receive card: [a-z_0-9]+: [1-5] stars"))));
}

TEST_F(DebugComponentsTest, ChangeResetsFiguresButNotSprites) {
    StartGameAt({.level = 6, .quests = {"q_3_3"}});
    Travel::GoToMap(3);
    PlayUntilScene("MAP_3");
    SceneObject &figures = *FindByName("r_56/Asleep"), &picture = *FindByName("r_50/Avatar");
    for (SceneObject* shown : {&figures, &picture}) shown->SetLocalPosition({1, 2, 0});
    FindByName("Island")->Add<::Test>().Change();
    EXPECT_EQ(figures.LocalPosition().XY().Length(), 0);
    EXPECT_EQ(picture.LocalPosition().y, 2);
}
