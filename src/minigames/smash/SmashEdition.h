// The rules of Smash. Each tap on an egg uses a hammer and cracks the egg a little further. A broken egg may contain a prize. One egg
// contains the find (a bunny or a pearl), which completes the milestone.
//
// `Smash` books everything at the tap: the hammer, the prize and the rewards of the milestone. The board only shows the result.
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
    // The result of one tap.
    struct HitResult {
        int levelLeft = 0;
        std::optional<RewardAny> prize;
        bool hasFound = false;                    // the prize is the find
        std::vector<RewardAny> milestoneRewards;  // given together with the find
    };
    // Returns nothing if there is no tool, or the egg is already broken.
    std::optional<HitResult> Smash(const std::string& eggId);
    // Chooses a picture for each egg that has none yet. If all eggs are broken, starts the next milestone.
    void PrepareField();
    const std::vector<Vector2Int>& Positions() const { return LayoutOf(Record().level).positions; }
    bool IsWon() const override { return Record().level >= smash.theme.milestones; }

    // --- Milestones ---
    const std::vector<SmashMilestone>& Milestones() const { return rewards->milestones; }
    std::vector<std::vector<RewardAny>> MilestoneRewards() const;
    void CheatSetLevel(int level) override;

    // --- The sale ---
    // Preference: the sale has opened by itself. All editions share it, and it is kept after the run.
    static constexpr std::string_view shownSale = "auto_show_easter_smash_sale";
    const std::vector<ConfigSaleSmashTier>& SaleTiers() const { return rewards->saleTiers; }
    void OnPackPaid(const std::string& packName) override;

    void LoadCatalogues(const std::string& event) override;
    std::string ToolId() const override { return std::string(smash.theme.tool); }
    std::string VideoName() const override { return std::string(smash.theme.video); }

protected:
    int& Energy() override { return Record().point; }
    std::vector<CounterItem> EndCounters(std::int64_t days) override;

private:
    const EntityPotisionConfig& LayoutOf(int level) const;
    const SmashMilestone& MilestoneAt(int level) const;
    std::optional<RewardAny> PickPrize() const;
    void RenewAtNewLevel();
    void PlaceEggs();
    // "Hammer": part of the names of counters.
    std::string ToolTitle() const { return Capitalized(ToolId()); }

    const SmashRow& smash;
    std::optional<ConfigSmashRewards> rewards;
    std::optional<ConfigSmashEntityByMiilestones> layouts;
};
