#include "game/shell/interface/VersionText.h"

#include "game/core/JsonHelper.h"
#include "game/core/ReportedPlayer.h"
#include "game/core/TextAssetHolder.h"
#include "runtime/ui/Text.h"

REGISTER(VersionText)

Routine VersionText::ShowVersion() {
    const std::string version = Json::Parse(TextAssetHolder::GetTextAssetContent("build_version"))["version"].AsText();
    Get<Text>()->SetText(version);
    co_await RealSeconds(1);
    if (const std::string playerClass = ReportedPlayer::Current().playerClass(); !playerClass.empty())
        Get<Text>()->SetText(version + "t" + playerClass);
}
