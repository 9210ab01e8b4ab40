#include "game/shell/bundles/RemoteAssets.h"
#include "game/shell/bundles/RemoteCatalog.h"
#include "runtime/scene/TreeLoader.h"
#include "tests/support/RunTest.h"

namespace {
class SceneFilesTest : public RunTest {};

TEST_F(SceneFilesTest, EverySceneAndTemplateLoads) {
    const RemoteCatalog catalog = RemoteCatalog::Read();
    for (const auto& bundle : catalog.bundles) Service<RemoteAssets>::Get().Open(bundle.tag);
    for (const char* folder : {"scenes", "templates"})
        for (const std::string& path : Content::List(folder, ".xml")) {
            try {
                TreeLoader::Load(path);
            } catch (const std::exception& mistake) {
                ADD_FAILURE() << mistake.what();  // the message begins with file and line
            }
        }
}
}
