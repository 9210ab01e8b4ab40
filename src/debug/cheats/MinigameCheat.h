// The testers' levers inside a minigame: so many tools, that milestone, a new record.
#pragma once

#include "runtime/ui/InputField.h"

class MinigameCheat : public Component {
public:
    // A text that is no whole number changes nothing.
    void OnClickSetItem();
    void OnClickSetLevel();
    void ResetData();

private:
    Handle<InputField> inputFieldItemCount, inputFieldLevel;
    DESCRIBE(MinigameCheat, Component, inputFieldItemCount, inputFieldLevel, OnClickSetItem, OnClickSetLevel, ResetData)
};
