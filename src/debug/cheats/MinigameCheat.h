// The testers' cheats inside a minigame: number of tools, milestone, pieces of a merge game, and a restart without progress.
#pragma once

#include "runtime/ui/InputField.h"

class MinigameCheat : public Component {
public:
    // Input that is not a whole number is ignored.
    void OnClickSetItem();
    void OnClickSetLevel();
    void OnClickAddPiece();  // such as "Gem_2"
    void ResetData();

private:
    Handle<InputField> inputFieldItemCount, inputFieldLevel, inputFieldItemId;
    DESCRIBE(MinigameCheat, Component, inputFieldItemCount, inputFieldLevel, inputFieldItemId, OnClickSetItem, OnClickSetLevel,
             OnClickAddPiece, ResetData)
};
