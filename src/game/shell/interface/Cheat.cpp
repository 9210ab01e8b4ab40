/*
 * Sets the object's active state from the tester flag on its first frame.
 */
#include "game/shell/interface/Cheat.h"

#include "game/save/GameUtils.h"

REGISTER(Cheat)

void Cheat::OnFirstFrame() { Object().SetActive(*GameUtils::isTester); }
