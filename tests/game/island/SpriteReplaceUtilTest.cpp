#include "debug/authoring/SpriteReplaceUtil.h"

#include "runtime/app/Script.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "tests/support/RunTest.h"

namespace {
struct SpriteReplaceUtilTest : RunTest {
    Tilemap& Layer(const std::string& name, const std::vector<std::string>& row) {
        Tilemap& layer = scene.NewObject(name).Add<Tilemap>();
        for (int x = 0; x < std::ssize(row); ++x)
            if (!row[x].empty()) layer.Set({x, 0}, Tile::Named(row[x]));
        return layer;
    }
    static std::string RowOf(const Tilemap& layer) {
        return layer.Get({0, 0}).Name() + "|" + layer.Get({1, 0}).Name() + "|" + layer.Get({2, 0}).Name();
    }
    SceneObject& Prop(const std::string& name) {
        SceneObject& prop = scene.NewObject(name);
        prop.SetParent(&scenery);
        return prop;
    }
    void Call(const std::vector<std::string>& operations) {
        std::string text;
        for (const std::string& operation : operations) text += "call Scenery " + operation + "\n";
        Files::Write(folder / "script.txt", text);
        for (Script script(folder / "script.txt"); !script.IsDone(); script.Step()) Step();
    }

    Scene& scene = *Scenes::Active();
    SceneObject& scenery = scene.NewObject("Scenery");
    SpriteReplaceUtil& util = scenery.Add<SpriteReplaceUtil>();
};

TEST_F(SpriteReplaceUtilTest, TilesAreSwappedInOnePassAndMovedToOtherLayer) {
    const Tilemap &ground = Layer("ground", {"grass", "sand", "clover"}), &road = Layer("road", {"", "path"});
    Call({"From ground", "Swap grass,sand", "Swap sand,pebbles", "ReplaceTiles"});
    EXPECT_EQ(RowOf(ground), "sand|pebbles|clover");
    util.Swap("sand,clover");
    EXPECT_THROW(util.ReplaceTiles(), WrongValueError);

    Call({"From road", "Onto ground", "OverrideTileMap"});
    EXPECT_EQ(RowOf(ground), "sand|path|clover");
    EXPECT_TRUE(road.UsedBounds().IsEmpty());
}

TEST_F(SpriteReplaceUtilTest, DuplicateAndSpritelessObjectsAreMovedAside) {
    scenery.SetPosition({3, 4});
    SceneObject &first = Prop("A"), &empty = Prop("B"), &last = Prop("A");
    last.Add<SpriteRenderer>().SetSprite("white");
    empty.Add<SpriteRenderer>();
    empty.SetActive(false);
    Call({"RemoveDuplicate", "CheckNull"});
    EXPECT_EQ(first.Parent()->name, "Duplicates");
    EXPECT_EQ(first.Position(), Vector3());
    EXPECT_EQ(empty.Parent()->name, "Null Sprite");
    EXPECT_THAT(scenery.Children(), testing::ElementsAre(&last));
}
}
