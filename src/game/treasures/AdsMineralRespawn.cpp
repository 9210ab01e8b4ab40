/*
 * Goes through the ad placements of the player's class and reactivates their resources on the
 * current island, unless the placement's stamp is from today. This runs one second after creation.
 * For a player of class level 0 it runs again at the first level-up that finds the class above 0.
 * The stamps belong to the island's saved data, so each island has its own daily turn.
 */
#include "game/treasures/AdsMineralRespawn.h"

#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(AdsMineralRespawn)

void AdsMineralRespawn::OnCreated() {
    DelayInvoke([this] { RespawnAdsMinerals(); }, 1);
    if (PlayerClassifyController::GetPlayerClassifyLevel() == 0) MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
}

void AdsMineralRespawn::HandleMessage(const Message&) {
    // While the class is still 0 the subscription stays, so that later level-ups are checked too.
    if (PlayerClassifyController::GetPlayerClassifyLevel() == 0) return;
    MessageManager::RemoveSubscriber(QenMessageType::OnLevelUp, this);
    RespawnAdsMinerals();
}

Record<PlacedStamp> AdsMineralRespawn::GetMineralAdsCooldown(std::string_view adsName) {
    return FindById(DataWrapperInfo::CurrentMap().mineralAdsInitTimeStamp, adsName);
}

void AdsMineralRespawn::RespawnAdsMinerals() {
    // The search runs only while the list is empty; later calls reuse it. Objects can disappear in
    // between, which is why BringBack tests each handle.
    if (mineralsAds.empty()) mineralsAds = GridBuildSystem::Instance()->placedObjectTileMap->GetAllInChildren<MineralAds>(true);
    const std::int64_t now = TimeManager::UnixTimeNow();
    for (const AdsSetting& placement : PlayerClassifyController::GetAdsSettings().adsSettings) {
        Record<PlacedStamp> stamp = GetMineralAdsCooldown(placement.adsName);
        if (!stamp)
            stamp = DataWrapperInfo::CurrentMap().mineralAdsInitTimeStamp.emplace_back(std::make_shared<PlacedStamp>(placement.adsName));
        // For a stamp from today, BringBack is not even called. If the island has no resource for
        // the placement, the stamp stays as it is, and the placement is tried again at the next
        // call.
        if (!TimeManager::IsToday(stamp->count) && BringBack(placement.adsName)) stamp->count = now;
    }
    DataController::SaveData(true);
}

// Finding a marker is enough for true, even if its cell is occupied and nothing comes back. The
// placement's turn for the day is then used up.
bool AdsMineralRespawn::BringBack(std::string_view adsName) const {
    bool isHere = false;
    for (const Handle<MineralAds>& marker : mineralsAds) {
        if (!marker || marker->AdsName() != adsName) continue;
        isHere = true;
        const Vector2Int cell = GridBuildSystem::WorldToCell(marker->Object().Position());
        // The player may have built there in the meantime.
        if (!GridBuildSystem::Instance()->GetAllObjectAtTile(cell).All().empty()) continue;
        // Clears the saved harvest along with showing the object; otherwise the resource would be
        // visible but still recorded as harvested.
        DataWrapperResource::GetResourceState(cell)->timeStampHarvest = 0;
        marker->Object().SetActive(true);
    }
    return isHere;
}
