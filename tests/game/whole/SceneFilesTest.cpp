#include "runtime/scene/TreeLoader.h"
#include "tests/support/RunTest.h"

namespace {
class SceneFilesTest : public RunTest {};

TEST_F(SceneFilesTest, EverySceneAndTemplateFitsTheComponentsOfTheGame) {
    for (const char* folder : {"scenes", "templates"})
        for (const std::string& path : Content::List(folder, ".xml")) {
            try {
                TreeLoader::Load(path);
            } catch (const std::exception& mistake) {
                ADD_FAILURE() << mistake.what();  // begins with file and line
            }
        }
}
}
