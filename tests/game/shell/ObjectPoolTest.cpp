#include "game/shell/ObjectPool.h"
#include "tests/support/GameTest.h"

namespace {
struct ObjectPoolTest : GameTest {};

TEST_F(ObjectPoolTest, KeepsWhatItGaveOutAndSurvivesWhatIsGone) {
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
    Destroy(second);  // by somebody else, while it was idle
    EXPECT_TRUE(pool.Spawn("Tree")->IsActive());
}

TEST_F(ObjectPoolTest, DestroysWhatCameFromNoPool) {
    const Handle<SceneObject> rock = ObjectPool::Get().Spawn(Template::Load("meadow/Rock"));
    ObjectPool::Get().Recycle(rock);
    EXPECT_FALSE(rock);
}
}
