/*
 * Handles a chest from the tap to its disappearance. If the chest is unlocked and within reach, a
 * tap opens OpenChestPanel with two callbacks: one opens the chest, the other brings back the
 * count of watched videos. Opening draws the rewards, records the harvest, hands the rewards to
 * the panel and removes the chest four seconds later. The chest and the panel share the same
 * resourceState, which holds the videos watched so far.
 */
#include "game/treasures/chests/MineralChest.h"

#include "game/catalog/island/ConfigWrapperResource.h"
#include "game/core/MessageManager.h"
#include "game/island/CloudManager.h"
#include "game/island/MapManager.h"
#include "game/island/TouchGridController.h"
#include "game/objects/Bounce.h"
#include "game/objects/moving/MoveObjectUI.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/island/DataWrapperResource.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/ArrowFind.h"
#include "game/treasures/TreasureReach.h"
#include "game/treasures/chests/OpenChestPanel.h"

REGISTER(MineralChest)

void MineralChest::Init(Vector2Int cell) {
    Mineral::Init(cell);
    ShowPanelAdsCountPassive();
}

void MineralChest::ShowPanelAdsCountPassive() {
    const WatchedAds watched(resourceState, ConfigWrapperResource::GetResourceAdsData(id)->adsCount);
    // Visible only between the first video and the opening, for example as "1/3" after one of
    // three videos.
    panelAdsCountPassive->SetActive(watched.Count() > 0 && !isHarvested);
    textAdsCountPassive->SetText(watched.Label());
}

void MineralChest::OnClick() {
    // The chest stays on the island for a few seconds after it was opened, and taps during that
    // time must not open the panel again.
    if (isHarvesting) return;
    MoveObjectUI::CancelMove();
    ArrowFind::HideAll();
    Bounce(Picture());
    // For a locked chest the way isn't checked, so the player sees the bubble and no message about
    // a missing path.
    if (!IsUnlocked()) ShowBubble();
    else if (CheckReachable(*this)) ShowPopup();
    TouchGridController::Select(this);
}

void MineralChest::ShowPopup() {
    // The panel holds on to these callbacks, and the chest can be gone by the time they are
    // called, so both are tied to its lifetime.
    const auto open = IfAlive(this, [this] { OnActiveOpenChest(); });
    MessageManager::SendMessage({QenMessageType::OnOpenHarvestUI});
    OpenChestPanel::Instance()->Show(resourceState, open, IfAlive(this, [this] { ShowPanelAdsCountPassive(); }));
    // Hidden while the panel is open; the second callback decides anew whether to show it.
    panelAdsCountPassive->SetActive(false);
}

void MineralChest::OnActiveOpenChest() {
    // Sounds about one second before the closing sound, which Leave plays after four seconds.
    DelayInvoke([this] { AudioManager::PlaySfx(startHarvestClip); }, 3);
    CompleteHarvestResource(Means::Helper);
}

void MineralChest::CompleteHarvestResource(Means) {
    // The first test prevents a second reward. The second matters on a voyage: Travel::GoToMap
    // changes the current map before the other scene is loaded, and a late call would otherwise
    // record this cell as harvested on the wrong island.
    if (isHarvested || DataWrapperInfo::CurrentMap().id != mapId) return;
    isHarvested = isHarvesting = true;
    const std::vector<CountObject> rewards = DrawRewards(*data);
    DataWrapperResource::SetResourceHarvestTimestamp(CurrentCellPos());
    OpenChestPanel::Instance()->PopupGiftInit(rewards);
    Log(rewards);
    StartRoutine(Leave());
    AnnounceHarvest(id, CurrentCellPos());
}

void MineralChest::Log(const std::vector<CountObject>& rewards) const {
    // The report names only the first reward, so there has to be at least one.
    if (rewards.empty()) return;
    // Island and zone are joined, so zone 2 of island 5 becomes "5_2".
    const std::string place = std::to_string(mapId) + "_" + std::to_string(MapManager::Instance()->GetZone(CurrentCellPos()));
    FirebaseServiceController::Instance()->LogOpenChest(id, rewards.front().id, rewards.front().count,
                                                        std::to_string(DataWrapperInfo::Level()), place);
}

Routine MineralChest::Leave() {
    constexpr int clearedRange = 6;
    co_await RealSeconds(4);
    AudioManager::PlaySfx(finishHarvestClip);
    CloudManager::Instance()->CheckCloudActive(CurrentCellPos(), clearedRange);
    DeactivateMineral();
}
