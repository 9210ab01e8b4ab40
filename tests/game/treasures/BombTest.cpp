#include "game/catalog/offers/ConfigWrapperEnergyPack.h"
#include "game/island/MapManager.h"
#include "game/island/PlaceObject.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/objects/resources/Mineral.h"
#include "game/treasures/bombs/Blast.h"
#include "tests/support/WithTreasures.h"

namespace {
class BombTest : public WithTreasures<GameTest> {
protected:
    static constexpr Vector2Int pine{-20, -27}, rock{-20, -26}, shell{-20, -25};

    // Aims a bomb with 10 energy at a pine, a rock and a shell, which cost 4, 5 and 3 energy.
    void AimAtThree(std::vector<CountObject> items, std::string_view button) {
        ChangeContent("texts/Config/ConfigEnergyPacks.json", R"("range": 2, "energy": 50)", R"("range": 1, "energy": 10)");
        Begin(std::move(items));
        for (const auto& [id, cell] : {std::pair{"r_21", pine}, {"r_23", rock}, {"r_43", shell}})
            PlaceObject(id, GridBuildSystem::CellToWorld(cell), BuildingManager::GetGridObjectParent<Mineral>());
        Look("at -19,-26");
        TakeBomb(button);
        energy = Owned("ss_000");
        gems = Owned("ss_001");
    }
    static bool IsGrey(Vector2Int cell) {
        return MapManager::Instance()->GetMineral(cell)->Object().GetInChildren<SpriteRenderer>()->GetColor().r < 1;
    }
    int energy = 0, gems = 0;
};
}

TEST_F(BombTest, HarvestsWithinItsEnergyAndRefundsRest) {
    AimAtThree({{"ss_001", 30}}, "bomb_1/Open/Buy");
    EXPECT_TRUE(IsGrey(pine) && IsGrey(rock));
    EXPECT_FALSE(IsGrey(shell));
    MoveObjectUI::YesStatic();
    EXPECT_EQ(Owned("ss_001"), gems - 15);
    Play(2500ms);
    EXPECT_EQ(Owned("m_21"), 0);
    Play(1500ms);
    Reopen();
    EXPECT_EQ(Owned("m_21"), 2);
    EXPECT_EQ(Owned("m_22"), 2);
    EXPECT_EQ(Owned("m_43"), 0);
    EXPECT_EQ(Owned("ss_000"), energy + 1);
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(BombTest, OwnedBombIsFreeAndSkipsResourcesHarvestedMeanwhile) {
    AimAtThree({{"bomb_1", 2}}, "bomb_1/Open/Use");
    MoveObjectUI::YesStatic();
    MapManager::Instance()->GetMineral(rock)->CompleteHarvestResource(Mineral::Means::Sickle);
    Play(4s);
    EXPECT_EQ(Owned("bomb_1"), 1);
    EXPECT_EQ(Owned("ss_001"), gems);
    EXPECT_EQ(Owned("m_22"), 2);
    EXPECT_EQ(Owned("ss_000"), energy - 5 + 6);
}

TEST_F(BombTest, CancellingCostsNothingAndRestoresColours) {
    AimAtThree({{"ss_001", 30}}, "bomb_1/Open/Buy");
    MoveObjectUI::CancelMove();
    Play(500ms);
    EXPECT_FALSE(IsGrey(pine));
    EXPECT_EQ(Owned("ss_001"), gems);
}

TEST_F(BombTest, ResourcesThatBlockPathAreNotMistakenForItsRange) {
    Begin();
    const auto place = [](std::string_view id, Vector2Int cell) {
        PlaceObject(id, GridBuildSystem::CellToWorld(cell), BuildingManager::GetGridObjectParent<Mineral>());
    };
    constexpr Vector2Int fern{-7, -28};
    const std::vector<Vector2Int> around = GridBound{fern}.AllPositionNextTo();
    for (const Vector2Int cell : around) place("r_23", cell);
    place("r_20", fern);
    MapManager::Instance()->GetMineral(fern)->ForceClick();
    ASSERT_TRUE(std::ranges::any_of(around, IsGrey));
    Blast(*ConfigWrapperEnergyPack::GetEnergyPackById("bomb_1"), "bomb_1").Mark({-19, -26});
    EXPECT_TRUE(std::ranges::none_of(around, IsGrey));
}

TEST_F(BombTest, CrateInterruptedByRestartPaysEnergyAndStaysGone) {
    Begin({{"ss_001", 30}});
    energy = Owned("ss_000");
    Visit("r_73");
    Tap("r_73/Bubble/Open/Ways/Buy");
    Reopen();
    EXPECT_EQ(Owned("ss_000"), energy + 50);
    Away(24h);
    Reopen();
    EXPECT_FALSE(Exists("r_73"));
    EXPECT_THAT(errors, testing::IsEmpty());
}

TEST_F(BombTest, CrateClearsQuarryAroundIt) {
    Begin({{"ss_001", 30}});
    gems = Owned("ss_001");
    Visit("r_73");
    Tap("r_73/Bubble/Open/Ways/Buy");
    AwaitGone("r_73");
    EXPECT_EQ(Owned("ss_001"), gems - 8);
    EXPECT_GE(Owned("m_22") + Owned("m_23"), 6);
}
