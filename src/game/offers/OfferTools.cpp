#include "game/offers/OfferTools.h"

#include "game/save/TimeManager.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Preferences.h"

bool TakeAutoShow(std::string_view key, std::int64_t cooldown) {
    const std::int64_t now = TimeManager::UnixTimeNow();
    if (now - Preferences::GetInt(key) <= cooldown) return false;
    Preferences::SetInt(key, now);
    return true;
}

void CountOffer(const std::string& counterType, const std::string& name, int value) {
    VyrAnalytics::CounterLog({{name, value}}, counterType, "", "", std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()),
                             std::to_string(DataWrapperInfo::Level()));
}
