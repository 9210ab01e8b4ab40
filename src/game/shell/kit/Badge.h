// A small red dot with a number that calls the player: something can be done here.
#pragma once

#include "runtime/ui/Text.h"

class Badge : public Component {
public:
    void Show(int count);                    // hidden at 0
    void ShowWord(const std::string& word);  // in place of the number

private:
    Handle<Text> number;
    DESCRIBE(Badge, Component, number)
};
