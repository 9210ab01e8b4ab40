// The testers' levers inside a minigame: so many tools, that milestone, a new record; on a merge board, pieces.
#pragma once

#include "runtime/ui/InputField.h"

class MinigameCheat : public Component {
public:
    // A text that is no whole number changes nothing.
    void OnClickSetItem();
    void OnClickSetLevel();
    void OnClickAddPiece();  // such as "Gem_2"
    void ResetData();

private:
    Handle<InputField> inputFieldItemCount, inputFieldLevel, inputFieldItemId;
    DESCRIBE(MinigameCheat, Component, inputFieldItemCount, inputFieldLevel, inputFieldItemId, OnClickSetItem, OnClickSetLevel,
             OnClickAddPiece, ResetData)
};
