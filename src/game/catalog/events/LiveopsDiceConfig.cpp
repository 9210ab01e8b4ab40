#include "game/catalog/events/LiveopsDiceConfig.h"

void LiveopsDiceConfig::AfterRead() {
    constexpr int faces = 6;
    if (energyToRollOnce < 1) throw WrongValueError("a throw must take energy");
    if (steps.size() != TOTAL_STEP) throw WrongValueError("a board has 36 cells");
    int goldInARow = 0;
    for (int i = 0; i < TOTAL_STEP + faces; ++i) {
        goldInARow = StepAt(i).color == Gold ? goldInARow + 1 : 0;
        if (goldInARow == faces) throw WrongValueError("with six gold cells in a row no throw could avoid them");
    }
    for (const Milestone& milestone : milestones)
        if (milestone.reward.empty() && milestone.rewards.empty()) throw WrongValueError("a stage without a prize would never end");
}
