#include "debug/bot/AutoPlayNone.h"

#include "debug/bot/AutoPlayController.h"

REGISTER(AutoPlayNone)

void AutoPlayNone::OnEnabled() { AutoPlayController::CurrentState() = AutoPlayController::idle; }
