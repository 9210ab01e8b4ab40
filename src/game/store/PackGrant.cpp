#include "game/store/PackGrant.h"

#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/Gift.h"
#include "game/store/PurchaseHandler.h"
#include "runtime/base/Random.h"

namespace {
CountObject HandleNormalPack(const Pack& pack, std::size_t index) { return {pack.items[index], pack.AmountAt(index)}; }

CountObject HandleRangePack(const Pack& pack, std::size_t index) {
    const Pack::Range range = pack.RangeAt(index);
    return {pack.items[index], int(Random::Below(range.min, std::int64_t(range.max) + 1))};
}

bool GiveFirstPurchaseBonus() {
    GameData& data = DataController::Data();
    if (!data.firstIAPActive || data.hasFirstIAPBoost) return false;
    data.hasFirstIAPBoost = true;
    DataWrapperItem::AddItem(PackGrant::firstPurchaseBonus, 1);
    return true;
}
}

PackGrant PackGrant::Give(const Pack& pack) {
    if (!DataWrapperIAP::HasBoughtIAP()) PlayerPrefController::FirstIAPTimestamp = TimeManager::UnixTimeNow();
    PackGrant grant;
    grant.hasBonus = GiveFirstPurchaseBonus();
    for (std::size_t i = 0; i < pack.items.size(); ++i)
        grant.items.push_back(pack.RangeAt(i).max >= 1 ? HandleRangePack(pack, i) : HandleNormalPack(pack, i));
    for (const CountObject& item : grant.items) Gift::Give(item.id, item.count);
    GameUtils::LogCounterEarnCardPack(pack.name, grant.items);
    DataWrapperIAP::BuyIAP(pack.name);
    PurchaseHandler::RunAll(pack.name);
    return grant;
}
