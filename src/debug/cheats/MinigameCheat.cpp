#include "debug/cheats/MinigameCheat.h"

#include "minigames/kit/MinigameBoard.h"
#include "minigames/merge/MergeEdition.h"
#include "runtime/base/Text.h"

REGISTER(MinigameCheat)

namespace {
std::optional<int> NumberIn(const Handle<InputField>& field) {
    const auto number = ParseInt(field->GetText());
    return number && *number >= 0 && *number <= CountObject::largest ? std::optional(int(*number)) : std::nullopt;
}

void Change(const Handle<InputField>& field, void (Edition::*cheat)(int)) {
    const auto number = NumberIn(field);
    if (!number) return;
    const auto board = MinigameBoard::Current();
    (board->GetEdition().*cheat)(*number);
    board->RebuildAtRest();
}
}

void MinigameCheat::OnClickSetItem() { Change(inputFieldItemCount, &Edition::CheatSetTools); }
void MinigameCheat::OnClickSetLevel() { Change(inputFieldLevel, &Edition::CheatSetLevel); }

void MinigameCheat::OnClickAddPiece() {
    const auto board = MinigameBoard::Current();
    auto& merge = dynamic_cast<MergeEdition&>(board->GetEdition());
    const auto piece =
        Merge::MergeableReward::From({std::string(Trim(inputFieldItemId->GetText())), NumberIn(inputFieldItemCount).value_or(0)});
    if (!piece || !merge.Pieces().GetEntityConfig(piece->type, piece->level)) return;
    merge.AddPieces(piece->type, piece->level, piece->count);
    board->RebuildAtRest();
}

void MinigameCheat::ResetData() {
    LogInfo("Resetting player data...");
    MinigameBoard::Current()->GetEdition().ResetData();
    MinigameBoard::Current()->RebuildAtRest();
}
