/*
 * Begin builds the funds and picks `current`, which then stays the same until Begin runs again.
 * Messages, a new day and clicks only change the saved badge flag; Refresh combines it with the
 * rewards in reach. The popup opens through a queued offer or by a click, and both share one saved
 * time for the cooldown.
 */
#include "game/offers/fund/GrowthPackController.h"

#include "game/core/RemoteSettings.h"
#include "game/offers/OfferTools.h"
#include "game/offers/fund/GrowthPackPanel.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/store/IAPPackController.h"

REGISTER(GrowthPackController)

namespace {
constexpr std::string_view questOfFirstLook = "q4_03";
constexpr FlagPreference shouldShowBadge{"growth_pack_should_noti", false};
constexpr IntPreference lastLookAtFund{"growth_pack_noti_timestamp", 0};
constexpr FlagPreference hasSeenFund{"growth_pack_auto_show", false};
constexpr std::string_view offerTask = "show_growth_pack", lastAutoShowKey = "growth_pack_auto_show_on_load_map_time_stamp";
}

void GrowthPackController::Begin() {
    // The two lists are matched by position; `at` throws if a config has no pack name.
    for (std::size_t i = 0; i < configFileNames.size(); ++i)
        funds.push_back({int(i), packNames.at(i), RemoteSettings::GetConfigArray<GrowthPackData>(configFileNames[i])});
    const auto first = std::ranges::find_if_not(funds, &GrowthFund::IsExhausted);
    // Leaves before Listen, because HandleMessage uses `current` without a null check.
    if (first == funds.end()) return;
    // Points into `funds`, so the vector must not grow or be reordered after this.
    current = &*first;
    if (!TimeManager::IsToday(lastLookAtFund)) shouldShowBadge = true;
    textIndex->SetText(current->NumberText());
    Icon().ShowLabel(std::to_string(current->ValuePercent()) + "%");
    TimeManager::SubscribeNewDayEvent(this, [] { shouldShowBadge = true; });
    Listen({QenMessageType::OnLevelUp, QenMessageType::OnCompleteQuest, QenMessageType::OnDataChange});
}

// The first fund is offered only from one level below its third reward on, or if the player has bought it.
bool GrowthPackController::IsOffered() const {
    if (!current || current->IsExhausted()) return false;
    // A fund with fewer than three rewards uses its last one. An empty fund has already returned
    // as exhausted, so size() - 1 cannot wrap. With a third reward at level 10, the first fund is
    // offered from level 9.
    const GrowthPackData& third = current->rewards[std::min<std::size_t>(2, current->rewards.size() - 1)];
    return current->index > 0 || current->IsBought() || DataWrapperInfo::Level() >= third.level - 1;
}

void GrowthPackController::Refresh() {
    Object().SetActive(IsOffered());
    if (!current) return;
    if (current->IsExhausted()) shouldShowBadge = true;  // so that the next fund starts with a badge
    // The flag alone is not enough: without a claimable reward the badge stays hidden, but the
    // flag is kept for later.
    Icon().ShowBadge(shouldShowBadge && current->HasRewardInReach());
}

void GrowthPackController::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnLevelUp) {
        // Only a level that has a reward of its own sets the flag.
        if (std::ranges::count(current->rewards, DataWrapperInfo::Level(), &GrowthPackData::level) > 0) shouldShowBadge = true;
    } else if (message.type == QenMessageType::OnCompleteQuest && message.Get<std::string>(0) == questOfFirstLook && !hasSeenFund) {
        hasSeenFund = true;
        NewsQueue::Offer(OfferOfFund());
    }
    Refresh();
}

News GrowthPackController::OfferOfFund() const {
    // Captures a copy of the fund, so the queued task does not depend on `current` when it runs.
    return OfferOf<GrowthPackPanel>(offerTask, [fund = *current] {
        SaveShownTime(lastAutoShowKey);
        GrowthPackPanel::Instance()->Show(fund);
    });
}

std::optional<News> GrowthPackController::OfferOnLoadMap() const {
    if (!IsOffered() || current->IsBought()) return {};
    const Pack* pack = IAPPackController::ExpectPack(current->packName);
    return pack && IsCooldownOver(lastAutoShowKey, pack->showCoolDown) ? std::optional(OfferOfFund()) : std::nullopt;
}

void GrowthPackController::OnClickIcon() {
    hasSeenFund = true;
    // A click stands in for the automatic showing if one was queued or would be due, so the popup
    // does not soon open again by itself. Otherwise the running cooldown is not extended.
    if (NewsQueue::WithdrawOffer(offerTask) || OfferOnLoadMap()) SaveShownTime(lastAutoShowKey);
    *CustomPack::isAutoOpen = false;
    GrowthPackPanel::Instance()->Show(*current);
    // Must be cleared before Refresh, which reads it for the badge.
    shouldShowBadge = false;
    lastLookAtFund = TimeManager::UnixTimeNow();
    Refresh();
}

void GrowthPackController::OpenByCheat(const std::string& packName) {
    const auto named = std::ranges::find(funds, packName, &GrowthFund::packName);
    // An unknown name shows the first fund.
    GrowthPackPanel::Instance()->Show(named == funds.end() ? funds.at(0) : *named);
}
