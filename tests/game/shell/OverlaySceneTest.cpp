#include "game/inventory/InventoryUI.h"
#include "game/rewards/ItemProp.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/scenes/OverlayScene.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/store/shop/ShopPanel.h"
#include "runtime/drawing/Camera.h"
#include "runtime/ui/Button.h"
#include "tests/support/GameTest.h"

namespace {
struct OverlaySceneTest : GameTest {
    void Open() {
        Scenes::Load("Board", Scenes::Mode::Overlay);
        Play(500ms);
        ASSERT_TRUE(OverlayScene::IsOpen());
    }
    void Close() {
        Scenes::Unload(Scenes::Find("Board"));
        Play(500ms);
        ASSERT_FALSE(OverlayScene::IsOpen());
    }
    static bool AnswersTaps(std::string_view name) { return CanBeTapped(*FindByName(name)); }
    static int Loops() { return int(FindByName("Sounds")->Children().size()) - 2; }
};

TEST_F(OverlaySceneTest, IslandKeepsRunningBehindOverlay) {
    StartGameAt({.level = 4});
    Tap("r_21 at -6,-25");
    Play(500ms);
    Tap("HarvestBubble/Bubble");
    AudioManager::PlaySfx(Sound::Find("chop"), true);
    int calls = 0;
    Routines::SceneHolder().DelayInvoke([&] { ++calls; }, 0.3);
    Routines::SceneHolder().DelayInvoke([&] { ++calls; }, 20);
    Open();
    EXPECT_EQ(calls, 1);
    *ItemProp::TargetTransformOverriden = {{"default", FindByName("Screen/Chest")}};
    for (int frame = 0; frame < 15 * 60; ++frame) {
        Step();
        ASSERT_TRUE(ItemProp::ActiveItemProps().empty()) << "rewards of the island must not fly above the board";
    }
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_EQ(Loops(), 1);

    ItemProp::Spawn({{"m_21", 3}}, ItemProp::OnScreen(*FindByName("Board/Screen")));
    EXPECT_EQ(ItemProp::ActiveItemProps().size(), 3u) << "rewards of the board fly";
    Close();
    EXPECT_EQ(Loops(), 1);
    Play(5s);
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(ItemProp::GetPropTargetPos("ss_001"), FindByName("Gems/Icon")) << "the override is removed together with the board";
}

TEST_F(OverlaySceneTest, OnlyOverlayAndPopupsReceiveTaps) {
    StartGameAt({.level = 4});
    const Vector2 tree = PlaceToTap("r_21 at -6,-25"), storage = PlaceToTap("Buttons/Storage");
    Open();
    int taps = 0;
    FindByName("Screen/Chest")->Get<Button>()->onClick.Add(&*FindByName("Screen/Chest"), [&] { ++taps; });
    Tap("Screen/Chest");
    EXPECT_EQ(taps, 1);
    TapAt(tree);
    TapAt(storage);
    Play(500ms);
    EXPECT_FALSE(Exists("HarvestBubble"));
    EXPECT_FALSE(Exists("InventoryUI"));

    ShopPanel::Instance()->Show();
    Play(1s);
    Tap("ShopPanel/Panel/Close");
    Play(1s);
    EXPECT_FALSE(Exists("ShopPanel"));
    EXPECT_FALSE(AnswersTaps("Buttons/Storage")) << "the HUD is visible again, but below the board";
    const Handle<SceneObject> board = Scenes::Find("Board")->Roots().front();
    board->SetActive(false);  // a hidden board may stay loaded for its next use
    Play(500ms);
    TapAt(tree);
    Play(500ms);
    EXPECT_TRUE(Exists("HarvestBubble"));
    board->SetActive(true);
    Play(500ms);
    TapAt(storage);
    EXPECT_FALSE(Exists("InventoryUI"));
    Tap("Screen/Chest");
    EXPECT_EQ(taps, 2);
    Close();
    Tap("Buttons/Storage");
    EXPECT_TRUE(Exists("InventoryUI"));
}

TEST_F(OverlaySceneTest, QueuedPopupsWaitUntilOverlayCloses) {
    StartGameAt({.level = 4});
    AudioManager::SetMusic(true);
    const Sound islandMusic = AudioManager::CurrentMusic();
    Open();
    EXPECT_EQ(AudioManager::CurrentMusic(), Sound::Find("island_2"));
    bool isShown = false;
    QueueShowManager::Instance()->ShowFirst("gift", [&] { isShown = true; }, QueueCommand::AutoTrueDelegate);
    Play(90s);
    EXPECT_FALSE(isShown);
    Close();
    EXPECT_TRUE(isShown);
    EXPECT_EQ(AudioManager::CurrentMusic(), islandMusic);
}

TEST_F(OverlaySceneTest, ReturningHomeClosesOverlay) {
    StartGameAt({.level = 4});
    const Sound islandMusic = AudioManager::CurrentMusic();
    for (const bool isSudden : {true, false}) {
        Open();
        if (isSudden) SceneController::Instance().ReloadHome();
        else SceneController::Instance().LoadScene("MAP_1");
        Play(1s);
        PlayUntilScene("MAP_1");
        Play(1s);
        EXPECT_FALSE(Scenes::Find("Board"));
        EXPECT_FALSE(OverlayScene::IsOpen());
        EXPECT_EQ(AudioManager::CurrentMusic(), islandMusic);
        Tap("r_21 at -6,-25");
        EXPECT_TRUE(Exists("HarvestBubble"));
        Tap("Buttons/Storage");
        EXPECT_TRUE(Exists("InventoryUI"));
        InventoryUI::Instance()->OnClickClose();
        Play(1s);
    }
}
}
