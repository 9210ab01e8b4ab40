// The rules of Smash. Eggs stand on the field; every tap takes a hammer and cracks one a little further. A broken egg may
// hold a prize, and one of them the find that opens the next milestone.
//
// The tap decides: hammer, prize, and what a milestone gives are the player's when `Smash` returns. The board only shows it.
#pragma once

#include "minigames/kit/EditionWith.h"
#include "minigames/kit/EnergyEdition.h"
#include "minigames/smash/SmashConfig.h"
#include "minigames/smash/SmashGameData.h"

// In what the editions differ.
struct SmashRow {
    SmashRules::Subject subject;  // its milestones, tool and find
    std::string finalDecoration;  // "d_51"
    int looks;                    // of an egg
    std::string eggPicture;       // before "<look>_<state>"
    bool hasStone;                // a coat that shows how hard an egg is
    std::string video;            // "smash_hammer"
    std::string gemSource;
    std::optional<std::string> (*rewardText)(const std::string& event);  // its catalogues
    std::optional<std::string> (*layoutText)();
    std::string packagedLayouts;
    std::string toolNeedCounter, toolsUsedCounter, toolsEarnedCounter;  // in reports
    bool hidesUnpayable;                                                // what cannot be bought for gems is not offered
    bool hidesDone;                                                     // the ladder shows only what is still to come
    bool endsAtOnce;                                                    // whose time is up leaves, or is asked
};

class SmashEdition : public EditionWith<SmashGameData, EnergyEdition> {
public:
    static constexpr std::string_view introId = "intro_smash";
    static constexpr std::string_view rewardSource = "minigame_smash_egg";

    SmashEdition(EditionRow row, SmashRow rules) : EditionWith(std::move(row)), smash(std::move(rules)), tool(smash.subject.tool) {}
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
    // Some time after the beginning, after the lessons, and again some time after each purchase.
    bool IsSaleActive() const;
    const std::vector<ConfigSaleSmashTier>& SaleTiers() const { return rewards->saleTiers; }
    void SettlePack(const std::string& packName) override;

    void LoadCatalogues(const std::string& event) override;
    const std::string& ToolId() const override { return tool; }
    const std::string& VideoName() const override { return smash.video; }
    const std::string& GemSource() const override { return smash.gemSource; }

protected:
    int& Energy() override { return Record().point; }
    std::vector<CounterItem> CompleteCounters() override;
    std::vector<CounterItem> EndCounters(std::int64_t days) override;

private:
    const EntityPotisionConfig& LayoutOf(int level) const;
    const SmashMilestone& MilestoneAt(int level) const;
    std::optional<RewardAny> DrawPrize() const;
    void RenewAtNewLevel();
    void DealEggs();

    const SmashRow smash;
    const std::string tool;
    std::optional<ConfigSmashRewards> rewards;
    std::optional<ConfigSmashEntityByMiilestones> layouts;
};
