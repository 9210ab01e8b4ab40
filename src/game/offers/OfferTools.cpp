#include "game/offers/OfferTools.h"

#include "game/save/TimeManager.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Preferences.h"

bool HasRested(std::string_view key, std::int64_t cooldown) { return TimeManager::SecondsSince(key) > cooldown; }
void NoteShown(std::string_view key) { Preferences::SetInt(key, TimeManager::UnixTimeNow()); }

bool TakeFirstShow(std::string_view key) {
    if (Preferences::GetInt(key) != 0) return false;
    Preferences::SetInt(key, 1);
    return true;
}

void CountOffer(const std::string& counterType, const std::string& name, int value) {
    VyrAnalytics::CounterLog({{name, value}}, counterType, "", "", std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()),
                             std::to_string(DataWrapperInfo::Level()));
}
