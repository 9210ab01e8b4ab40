#include "game/shell/MessageListener.h"

#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "tests/support/RunTest.h"

namespace {
using enum QenMessageType;

struct MessageListenerTest : RunTest {
    // Creates a listener with these attributes, as a scene would, and counts its events.
    void Place(const std::string& attributes) {
        Content::SetFolders({folder / "content"});
        Files::Write(folder / "content/templates/listener.xml",
                     "<template><object name=\"gate\"><MessageListener " + attributes + "/></object></template>");
        Scenes::Make("MAP_1");
        object = Instantiate(Template::Load("listener"));
        object->Get<MessageListener>()->onMessageReceived.Add(&owner, [this] { ++fired; });
    }

    Handle<SceneObject> object;
    Referable owner;
    int fired = 0;
};

TEST_F(MessageListenerTest, HarvestMessageMatchesByCell) {
    Place("messageType=\"OnMiningResource\" cell=\"4,-2\"");
    MessageManager::SendMessage({OnMiningResource, "r_21", Vector2Int{4, -2}});
    MessageManager::SendMessage({OnMiningResource, "r_21", Vector2Int{4, 2}});
    MessageManager::SendMessage({OnMiningResource, "pirate_wheel"});
    EXPECT_EQ(fired, 1);
    Destroy(object);
    MessageManager::SendMessage({OnMiningResource, "r_22", Vector2Int{4, -2}});
    EXPECT_EQ(fired, 1);
    EXPECT_TRUE(errors.empty());
}

TEST_F(MessageListenerTest, BuildMessageMatchesByIdAndLevel) {
    Place("messageType=\"OnBuildHouse\" id=\"b_07\" value=\"2\"");
    for (const int level : {1, 2}) MessageManager::SendMessage({OnBuildHouse, "b_07", level});
    MessageManager::SendMessage({OnBuildHouse, "b_04", 2});
    EXPECT_EQ(fired, 1);
}
}
