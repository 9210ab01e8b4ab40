#include "minigames/kit/MinigameRecord.h"

#include "game/core/Contains.h"

bool MinigameRecord::IsTutorialCompleted(std::string_view id) const { return Contains(tutorialsCompleted, id); }

void MinigameRecord::SetTutorialStep(const std::string& id, int step) {
    if (currentTutorial.id.empty()) PlayTut(id);
    currentTutorial.step = std::max(currentTutorial.step, step);
}

void MinigameRecord::CompleteTut() {
    if (currentTutorial.id.empty()) return;
    tutorialsCompleted.push_back(currentTutorial.id);
    currentTutorial = {};
}
