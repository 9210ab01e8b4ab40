#include "runtime/animation/Animator.h"

#include "runtime/animation/Puppet.h"
#include "runtime/scene/Collider.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/scene/Template.h"
#include "tests/support/RunTest.h"

namespace {
struct AnimatorTest : RunTest {
    AnimatorTest() {
        Content::SetFolders({folder / "content"});
        Files::Write(folder / "content/animations/peter.json", R"({
            "clips": { "Idle": { "length": 1, "loop": true },
                       "Chop": { "length": 0.5, "tracks": [ { "part": "Arm", "what": "angle", "keys": [[0, 0], [0.25, 90], [0.5, 0]] } ] },
                       "Sleep": { "length": 2, "loop": true } } })");
    }
    Handle<SceneObject> Make(const std::string& inside) {
        const std::string key = "thing" + std::to_string(++made);
        Files::Write(folder / "content/templates" / (key + ".xml"), "<template>" + inside + "</template>");
        return Instantiate(Template::Load(key));
    }
    int made = 0;
};

TEST_F(AnimatorTest, OneShotStateReturnsToIdle) {
    Handle<SceneObject> peter = Make("<object name='Peter'><Animator motion='peter'/><object name='Arm' angle='10'/></object>");
    Handle<Animator> animator = peter->Get<Animator>();
    EXPECT_EQ(animator->CurrentState(), "Idle");
    animator->Play("Chop");
    EXPECT_FLOAT_EQ(animator->CurrentLength(), 0.5f);
    Step(0.25);
    EXPECT_FLOAT_EQ(peter->Find("Arm")->LocalAngle(), 100);
    animator->Play("Chop");
    Step(0.3);
    EXPECT_EQ(animator->CurrentState(), "Idle");
    EXPECT_THROW(animator->Play("Fly"), WrongValueError);
}

TEST_F(AnimatorTest, PuppetPlaysQueuedAnimation) {
    Handle<SceneObject> peter = Make("<object name='Peter'><Puppet motion='peter' startAnimation='Chop' startLooping='false'/></object>");
    Handle<Puppet> puppet = peter->Get<Puppet>();
    int ended = 0;
    Subscription token = puppet->onEnded.Listen([&](const std::string&) { ++ended; });
    puppet->Queue("Idle", true, 0.5f);
    Step(0.6);
    EXPECT_EQ(puppet->Current(), "Chop");
    EXPECT_EQ(ended, 1);
    Step(0.5);
    EXPECT_EQ(puppet->Current(), "Idle");
}

TEST_F(AnimatorTest, StateMachineShowsOneChildAtATime) {
    Handle<SceneObject> intro = Make("<object name='Intro'><StateMachine/><object name='a'/><object name='b'/></object>");
    Handle<StateMachine> machine = intro->Get<StateMachine>();
    EXPECT_TRUE(intro->Find("a")->IsActive());
    EXPECT_FALSE(intro->Find("b")->IsActive());
    machine->Next();
    EXPECT_TRUE(intro->Find("b")->IsActive());
    machine->Next(false);
    EXPECT_EQ(machine->CurrentIndex(), 1);
    machine->Next();
    EXPECT_FALSE(machine->Current());
    EXPECT_FALSE(intro->Find("b")->IsActive());
    EXPECT_THROW(machine->ChangeTo("c"), GameError);
}

class Bell : public Component, public IContactListener {
public:
    void OnContactBegin(Collider& other) override { contacts += "+" + other.Object().name; }
    void OnContactEnd(Handle<Collider>) override { contacts += "-"; }
    std::string contacts;
    DESCRIBE(Bell, Component)
};
REGISTER(Bell)

TEST_F(AnimatorTest, CollidersReportContactsAndAreFoundFrontFirst) {
    Handle<SceneObject> door = Make("<object name='door'><BoxCollider size='2,2'/><Bell/></object>");
    Handle<SceneObject> cat = Make("<object name='cat' at='5,0.5'><PolygonCollider points='-1,0,1,0,0,1' moves='true'/></object>");
    Handle<Bell> bell = door->Get<Bell>();
    Step();
    EXPECT_EQ(bell->contacts, "");
    cat->SetPosition({0, 0.5f, 0});
    Step();
    Step();
    EXPECT_EQ(bell->contacts, "+cat");
    const auto found = Collider::At({0, 0.6f});
    ASSERT_EQ(found.size(), 2u);
    EXPECT_EQ(found[0]->Object().name, "door");
    Destroy(cat);
    Step();
    Step();
    EXPECT_EQ(bell->contacts, "+cat-");
}
}
