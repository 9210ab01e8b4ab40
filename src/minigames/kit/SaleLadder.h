// The sale inside a minigame, tier by tier. A tier has three bundles: a paid pack (number 0), and two that are free once the pack is paid
// (1 and 2). When the player has all three, the next tier opens after a cooldown.
//
// The edition owns its ladder. The player's progress is stored in the record of the run, a `SaleRecord`.
#pragma once

#include "game/core/Constants.h"
#include "minigames/kit/Edition.h"
#include "minigames/kit/SaleTier.h"

class SaleLadder {
public:
    struct Row {
        std::string source;           // name in reports
        std::string shownOnce;        // preference: the sale has opened by itself
        std::string lastAutoShow;     // preference: time when it last opened by itself
        bool opensOnceATier = false;  // opens by itself for every tier
        bool countsShows = false;     // reports when the popup opens and closes
        std::string group{Constants::GroupVyr::INAPP};
    };
    SaleLadder(Edition& edition, Row row) : edition(edition), row(std::move(row)) {}
    const Row& Names() const { return row; }

    void SetTiers(std::vector<SaleTier> newTiers) { tiers = std::move(newTiers); }
    // The last tier repeats.
    const SaleTier& Current() const { return tiers.at(std::min(std::size_t(Record().saleTier), tiers.size() - 1)); }

    // True while the sale is open. Icon and popup are shown only then.
    bool IsActive() const;
    bool IsBought() const { return Record().iapBought; }
    bool IsClaimed(int bundle) const;
    bool CanClaim(int bundle) const { return IsActive() && IsBought() && !IsClaimed(bundle); }

    // Marks the current tier as paid, and gives and returns its first bundle.
    std::vector<RewardAny> Pay(const std::string& group);
    // Gives and returns a free bundle; empty if it cannot be claimed. With the last bundle, the next tier begins.
    std::vector<RewardAny> Claim(int bundle, const std::string& group);
    // Gives the contents of a paid pack, whenever it arrives: the first bundle for the current tier, otherwise all three at once.
    // `isCurrentSale` is false while another ladder is the player's current one.
    void OnPackPaid(const std::string& packName, bool isCurrentSale = true);
    // The free bundles of a paid tier that are not claimed yet. The end pays them out.
    std::vector<RewardAny> Unclaimed() const;

    // True if the sale should open by itself now: `TakeFirstShow` once, `TakeAutoShow` at most every half hour.
    bool TakeFirstShow() const;
    bool TakeAutoShow() const;

    std::function<void()> onTierDone;  // called when the record has moved to the next tier

private:
    SaleRecord& Record() const { return static_cast<SaleRecord&>(edition.Record()); }
    void MarkTaken(int bundle);

    Edition& edition;
    const Row row;
    std::vector<SaleTier> tiers;
};
