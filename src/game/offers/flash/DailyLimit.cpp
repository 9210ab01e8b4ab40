#include "game/offers/flash/DailyLimit.h"

#include "game/offers/OfferTools.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Preferences.h"

bool DailyLimit::IsOpen(int quota, int showCoolDown) const {
    const std::string lastShow = Key("_showtimeStamp");
    if (!TimeManager::IsToday(Preferences::GetInt(lastShow))) {
        Preferences::SetInt(Key("_buytimeStamp"), TimeManager::UnixTimeNow());
        Preferences::SetInt(Key("_boughttoday"), 0);
    } else if (TimeManager::SecondsSince(lastShow) < showCoolDown) {
        return false;
    }
    const std::int64_t bought = Preferences::GetInt(Key("_boughttoday"));
    LogInfo("Mirel: " + std::to_string(bought) + "_" + std::to_string(quota));
    return bought < quota;
}

void DailyLimit::NoteShow() const { Preferences::SetInt(Key("_showtimeStamp"), TimeManager::UnixTimeNow()); }

void DailyLimit::NotePurchase() const {
    Preferences::SetInt(Key("_boughttoday"), Preferences::GetInt(Key("_boughttoday")) + 1);
    Preferences::SetInt(Key("_buytimeStamp"), TimeManager::UnixTimeNow());
}
