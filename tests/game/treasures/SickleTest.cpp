#include "game/island/MapManager.h"
#include "game/objects/resources/Mineral.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/save/player/Hint.h"
#include "game/shell/touch/TouchInputHelper.h"
#include "runtime/app/ObjectQueries.h"
#include "tests/support/GameTest.h"

namespace {
class SickleTest : public GameTest {
protected:
    static constexpr const char* pine = "r_21 at -6,-25";

    void TakeOut(int energy) {
        StartGameAt({.level = 4, .quests = {"q10_02"}});
        DataWrapperItem::SetItem("ss_000", energy);
        Tap("Buttons/Sickle");
        Play(400ms);
    }
    // Moves the camera until `thing` lies behind `control`.
    static void PutBehind(std::string_view thing, std::string_view control) {
        const Camera& camera = *Camera::Main();
        const auto placeOf = [&](std::string_view name) { return camera.ScreenToWorld(ScreenPointOf(*FindByName(name))); };
        camera.Object().SetPosition(camera.Object().Position() + placeOf(thing) - placeOf(control));
    }
    // Grabs the sickle and holds it over an object for two frames.
    void Sweep(std::string_view name) {
        const Vector2 goal = PlaceToTap(name);
        Pointer::Move(PlaceToTap("SickleIcon"));
        Pointer::Press();
        Step();
        Pointer::Move(goal);
        Step();
        Step();
        Pointer::Release();
        Play(600ms);
    }
};
}

TEST_F(SickleTest, IsHiddenBeforeItsQuest) {
    StartGameAt({.level = 4, .quests = {"q10_01"}});
    EXPECT_FALSE(Exists("Buttons/Sickle"));
}

TEST_F(SickleTest, HarvestsImmediatelyForUsualEnergy) {
    TakeOut(4);
    Sweep(pine);
    EXPECT_EQ(Owned("ss_000"), 0);
    EXPECT_FALSE(TouchInputHelper::Instance()->IsBlocked());
    Restart();
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_TRUE(Exists("r_22 at -6,-25"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(SickleTest, SlowFramesDoNotReduceHarvest) {
    TakeOut(8);
    const Vector2 places[] = {PlaceToTap(pine), PlaceToTap("r_21 at -8,-24")};
    Pointer::Move(PlaceToTap("SickleIcon"));
    Pointer::Press();
    Step();
    for (const Vector2 place : places) {
        Pointer::Move(place);
        Step(1.0 / 8);
    }
    Pointer::Release();
    Play(600ms);
    EXPECT_EQ(Owned("ss_000"), 0);
}

TEST_F(SickleTest, FlickHarvestsWhereItEnds) {
    TakeOut(4);
    Flick(PlaceToTap("SickleIcon"), PlaceToTap(pine));
    EXPECT_EQ(Owned("ss_000"), 0);
    EXPECT_FALSE(TouchInputHelper::Instance()->IsBlocked());
}

TEST_F(SickleTest, CanBeGrabbedInFrontOfBubble) {
    TakeOut(4);
    MapManager::Instance()->GetMineral({-8, -24})->OnClick();
    Play(400ms);
    PutBehind("HarvestBubble/Bubble", "SickleIcon");
    Step();
    Sweep(pine);
    EXPECT_EQ(Owned("ss_000"), 0);
}

TEST_F(SickleTest, KeepsReservedEnergyButCanFinishHelpersJob) {
    TakeOut(7);
    MapManager::Instance()->GetMineral({-8, -24})->OnClickHarvest();
    Sweep(pine);
    EXPECT_TRUE(Exists(pine));
    EXPECT_TRUE(Exists("Notify"));
    Restart();
    AwaitGone("Curtain");
    DataWrapperItem::SetItem("ss_000", 4);
    const int wood = Owned("m_21");
    Tap("Buttons/Sickle");
    Play(400ms);
    MapManager::Instance()->GetMineral({-6, -25})->OnClickHarvest();
    Sweep(pine);
    EXPECT_EQ(Owned("m_21"), wood + 2);
    Play(4s);
    EXPECT_EQ(Owned("m_21"), wood + 2);
}

TEST_F(SickleTest, HintAppearsOnlyWhileSickleIsOut) {
    TakeOut(10);
    Await("Sickle/Hint");
    Tap("Buttons/Storage");
    Press("InventoryUI/Panel/Close");
    AwaitGone("InventoryUI");
    EXPECT_FALSE(Exists("Sickle/Hint"));
    Tap("Buttons/Sickle");
    Play(1s);
    EXPECT_FALSE(Exists("Sickle/Hint"));
    Await("Sickle/Hint");
}

TEST_F(SickleTest, IsPutAwayByItsButtonAndOtherControls) {
    TakeOut(10);
    Await("Sickle/Hint");
    PutBehind("b_02", "Buttons/Sickle");
    Tap("Buttons/Sickle");
    EXPECT_FALSE(Exists("SickleIcon"));
    EXPECT_TRUE(DataWrapperTutorialDialog::IsPassiveTutorialCompleted(Hint::sickle));
    Tap("Buttons/Sickle");
    Play(400ms);
    Tap("SickleIcon");
    EXPECT_TRUE(Exists("SickleIcon"));
    Tap("Buttons/Storage");
    EXPECT_FALSE(Exists("SickleIcon"));
}
