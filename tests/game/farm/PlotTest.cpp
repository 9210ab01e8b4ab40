// Plots: placing, planting, growing, harvesting.
#include "game/island/CloudManager.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperPlant.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/story/ArrowFind.h"
#include "game/story/DialogController.h"
#include "tests/support/OnTheFarm.h"

class PlotTest : public OnTheFarm<GameTest> {
protected:
    void StartWithPlanted(int plots, const std::string& seed) {
        StartGameAt({.level = 5});
        PutUpPlots(plots);
        TapThing(*Plot(0));
        SweepFrom("Seeds/" + seed);
    }
    static bool Shows(std::string_view look) {
        const auto plant = Plot(0)->Object().Find("Middle/Avatar/Plants/Plant9");
        return plant->IsActive() && plant->Get<SpriteRenderer>()->GetSprite() == Sprite::Find("Gameplay/" + std::string(look) + ".png");
    }
    static void LeaveSeconds(int left) { DataWrapperPlant::GetFarms()[0]->timeStampPlant = TimeManager::UnixTimeNow() - 600 + left; }
};

TEST_F(PlotTest, NextPlotIsProposedUntilLevelLimit) {
    StartGameAt({.level = 4});
    PlaceFromMenu("Buildings", "b_01");
    Answer("Yes");
    Play(0.5s);
    EXPECT_FALSE(Exists("MoveObjectUI"));
    ASSERT_EQ(Farm::All().size(), 2u);
    const Vector2Int way = Plot(1)->CurrentCellPos() - Plot(0)->CurrentCellPos();
    EXPECT_EQ(std::abs(way.x) + std::abs(way.y), 2);
    EXPECT_TRUE(Exists("b_01/Middle/Hint"));
    Press("Buttons/Build");
    EXPECT_EQ(TextOf("b_01/Lock"), "Level 5");
}

TEST_F(PlotTest, NextPlotIsProposedBesideLastOneNearClouds) {
    StartGameAt({.level = 5, .bridges = {"br_1_1"}});
    CloudManager::Instance()->CheckCloudActive({-3, -7}, 3);
    TakeFromMenu("Buildings", "b_01");
    const auto placed = [] { return BuildingManager::Instance()->CurrentObject(); };
    placed()->MoveToCell({-4, -8});
    ASSERT_FALSE(CloudManager::Instance()->IsClearAround(placed()->Area()));
    Answer("Yes");
    EXPECT_EQ(placed()->CurrentCellPos(), (Vector2Int{-2, -8}));
}

TEST_F(PlotTest, DoubleTapOnConfirmPlacesOnePlot) {
    StartGameAt({.level = 5});
    TakeFromMenu("Buildings", "b_01");
    Play(1.1s);
    const Vector2 tick = PlaceToTap("MoveObjectUI/Panel/Yes");
    TapAt(tick);
    Play(0.2s);
    TapAt(tick);
    Answer("No");
    EXPECT_EQ(Farm::All().size(), 1u);
}

TEST_F(PlotTest, DoubleTapOnEmptyPlotKeepsSeedsOpen) {
    StartGameAt({.level = 5});
    PutUpPlots(1);
    TapThing(*Plot(0));
    Play(250ms);
    TapAt(ScreenPointOf(Plot(0)->Object()));
    Play(500ms);
    EXPECT_TRUE(Exists("PlantingUI"));
    TapAt(ScreenPointOf(Plot(0)->Object()));
    Play(500ms);
    EXPECT_FALSE(Exists("PlantingUI"));
}

