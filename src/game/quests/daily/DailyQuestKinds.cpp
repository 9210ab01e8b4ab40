/*
 * Turns catalog records into kinds of daily quests and defines when each kind can be offered. For
 * kinds that look at an id, HandleMessage asks Matches of the subclass and passes the amount on to
 * Progressing. The ads kind depends on yesterday's count, which BeginNewDay must store before a
 * new set is chosen.
 */
#include "game/quests/daily/DailyQuestKinds.h"

#include "game/ads/relax/AdsRelaxController.h"
#include "game/ads/relax/AdsRelaxPanel.h"
#include "game/catalog/items/ConfigWrapperItem.h"
#include "game/core/Constants.h"
#include "game/core/Contains.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/offers/DataWrapperIAP.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"

namespace {
constexpr std::string_view onceInALifetime = "dq_33";
constexpr IntPreference adsWatchedYesterday{"ads_watched_yesterday", 0};
}

std::unique_ptr<DailyQuestKind> MakeDailyQuestKind(const DailyQuestKindData& data) {
    if (data.kind == "Classic") return std::make_unique<DailyQuestKindClassic>(data);
    if (data.kind == "IdList") return std::make_unique<DailyQuestKindIdList>(data);
    if (data.kind == "Prefix") return std::make_unique<DailyQuestKindPrefix>(data);
    if (data.kind == "NoId") return std::make_unique<DailyQuestKindNoId>(data);
    if (data.kind == "Ads") return std::make_unique<DailyQuestKindAds>(data);
    throw WrongValueError("there is no kind of daily quest called " + data.kind);
}

void DailyQuestKindById::HandleMessage(const Message& message) {
    // Messages whose first value is not a text are skipped. Without a usable amount at position 1,
    // a match counts as 1.
    if (message.Has<std::string>(0) && Matches(message.Get<std::string>(0))) Progressing(AmountAt(message, 1));
}

bool DailyQuestKindClassic::IsUnlock() const {
    // All three conditions must hold: the quest's own level, the level of the required item, and
    // the completed main quest.
    return DailyQuestKind::IsUnlock() && DataWrapperInfo::Level() >= ConfigWrapperItem::GetItemUnlockLevel(data.requirementId) &&
           DataWrapperQuest::IsQuestCompleted(data.unlockQuest);
}

bool DailyQuestKindIdList::Matches(std::string_view id) const { return Contains(data.requirementIds, id); }

bool DailyQuestKindNoId::IsUnlock() const {
    // This quest is offered until it has been completed once, and its unlock level is not checked.
    return data.id == onceInALifetime ? DataWrapperQuest::GetDailyQuestCompleteCount(data.id) == 0 : DailyQuestKind::IsUnlock();
}

void DailyQuestKindAds::BeginNewDay() {
    // The copy must come before the reset, and this must run once a day: after 3 ads, a second
    // call would replace the 3 by 0.
    adsWatchedYesterday = std::int64_t(PlayerPrefController::AdsWatchedToday);
    PlayerPrefController::AdsWatchedToday = 0;
}

bool DailyQuestKindAds::IsUnlock() const {
    const std::int64_t watched = adsWatchedYesterday;
    // Both limits are included: with 1 and 3, players who watched 1, 2 or 3 ads qualify.
    return !DataWrapperIAP::HasBoughtIAP() && data.minAdsYesterday <= watched && watched <= data.maxAdsYesterday;
}

void DailyQuestKindAds::FindTarget() const {
    if (DataWrapperInfo::Level() >= AdsRelaxPanel::ConfigForPlayer().level) return AdsRelaxController::Instance()->OnClickBtnAdsRelax();
    FindSource(Constants::ID::TICKET_ADS_ID);
}
