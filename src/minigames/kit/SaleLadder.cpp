#include "minigames/kit/SaleLadder.h"

#include "game/core/Contains.h"
#include "game/offers/OfferTools.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"

bool SaleLadder::IsActive() const { return !tiers.empty() && edition.IsSaleDue(); }

bool SaleLadder::IsClaimed(int bundle) const { return Contains(Record().claimedRewards, bundle); }

std::vector<RewardAny> SaleLadder::Pay(const std::string& group) {
    const std::vector<RewardAny> paid = Current().rewards.front().items;
    Record().iapBought = true;
    MarkTaken(0);
    edition.Give(paid, row.source, group);
    return paid;
}

std::vector<RewardAny> SaleLadder::Claim(int bundle, const std::string& group) {
    if (!CanClaim(bundle) || bundle < 1 || bundle >= SaleTier::bundles) return {};
    const std::vector<RewardAny> claimed = Current().rewards[std::size_t(bundle)].items;
    MarkTaken(bundle);
    edition.Give(claimed, row.source, group);
    return claimed;
}

void SaleLadder::MarkTaken(int bundle) {
    SaleRecord& record = Record();
    record.claimedRewards.push_back(bundle);
    if (record.claimedRewards.size() < std::size_t(SaleTier::bundles)) return;
    ++record.saleTier;
    record.claimedRewards.clear();
    record.iapBought = false;
    if (row.opensOnceATier) Preferences::SetInt(row.shownOnce, 0);
    if (onTierDone) onTierDone();
    record.respawnTimestamp = TimeManager::UnixTimeNow() + std::int64_t(Current().cooldown) * 60;
}

void SaleLadder::OnPackPaid(const std::string& packName, bool isCurrentSale) {
    const auto tier = std::ranges::find(tiers, packName, &SaleTier::packName);
    if (tier == tiers.end()) return LogError("[" + edition.Row().eventName + "] unknown pack " + packName);
    if (isCurrentSale && edition.CanBePlayed() && !IsBought() && Current().packName == packName) {
        Record().iapBought = true;
        MarkTaken(0);
        return edition.GivePack(packName, tier->rewards.front().items, row.source);
    }
    std::vector<RewardAny> all;
    for (const RewardCollection& bundle : tier->rewards) std::ranges::copy(bundle.items, std::back_inserter(all));
    edition.GivePack(packName, all, row.source);
}

std::vector<RewardAny> SaleLadder::Unclaimed() const {
    std::vector<RewardAny> left;
    if (!IsBought() || tiers.empty()) return left;
    for (int bundle = 1; bundle < SaleTier::bundles; ++bundle)
        if (!IsClaimed(bundle)) std::ranges::copy(Current().rewards[std::size_t(bundle)].items, std::back_inserter(left));
    return left;
}

bool SaleLadder::TakeFirstShow() const { return IsActive() && ::TakeFirstShow(row.shownOnce); }

bool SaleLadder::TakeAutoShow() const {
    constexpr int secondsBetweenShows = 1800;
    if (!IsActive() || !IsCooldownOver(row.lastAutoShow, secondsBetweenShows)) return false;
    SaveShownTime(row.lastAutoShow);
    return true;
}
