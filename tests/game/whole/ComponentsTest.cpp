// Finds components that players never meet, because no scene and no template uses them.
#include "runtime/scene/ComponentType.h"
#include "tests/support/RunTest.h"

#include <regex>

namespace {
class ComponentsTest : public RunTest {};

struct Exception {
    std::string_view reason;
    std::vector<std::string> components;
};
const Exception exceptions[] = {
    {"added to their objects by code",
     {"AdsCoordinator", "AudioSource", "CullingMask", "EmptyGridObject", "MapFrameTicker", "RemoteBundleDependent", "ConvexCollider"}},
    {"no released island has moved its resources", {"MineralChangePositionHandler"}},
    {"every resource on the islands can be harvested", {"NonHarvestableMineral"}},
    {"tools for editing content, without effect in the game", {"DisableTextRaycast", "Teleporter"}},
    {"minigames use canvases, which need no camera of their own", {"CameraSize", "StaticCamera"}},
    {"rewards fly above the interface, where no world object can follow them", {"FollowOverlayFromWorldSpace"}},
    {"no tutorial step continues by itself", {"DelayLessonStep"}},
    {"our tutorials refer to objects by name, on one canvas that covers the island",
     {"EventTutorialElement", "FollowCameraTut", "FollowPositionTut", "TutorialCameraSickle", "TutorialObstacle", "Vector3Holder"}},
    {"no screen has needed them yet",
     {"ActivateInvisibleUIOnLevelUp", "CurvedText", "DelayActivateEvent", "InteractableButtonOnEnable", "SpriteHorizontalLayout",
      "UnlockItemElement"}},
};

// Returns the names of all components in scenes and templates, including their base classes.
std::set<std::string> UsedByShippedContent() {
    Content::SetFolders({"content"});
    const std::regex element("<([A-Z]\\w+)");
    std::set<std::string> used;
    for (const char* folder : {"scenes", "templates"})
        for (const std::string& path : Content::List(folder, ".xml")) {
            const std::string text = *Content::Read(path);
            for (std::sregex_iterator found(text.begin(), text.end(), element), end; found != end; ++found)
                for (const ComponentType* type = ComponentType::Find(found->str(1)); type; type = type->base) used.emplace(type->name);
        }
    return used;
}

TEST_F(ComponentsTest, EveryComponentIsUsedBySceneOrTemplate) {
    const std::set<std::string> used = UsedByShippedContent();
    std::set<std::string> unused;
    for (const std::string_view name : ComponentType::Names())
        if (!used.contains(std::string(name))) unused.emplace(name);

    for (const auto& [reason, components] : exceptions)
        for (const std::string& name : components)
            EXPECT_TRUE(unused.erase(name)) << name << " is used now, remove it from the exceptions: " << reason;
    for (const std::string& name : unused) ADD_FAILURE() << "no scene or template uses " << name;
}
}
