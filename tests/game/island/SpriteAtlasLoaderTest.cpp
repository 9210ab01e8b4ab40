#include "game/island/SpriteAtlasLoader.h"

#include "game/island/MapManager.h"
#include "runtime/base/Text.h"
#include "runtime/scene/Template.h"
#include "tests/support/GameTest.h"

namespace {
struct SpriteAtlasLoaderTest : GameTest {
    // Some picture plays the tree of an island of ash.
    SpriteAtlasLoaderTest() {
        const std::string page = *Content::Read("art/resources.page");
        Files::Write(folder / "content/art/volcano.page", ReplaceAll(page, "Gameplay/r_22.png", "Volcano.png[r_21]"));
        Files::Write(
            folder / "content/templates/tree.xml",
            R"(<template><object name="Tree"><SpriteRenderer sprite="Gameplay/r_21.png"/><SpriteAtlasLoader spriteRenderer="#Tree"/></object></template>)");
        Content::SetFolders({folder / "content", "content", Paths::MadeContent()});
        StartNewGame();
        MapManager::Instance()->Describe({}, {}, "Volcano");
    }
    std::string_view PlantOn(int island) {
        PlayerPrefController::CurrentMap = island;
        const Handle<SceneObject> tree = Instantiate(Template::Load("tree"));
        Play(100ms);
        return tree->Get<SpriteRenderer>()->GetSprite().Key();
    }
};

TEST_F(SpriteAtlasLoaderTest, TreesLookAsTheirIslandDoes) {
    EXPECT_EQ(PlantOn(1), "Gameplay/r_21.png");
    EXPECT_EQ(PlantOn(3), "Volcano.png[r_21]");
    MapManager::Instance()->Describe({}, {}, "Glacier");
    EXPECT_EQ(PlantOn(3), "Gameplay/r_21.png") << "no picture of its own";
}
}
