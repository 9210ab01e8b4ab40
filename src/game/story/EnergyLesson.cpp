#include "game/story/EnergyLesson.h"

#include "game/core/Constants.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"

bool EnergyLesson::IsDue() { return !DataWrapperTutorialDialog::HasTutorialPlayed(Constants::SpecialID::TUTORIAL_ENERGY); }

void EnergyLesson::Begin() {
    DialogController::Instance()->Show(std::string(Constants::SpecialID::DIAGLOG_ENERGY));
    TutorialController::Instance()->Show(std::string(Constants::SpecialID::TUTORIAL_ENERGY));
}
