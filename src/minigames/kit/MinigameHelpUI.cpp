#include "minigames/kit/MinigameHelpUI.h"

REGISTER(MinigameHelpUI)