TEST_F(PlotTest, OneDragPlantsThreePlotsAndAnotherHarvestsThem) {
    StartWithPlanted(3, "p_01");
    for (const auto& plot : Farm::All()) EXPECT_EQ(plot->PlantId(), "p_01");
    EXPECT_FALSE(Exists("PlantingUI"));
    EXPECT_FALSE(Exists("b_01/Middle/Hint"));
    Restart();
    Away(2min);
    Await("Buttons/Build");
    Play(1.1s);
    TapThing(*Plot(1));
    SweepFrom("Panel/Cutter");
    EXPECT_EQ(Owned("m_10"), 3);
    Restart();
    EXPECT_EQ(Owned("m_10"), 3);
    EXPECT_EQ(std::ranges::count_if(Farm::All(), [](const auto& plot) { return !plot->HasPlant(); }), 3);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(PlotTest, FlickPlantsAndHarvestsPlotsOnItsPath) {
    StartGameAt({.level = 5});
    PutUpPlots(1);
    const auto flickAcross = [&](const std::string& name) {
        TapThing(*Plot(0));
        Play(1.1s);
        const Vector2 from = PlaceToTap(name), plot = ScreenPointOf(Plot(0)->Object());
        Flick(from, plot + (plot - from) * 0.5f);
        Play(0.1s);
    };
    flickAcross("Seeds/p_01");
    EXPECT_TRUE(Plot(0)->HasPlant());
    Plot(0)->ForceComplete();
    flickAcross("Panel/Cutter");
    EXPECT_FALSE(Plot(0)->HasPlant());
    EXPECT_FALSE(Exists("HarvestCropUI"));
}

TEST_F(PlotTest, SecondTapHarvestsPlotUnderArrowBehindTree) {
    StartWithPlanted(1, "p_01");
    Plot(0)->ForceComplete();
    FindByName("r_21 at -6,-25")->SetPosition(Plot(0)->Object().Position() - Vector3{0, 0.25f});
    ArrowFind::Instance()->Show(Plot(0));
    Play(1500ms);
    const Vector2 place = ScreenPointOf(Plot(0)->Object());
    TapAt(place);
    Play(500ms);
    EXPECT_TRUE(Plot(0)->HasPlant());
    TapAt(place);
    EXPECT_FALSE(Plot(0)->HasPlant());
}

TEST_F(PlotTest, LockedSeedCannotBePlanted) {
    StartWithPlanted(1, "p_03");
    EXPECT_FALSE(Plot(0)->HasPlant());
    EXPECT_TRUE(Exists("Seeds/p_01/Hint"));
}

TEST_F(PlotTest, HintPointsAtPlotExceptDuringDialogAndThenShowsPlanting) {
    StartGameAt({.level = 5});
    PutUpPlots(1);
    const auto pointsAtPlot = [&] { return Exists("b_01/Middle/Hint/Sign"); };
    Play(1s);
    EXPECT_TRUE(pointsAtPlot());
    DialogController::Instance()->ShowInTutorial("d_start");
    Play(1s);
    EXPECT_FALSE(pointsAtPlot());
    DialogController::Instance()->OnClickSkip();
    Play(1s);
    EXPECT_TRUE(pointsAtPlot());

    TapThing(*Plot(0));
    AwaitThat([this] { return Exists("Seeds/p_01/Hint/Hand"); }, "the hand at the seeds to appear");
    float nearest = 1000;
    for (int frame = 0; frame < 240; ++frame, Step())
        nearest = std::min(nearest, (FindByName("Seeds/p_01/Hint/Hand")->Position().XY() - ScreenPointOf(Plot(0)->Middle())).Length());
    EXPECT_LT(nearest, 20);
}

TEST_F(PlotTest, CropHasThreeStagesAndClockSetBackAddsNoWait) {
    StartWithPlanted(1, "p_02");
    for (const auto& [left, look] : {std::pair{303, "p_02x1"}, {300, "p_02x2"}, {5000, "p_02x1"}}) {
        LeaveSeconds(left);
        Play(1.1s);
        EXPECT_TRUE(Shows(look)) << left;
    }
    Away(10min);
    Play(1.1s);
    EXPECT_TRUE(Shows("p_02x3"));
}

TEST_F(PlotTest, GemsFinishCropOnceAndBubbleHarvestsIt) {
    StartWithPlanted(1, "p_02");
    DataWrapperItem::SetGem(5);
    TapThing(*Plot(0));
    EXPECT_EQ(TextOf("Growth/Clock/Finish"), "2");
    Tap("Growth/Clock/Finish");
    Plot(0)->OnClickComplete();
    EXPECT_EQ(Owned("ss_001"), 3);
    TapThing(*Plot(0));
    Press("HarvestBubble/Bubble");
    EXPECT_EQ(Owned("m_11"), 1);
    EXPECT_FALSE(Plot(0)->HasPlant());
}

TEST_F(PlotTest, TapOnEarsOfRipeCropHarvestsIt) {
    StartWithPlanted(1, "p_01");
    Plot(0)->ForceComplete();
    TapThing(*Plot(0));
    Press("HarvestCropUI/Panel/Cutter");  // after this the camera no longer moves
    const auto tapEars = [&] {
        TapAt(Camera::Main()->WorldToScreen(FindByName("b_01/Middle")->Position() + Vector3{0, 0.65f}));
        Play(0.6s);
    };
    tapEars();
    tapEars();
    EXPECT_EQ(Owned("m_10"), 1);
}

TEST_F(PlotTest, CropBeyondInventoryLimitDropsAsLoot) {
    StartWithPlanted(1, "p_01");
    DataWrapperItem::AddItem("m_21", DataWrapperInfo::MaxInventory());
    Plot(0)->ForceComplete();
    TapThing(*Plot(0));
    SweepFrom("Panel/Cutter");
    EXPECT_EQ(Owned("m_10"), 0);
    EXPECT_FALSE(Plot(0)->HasPlant());
    Restart();
    EXPECT_TRUE(Exists("Loot/r_011"));
}

TEST_F(PlotTest, UnknownCropInSaveLeavesPlotEmpty) {
    StartWithPlanted(1, "p_01");
    DataWrapperPlant::GetFarms()[0]->plantId = "p_99";
    Restart();
    EXPECT_FALSE(Plot(0)->HasPlant());
    EXPECT_THAT(errors, testing::IsEmpty());
}
