#include "debug/cheats/MinigameCheat.h"

#include "minigames/kit/MinigameBoard.h"
#include "runtime/base/Text.h"

REGISTER(MinigameCheat)

namespace {
void Change(const Handle<InputField>& field, void (Edition::*lever)(int)) {
    const auto number = ParseInt(field->GetText());
    if (!number || *number < 0 || *number > CountObject::largest) return;
    const auto board = MinigameBoard::Current();
    (board->GetEdition().*lever)(int(*number));
    board->RebuildAtRest();
}
}

void MinigameCheat::OnClickSetItem() { Change(inputFieldItemCount, &Edition::CheatSetTools); }
void MinigameCheat::OnClickSetLevel() { Change(inputFieldLevel, &Edition::CheatSetLevel); }

void MinigameCheat::ResetData() {
    LogInfo("Resetting player data...");
    MinigameBoard::Current()->GetEdition().ResetData();
    MinigameBoard::Current()->RebuildAtRest();
}
