/*
 * Completes the current island in two stages. Show saves the rewards, reports the completion and
 * puts the popup in the queue, with the Awakening before it. When the queue opens the popup, Fill
 * writes the contents. After the closing tween, OnTweenComplete starts the dialog and, for one
 * island, also opens the SettingPanel.
 */
#include "game/travel/MapCompletePanel.h"

#include "game/catalog/island/ConfigWrapperMap.h"
#include "game/core/Constants.h"
#include "game/online/AdjustController.h"
#include "game/online/VyrController.h"
#include "game/rewards/RewardElement.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperMap.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/settings/SettingPanel.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/DialogController.h"
#include "game/travel/Awakening.h"
#include "runtime/base/Strings.h"
#include "services/Analytics.h"

REGISTER(MapCompletePanel)

namespace {
constexpr int islandThatAsksForRating = 2;

std::string DurationText(std::int64_t seconds) {
    // Less than one hour counts as one hour. For example, 1800 seconds give "1h", and 90000
    // seconds are 25 hours, which give "1d 1h".
    const std::int64_t hours = std::max<std::int64_t>(seconds / 3600, 1);
    return hours < 24 ? Format("{0}h", {std::to_string(hours)})
                      : Format("{0}d {1}h", {std::to_string(hours / 24), std::to_string(hours % 24)});
}

void ReportFinished(const std::string& island) {
    Analytics::Report("finish_map_" + island, {{"level_name", std::to_string(DataWrapperInfo::Level())}});
    AdjustController::LogMapComplete(island);
}
}

void MapCompletePanel::Show() {
    const int island = DataWrapperInfo::CurrentMap().id;
    const std::string number = std::to_string(island);
    const RewardBatch batch = Rewards::AddPending({ConfigWrapperMap::GetMapDataById(island)->rewards, "finish_map_" + number});
    // Measured here and not in Fill, so the time that the popup waits in the queue does not count.
    const std::int64_t seconds = TimeManager::UnixTimeNow() - DataWrapperMap::GetMapInitTimeStamp(island);
    VyrController::Instance()->LogFunnelFTUE("finish_dao" + number);
    ReportFinished(number);
    // Captures copies, because the queue can run this after Show has returned.
    const auto open = [=] { QueueShow({batch->items, {batch}}, [=](MapCompletePanel& panel) { panel.Fill(island, seconds); }); };
    QueueShowManager::Instance()->ShowFirst("island_complete", open, &RewardPopupQueue::IsIdle);
    // Must come after the call above: both use ShowFirst, and the Awakening has to get its place
    // before the popup.
    Awakening::Instance()->Begin();
}

void MapCompletePanel::Fill(int island, std::int64_t seconds) {
    mapId = island;
    picture->SetSprite("Travel/island_" + std::to_string(island));
    textTimeComplete->SetKey("complete_island",
                             {GameUtils::GetTranslateText("name_island_" + std::to_string(island)), DurationText(seconds)});
    RewardElement::Fill(*rewardGroups, elementTemplate, Items());
    AudioManager::PlaySfx(appearClip);
}

void MapCompletePanel::OnTweenComplete() {
    // Copied before the base class finishes the popup, so the steps after it do not depend on the
    // panel's field.
    const int finished = mapId;
    RewardPopup::OnTweenComplete();
    DialogController::Instance()->ShowNext(ConfigWrapperMap::GetMapDataById(finished)->dialogId);
    if (finished == islandThatAsksForRating) SettingPanel::ShowOutsidePanel(ConfigWrapperMap::GetMapDataById(finished)->finalQuest);
}
