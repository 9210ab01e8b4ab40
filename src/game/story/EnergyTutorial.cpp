#include "game/story/EnergyTutorial.h"

#include "game/core/Constants.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"

bool EnergyTutorial::IsDue() { return !DataWrapperTutorialDialog::HasTutorialPlayed(Constants::SpecialID::TUTORIAL_ENERGY); }

void EnergyTutorial::Begin() {
    DialogController::Instance()->Show(std::string(Constants::SpecialID::DIAGLOG_ENERGY));
    TutorialController::Instance()->Show(std::string(Constants::SpecialID::TUTORIAL_ENERGY));
}
