// The buttons, hints and icon containers of the HUD.
#include "game/catalog/items/ConfigWrapperLevel.h"
#include "game/core/MessageManager.h"
#include "game/hud/HudBarHider.h"
#include "game/inventory/InventoryUI.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/Mailbox.h"
#include "game/shell/hints/PassiveTutorialObject.h"
#include "game/shell/kit/HudIcon.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/Button.h"
#include "runtime/ui/CanvasGroup.h"
#include "tests/support/GameTest.h"

class TestMailbox : public Component, public Mailbox {
public:
    static inline MailNumbers numbers;
    static inline std::string trigger;
    void Show(std::function<void()> onClose) override {
        numbers = {};
        DelayInvoke(std::move(onClose));
    }
    void GetMailNumber(std::function<void(MailNumbers)> then) override {
        DelayInvoke([then] { then(numbers); });
    }
    void ActivatedTriggerPoint(const std::string& point, std::function<void()> then) override {
        trigger = point;
        numbers = {1, 1};
        DelayInvoke(std::move(then));
    }
    DESCRIBE(TestMailbox, Component)
};
REGISTER(TestMailbox)

class HudButtonsTest : public GameTest {
protected:
    static void Complete(std::string_view quest) { MessageManager::SendMessage({QenMessageType::OnCompleteQuest, quest}); }
    static Handle<HudIcon> AddIcon(std::string_view place) {
        return Instantiate(Template::Load("kit/HudIcon"), &*FindByName(place))->Get<HudIcon>();
    }
};

TEST_F(HudButtonsTest, BuildButtonAppearsAtLevelThreeWithQuestHint) {
    StartGameAt({.level = 2});
    DataWrapperQuest::ForceUnlockQuest("q3_01");
    EXPECT_FALSE(Exists("Buttons/Build"));
    DataWrapperInfo::AddExp(190);
    Step();
    EXPECT_TRUE(Exists("Buttons/Build/Hint"));
}

TEST_F(HudButtonsTest, LockedMapButtonShowsOnlyExplanation) {
    StartGameAt({});
    EXPECT_TRUE(Exists("Buttons/Map/Lock"));
    Tap("Buttons/Map");
    EXPECT_EQ(TextOf("Notify"), Strings::Get("noti_btn_map"));
    EXPECT_FALSE(Exists("MapUIPopup"));
}

TEST_F(HudButtonsTest, MapButtonHasHintAfterSecondIslandIsFinished) {
    StartGameAt({.level = 6, .quests = {"q_2_12"}});
    Complete("q1_01");
    Play(1s);
    EXPECT_FALSE(Exists("Buttons/Map/Hint"));
    Complete("q_2_12");
    Play(0.6s);
    EXPECT_TRUE(Exists("Buttons/Map/Hint"));
    Tap("Buttons/Map");
    EXPECT_TRUE(Exists("MapUIPopup"));
    EXPECT_FALSE(Exists("Buttons/Map/Hint"));
}

TEST_F(HudButtonsTest, SecondRewardMailShowsBadgeWithoutHint) {
    TestMailbox::numbers = {2, 1};
    ChangeContent("templates/hud/UIPlay.xml", "<HudMailbox/>", "<TestMailbox/>");
    StartGameAt({.level = 3});
    EXPECT_TRUE(Exists("Expander/Expand/Badge"));
    EXPECT_TRUE(Exists("Expander/Expand/Pointer"));
    const auto isSeen = [](const std::string& hand) { return FindByName(hand)->Get<CanvasGroup>()->Alpha() > 0.5f; };
    Play(300ms);
    EXPECT_TRUE(isSeen("Expand/Pointer/Hand"));
    const auto other = PassiveTutorialObject::Spawn(Hint::hudButton, *FindByName("Buttons/Storage"));
    Play(300ms);
    EXPECT_TRUE(isSeen("Storage/Hint/Hand"));
    EXPECT_FALSE(isSeen("Expand/Pointer/Hand")) << "only one hand is shown at a time";
    other->Remove();
    Play(300ms);
    EXPECT_TRUE(isSeen("Expand/Pointer/Hand"));
    Tap("Expander/Expand");
    EXPECT_TRUE(Exists("Unfolded/Mail/Pointer"));
    Tap("Unfolded/Mail");
    Play(0.1s);
    EXPECT_FALSE(Exists("Expander/Expand/Badge"));

    DataWrapperInfo::AddExp(ConfigWrapperLevel::GetLevelData(3)->expNeed);
    Play(0.1s);
    EXPECT_EQ(TestMailbox::trigger, "level4");
    EXPECT_TRUE(Exists("Unfolded/Mail/Badge"));
    EXPECT_FALSE(Exists("Unfolded/Mail/Pointer"));
}

TEST_F(HudButtonsTest, HiddenBottomBarIgnoresTaps) {
    StartGameAt({});
    HudBarHider& hider = FindByName("UIPlay")->Add<HudBarHider>();
    Play(0.3s);
    Tap("Buttons/Storage");
    EXPECT_FALSE(Exists("InventoryUI"));
    hider.SetEnabled(false);
    Play(0.3s);
    Tap("Buttons/Storage");
    EXPECT_TRUE(Exists("InventoryUI"));
}

TEST_F(HudButtonsTest, FoldedIconsMoveOffscreenAndKeepCountingDown) {
    StartGameAt({});
    int ended = 0;
    const auto icon = AddIcon("RightColumn");
    icon->CountDownTo(TimeManager::UnixTimeNow() + 3, [&] { ++ended; });
    EXPECT_EQ(ShownTextOf(icon->Object()), "00h 00m 03s");
    for (int i = 0; i < 11; ++i) AddIcon("RightColumn");
    Play(0.5s);
    EXPECT_LT(ScreenPointOf(icon->Object()).x, 1280);
    Tap("RightPlace/Fold");
    Play(5s);
    EXPECT_GT(ScreenPointOf(icon->Object()).x, 1280);
    EXPECT_EQ(ended, 1);
}

// Tutorials rely on this to point at an icon, even if its container is scrolled, folded or covered.
TEST_F(HudButtonsTest, IconsThatDoNotFitAreBroughtIntoView) {
    StartGameAt({.level = 6});
    for (const auto& [place, window] : {std::pair<std::string, std::string>{"TopRow", "TopPlace/Window"},
                                        {"LowerStrip", "LowerPlace/Window"},
                                        {"RightColumn", "RightPlace/Window"}}) {
        SCOPED_TRACE(place);
        AddIcon(place);
        Play(0.1s);
        EXPECT_FALSE(Exists(window + "/On"));
        for (int i = 0; i < 20; ++i) AddIcon(place);
        Play(0.1s);
        EXPECT_TRUE(Exists(window + "/On"));
        EXPECT_FALSE(Exists(window + "/Back"));

        int taps = 0;
        const auto last = AddIcon(place);
        last->Get<Button>()->onClick.Add(&*last, [&] { ++taps; });
        Play(0.1s);
        if (place == "TopRow") Tap("Expander/Expand");
        if (place == "RightColumn") Tap("RightPlace/Fold");
        Play(0.5s);
        last->BringIntoView();
        Play(0.5s);
        TapAt(ScreenPointOf(last->Object()));
        EXPECT_EQ(taps, 1);
        EXPECT_FALSE(Exists(window + "/On"));
        Tap(window + "/Back");
        Play(0.5s);
        EXPECT_TRUE(Exists(window + "/On"));
    }
}
