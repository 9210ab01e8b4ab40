// What is sold inside a minigame, one tier after the other. A tier is a pack, and two bundles that are free once it was paid.
// With the last of the three the next tier comes, after some time.
//
// The edition owns its ladder; the record, a SaleRecord, remembers how far the player is.
#pragma once

#include "game/core/Constants.h"
#include "minigames/kit/Edition.h"
#include "minigames/kit/SaleTier.h"

class SaleLadder {
public:
    struct Row {
        std::string source;        // as reports know it
        std::string shownOnce;     // the preference that remembers the first time that it opened by itself
        std::string lastAutoShow;  // and the last time
        bool opensOnceATier = false;
        bool countsShows = false;
        std::string group{Constants::GroupVyr::INAPP};
    };
    SaleLadder(Edition& edition, Row row) : edition(edition), row(std::move(row)) {}
    const Row& Names() const { return row; }

    void SetTiers(std::vector<SaleTier> newTiers) { tiers = std::move(newTiers); }
    // The last one holds for all that follow.
    const SaleTier& Current() const { return tiers.at(std::min(std::size_t(Record().saleTier), tiers.size() - 1)); }

    // Icon and popup go by this one rule.
    bool IsActive() const;
    bool IsBought() const { return Record().iapBought; }
    bool IsClaimed(int bundle) const;
    bool CanClaim(int bundle) const { return IsActive() && IsBought() && !IsClaimed(bundle); }

    // The open tier is paid, and its first bundle given. Tells what to show.
    std::vector<RewardAny> Pay(const std::string& group);
    // A free bundle; empty when it is not to be had. The last one brings the next tier.
    std::vector<RewardAny> Claim(int bundle, const std::string& group);
    // A paid pack has arrived, whenever that is. One of another tier, after the run, or while the player climbs another ladder is
    // given whole.
    void SettlePack(const std::string& packName, bool isClimbed = true);
    // What the end pays: the free bundles of a bought tier.
    std::vector<RewardAny> Unclaimed() const;

    // Whether it opens by itself now; remembers that it did.
    bool TakeFirstShow() const;
    bool TakeAutoShow() const;

    std::function<void()> onTierDone;  // the record is at the next tier by then

private:
    SaleRecord& Record() const { return static_cast<SaleRecord&>(edition.Record()); }
    void Note(int bundle);

    Edition& edition;
    const Row row;
    std::vector<SaleTier> tiers;
};
