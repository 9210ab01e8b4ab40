#include "game/shell/interface/VersionText.h"

#include "game/core/BuildVersion.h"
#include "game/core/JsonHelper.h"
#include "game/online/VyrController.h"
#include "runtime/ui/Text.h"

REGISTER(VersionText)

Routine VersionText::ShowVersion() {
    const std::string version = BuildVersion();
    Get<Text>()->SetText(version);
    co_await RealSeconds(1);
    if (const std::string playerClass = VyrController::Instance()->GetUserType(); !playerClass.empty())
        Get<Text>()->SetText(version + "t" + playerClass);
}
