// The board of a dice event: a ring of cells, most of them with a prize. Some prizes are points, which the milestones need.
#pragma once

#include "game/core/CountObject.h"

struct LiveopsDiceConfig {
    static constexpr int TOTAL_STEP = 36;
    enum Color { Normal, Blue, Turquoise, Gold };

    struct Step {
        int color = Normal;
        CountObject reward;  // may be empty
        FIELDS(Step, color, reward)
    };
    // One of a stage's prizes, which are bought with points.
    struct MilestoneReward {
        int point = 0;
        bool isSpecial = false;
        CountObject reward;
        FIELDS(MilestoneReward, point, isSpecial, reward)
    };
    // Either a milestone that is reached with `point` points in total, or a stage, which has several `rewards`.
    struct Milestone {
        int point = 0;
        std::vector<CountObject> reward;
        int index = 0;  // of the stage, starting at 0
        std::vector<MilestoneReward> rewards;
        FIELDS(Milestone, point, reward, index, rewards)
    };

    std::string eventId;
    int energyToRollOnce = 0;
    // Limits for the share of throws that land on gold, in percent.
    float minRate = 0;
    float maxRate = 0;
    std::vector<Step> steps;
    std::vector<Milestone> milestones;
    int duration = 0;  // minutes

    // Returns the cell that is `index` steps from the start. The ring repeats.
    const Step& StepAt(int index) const { return steps[std::size_t(index) % steps.size()]; }
    // Returns why the board could not be played to its end, or an empty text if it is valid. Also used by tools/checkcontent.
    static std::string_view ValidationError(std::int64_t energy, const std::vector<std::int64_t>& colors) {
        constexpr int faces = 6;
        if (energy < 1) return "energyToRollOnce must be at least 1";
        if (colors.size() != TOTAL_STEP) return "a board needs 36 cells";
        int goldInARow = 0;
        for (std::size_t i = 0; i < colors.size() + faces; ++i) {
            goldInARow = colors[i % colors.size()] == Gold ? goldInARow + 1 : 0;
            if (goldInARow == faces) return "six gold cells in a row: no throw could avoid them";
        }
        return "";
    }
    void AfterRead() {
        std::vector<std::int64_t> colors;
        for (const Step& step : steps) colors.push_back(step.color);
        if (const std::string_view mistake = ValidationError(energyToRollOnce, colors); !mistake.empty())
            throw WrongValueError(std::string(mistake));
        for (const Milestone& milestone : milestones)
            if (milestone.reward.empty() && milestone.rewards.empty()) throw WrongValueError("every milestone needs a reward");
    }
    FIELDS(LiveopsDiceConfig, eventId, energyToRollOnce, minRate, maxRate, steps, milestones, duration)
};
