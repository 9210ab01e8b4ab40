#include "game/objects/resources/Mineral.h"
#include "game/travel/Travel.h"
#include "runtime/app/ObjectQueries.h"
#include "tests/support/GameTest.h"

namespace {
struct SpriteThemeTest : GameTest {
    void SailToTheReef() {
        Travel::GoToMap(3);
        PlayUntilScene("MAP_3");
    }
    static std::string_view LookOf(const SceneObject& thing) { return thing.Find("Avatar")->Get<SpriteRenderer>()->GetSprite().Key(); }
    static std::string_view LookOf(std::string_view name) { return LookOf(*FindByName(name)); }
    static std::string_view LookOfANewPile() { return LookOf(*Instantiate(Template::Load("objects/r_010"))); }
};

TEST_F(SpriteThemeTest, SharedObjectsUseSpritesOfTheirIsland) {
    StartGameAt({.level = 6});
    EXPECT_EQ(LookOf("r_21"), "Gameplay/r_21.png");
    EXPECT_EQ(LookOfANewPile(), "Gameplay/r_010.png");

    SailToTheReef();
    EXPECT_EQ(LookOf("r_21 at -10,2"), "minerals_3.png[r_21]");
    EXPECT_EQ(LookOf("r_23 at -13,6"), "minerals_3.png[r_23]");
    EXPECT_EQ(LookOf("r_23 at -3,-9"), "minerals_3.png[r_23__]") << "rocks on the beach have their own sprite";
    EXPECT_EQ(LookOf("r_41"), "Gameplay/r_41.png") << "the island has no sprite of its own for r_41";
    EXPECT_EQ(LookOfANewPile(), "minerals_3.png[r_010]");

    FindByName("r_21 at -10,2")->Get<Mineral>()->CompleteHarvestResource(Mineral::Means::Sickle);
    Play(200ms);
    EXPECT_EQ(LookOf("r_22 at -10,2"), "minerals_3.png[r_22]");
}

TEST_F(SpriteThemeTest, WithoutSecondaryLayerSecondSpriteIsPreferred) {
    ChangeContent("islands/island_3.tmx", R"(name="secondary")", R"(name="unused")");
    for (const char* tiles : {"islands/tiles.tsx", "islands/shore.tsx", "islands/reef.tsx"})
        ChangeContent(tiles, "<tileset", "<tileset");  // copies the tileset beside the changed map, which looks for it there
    StartGameAt({.level = 6});
    SailToTheReef();
    EXPECT_EQ(LookOf("r_23 at -13,6"), "minerals_3.png[r_23__]");
    EXPECT_EQ(LookOf("r_21 at -10,2"), "minerals_3.png[r_21]");
}
}
