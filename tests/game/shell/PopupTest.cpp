#include "game/shell/popups/AndroidToast.h"
#include "game/shell/popups/InternetWarningPopup.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/UIHolder.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "tests/support/GameTest.h"

namespace {
struct PopupTest : GameTest {
    PopupTest() {
        Scenes::Load("Interface");
        Play(100ms);
    }
    using Type = InternetWarningPopup::WarningType;
    static InternetWarningPopup& Warning() { return *InternetWarningPopup::Instance(); }
};

TEST_F(PopupTest, ClosedPopupIsKeptForReuse) {
    const Handle<InternetWarningPopup> first = InternetWarningPopup::Instance();
    EXPECT_FALSE(first->IsOpen()) << "Instance() creates the popup, but does not open it";
    first->Show(Type::Simple);
    Play(400ms);
    EXPECT_EQ(TextOf("Panel/Simple"), Strings::Get("offline"));
    EXPECT_FALSE(Exists("Panel/Buy"));
    EXPECT_EQ(UIHolder::Instance()->GetPopupActive(), 1);

    Tap("InternetWarningPopup/Panel/Close");
    EXPECT_FALSE(Warning().IsOpen()) << "the popup is closing";
    Play(300ms);
    EXPECT_FALSE(Exists("InternetWarningPopup"));
    EXPECT_EQ(InternetWarningPopup::Instance(), first);
}

TEST_F(PopupTest, PopupShownAgainWhileClosingStaysOpen) {
    Warning().Show(Type::Simple);
    Play(400ms);
    Warning().AutoClose();
    Play(100ms);
    Warning().Show(Type::BuyIAP);
    Play(1s);
    EXPECT_TRUE(Exists("Panel/Buy"));
    Tap("InternetWarningPopup/Panel/Ok");
    Play(1s);
    EXPECT_FALSE(Exists("InternetWarningPopup"));
}

TEST_F(PopupTest, ToastStaysForRequestedTime) {
    Notify::Instance()->Show("A", 3);
    Play(2s);
    Notify::Instance()->Show("A", 3);
    Play(2.9s);
    EXPECT_EQ(TextOf("Notify"), "A");
    Play(250ms);
    Notify::Instance()->Show("A", 3);
    Play(2.9s);
    EXPECT_EQ(TextOf("Notify"), "A") << "the toast was closing when it was shown again";
    Notify::Instance()->Show("B", 1);
    EXPECT_EQ(TextOf("Notify"), "B");
    Play(1.3s);
    EXPECT_FALSE(Exists("Notify"));
    AndroidToast::ShowToast("C");
    Play(1.9s);
    EXPECT_EQ(TextOf("Notify"), "C");
    Play(400ms);
    EXPECT_FALSE(Exists("Notify"));
}

TEST_F(PopupTest, ForgottenUILockEndsWhenNothingIsVisible) {
    UIHolder& holder = *UIHolder::Instance();
    SceneObject& island = Scenes::Active()->NewObject("Island");
    island.Add<TouchCamera>();
    const TouchInputHelper& touches = island.Add<TouchInputHelper>();
    SceneObject& tutorial = Scenes::Active()->NewObject("Tutorial");
    TouchInputHelper::Instance()->SubscribeTouchBlocker(tutorial);
    holder.SubscribeUIInactiveFactor(tutorial);
    Notify::Instance()->Show("Look here", 8);
    Play(9s);
    EXPECT_FALSE(holder.IsUIActive()) << "the lock stays while a toast is visible";
    Play(6s);
    EXPECT_TRUE(holder.IsUIActive());
    EXPECT_FALSE(touches.IsBlocked());
    EXPECT_THAT(errors, testing::ElementsAre(testing::HasSubstr("Tutorial is subscribed for too long")));
}

TEST_F(PopupTest, UIReturnsWhenLastSubscriberIsGone) {
    UIHolder& holder = *UIHolder::Instance();
    SceneObject& dialog = Scenes::Active()->NewObject("Dialog");
    SceneObject& game = Scenes::Active()->NewObject("Game");
    Warning().Show(Type::Simple);
    holder.SubscribeUIInactiveFactor(dialog);
    holder.SubscribeUIInactiveFactor(game);
    holder.UnsubscribeUIInactiveFactor(dialog);
    Play(500ms);
    EXPECT_EQ(holder.Get<CanvasGroup>()->Alpha(), 0);
    holder.UnsubscribeUIInactiveFactor(game);
    Play(500ms);
    EXPECT_EQ(holder.Get<CanvasGroup>()->Alpha(), 1);
    Tap("InternetWarningPopup/Panel/Close");
    Play(500ms);
    EXPECT_FALSE(Exists("InternetWarningPopup"));
}
}
