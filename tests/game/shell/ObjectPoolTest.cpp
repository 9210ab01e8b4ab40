#include "game/shell/ObjectPool.h"
#include "tests/support/GameTest.h"

namespace {
struct ObjectPoolTest : GameTest {};

TEST_F(ObjectPoolTest, RecycledObjectIsReusedAndDestroyedOneIsSkipped) {
    ObjectPool& pool = ObjectPool::Get();
    const Template tree = Template::Load("meadow/Tree");
    pool.CreatePool(tree, 1);
    const Handle<SceneObject> first = pool.Spawn("Tree");
    first->SetLocalScale(3);
    const Handle<SceneObject> second = pool.Spawn(tree);
    EXPECT_TRUE(first->IsActive());
    EXPECT_EQ(pool.CountSpawned("Tree"), 2);
    pool.Recycle(first);
    EXPECT_FALSE(first->IsActive());
    const Handle<SceneObject> again = pool.Spawn("Tree", nullptr, {1, 2, 0});
    EXPECT_EQ(again, first);
    EXPECT_EQ(again->LocalScale().x, 1);
    EXPECT_EQ(again->LocalPosition().y, 2);

    pool.Recycle(second);
    Destroy(second);  // by other code, while the object is in the pool
    EXPECT_TRUE(pool.Spawn("Tree")->IsActive());
}

TEST_F(ObjectPoolTest, StartupPoolsWaitForCallAndRecycleByTemplateOrAll) {
    ChangeContent("templates/shell/ObjectPool.xml", "<ObjectPool>", R"(<ObjectPool startupPoolMode="CallManually">
        <startupPools original="objects/Rock" size="0"/><startupPools original="meadow/Rock" size="2"/>)");
    ObjectPool& pool = ObjectPool::Get();
    Step();
    EXPECT_EQ(pool.CountAllPooled(), 0);
    pool.CreateStartupPools();
    const int all = pool.CountAllPooled();
    const Template rock = pool.GetTemplateByName("Rock");
    EXPECT_EQ(rock.Key(), "meadow/Rock") << "the last template with this name is found";
    EXPECT_FALSE(pool.GetTemplateByName("Whale"));

    const Handle<SceneObject> stone = pool.Spawn("Rock"), trail = pool.Spawn("point_trail");
    EXPECT_EQ(pool.GetSpawned(rock), std::vector{stone});
    EXPECT_EQ(pool.GetPooled(rock).size(), 1u);
    pool.RecycleAll(rock);
    EXPECT_FALSE(pool.IsSpawned(stone));
    EXPECT_TRUE(pool.IsSpawned(trail));
    pool.RecycleAll();
    EXPECT_EQ(pool.CountAllPooled(), all);
}

TEST_F(ObjectPoolTest, RecyclingUnpooledObjectDestroysIt) {
    const Handle<SceneObject> rock = ObjectPool::Get().Spawn(Template::Load("meadow/Rock"));
    ObjectPool::Get().Recycle(rock);
    EXPECT_FALSE(rock);
}
}
