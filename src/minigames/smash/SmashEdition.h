// The rules of Smash. Eggs stand on the field; every tap takes a hammer and cracks one a little further. A broken egg may
// hold a prize, and one of them the find that opens the next milestone.
//
// The tap decides: hammer, prize, and what a milestone gives are the player's when `Smash` returns. The board only shows it.
#pragma once

#include "minigames/kit/EditionWith.h"
#include "minigames/kit/EnergyEdition.h"
#include "minigames/smash/SmashGameData.h"
#include "minigames/smash/SmashRows.h"

class SmashEdition : public EditionWith<SmashGameData, EnergyEdition> {
public:
    static constexpr std::string_view rewardSource = "minigame_smash_egg";

    explicit SmashEdition(const SmashRow& row) : EditionWith(row.edition), smash(row) {}
    const SmashRow& Rules() const { return smash; }

    // --- The field ---
    // What one tap has done.
    struct Blow {
        int levelLeft = 0;
        std::optional<RewardAny> prize;
        bool hasFound = false;                    // the prize is the find
        std::vector<RewardAny> milestoneRewards;  // that came with it
    };
    // Nothing where there is no tool, or the egg is broken already.
    std::optional<Blow> Smash(const std::string& eggId);
    // Looks for eggs that have none yet. The field of a finished milestone is dealt anew.
    void PrepareField();
    const std::vector<Vector2Int>& Places() const { return LayoutOf(Record().level).positions; }
    bool IsWon() const override { return Record().level >= smash.subject.milestones; }

    // --- Milestones ---
    const std::vector<SmashMilestone>& Milestones() const { return rewards->milestones; }
    std::vector<std::vector<RewardAny>> MilestoneRewards() const;
    void CheatSetLevel(int level) override;

    // --- The sale ---
    // The preference that tells whether it has shown itself. All editions share it, and it outlasts a run.
    static constexpr std::string_view shownSale = "auto_show_easter_smash_sale";
    const std::vector<ConfigSaleSmashTier>& SaleTiers() const { return rewards->saleTiers; }
    void SettlePack(const std::string& packName) override;

    void LoadCatalogues(const std::string& event) override;
    std::string ToolId() const override { return std::string(smash.subject.tool); }
    std::string VideoName() const override { return std::string(smash.subject.video); }

protected:
    int& Energy() override { return Record().point; }
    std::vector<CounterItem> EndCounters(std::int64_t days) override;

private:
    const EntityPotisionConfig& LayoutOf(int level) const;
    const SmashMilestone& MilestoneAt(int level) const;
    std::optional<RewardAny> DrawPrize() const;
    void RenewAtNewLevel();
    void DealEggs();
    // "Hammer", as in the names of counters.
    std::string ToolTitle() const { return Capitalized(ToolId()); }

    const SmashRow& smash;
    std::optional<ConfigSmashRewards> rewards;
    std::optional<ConfigSmashEntityByMiilestones> layouts;
};
