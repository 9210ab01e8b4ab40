/*
 * Sends the player to the home island when the button of the farewell popup is clicked.
 */
#include "game/travel/ending/EndingPanel.h"

#include "game/travel/Travel.h"

REGISTER(EndingPanel)

void EndingPanel::OnClickSailHome() { Travel::GoToMap(Constants::HOME_ISLAND); }
