// Small red dot with a number, which tells the player that something can be done here.
#pragma once

#include "runtime/ui/Text.h"

class Badge : public Component {
public:
    void Show(int count);                    // hidden at 0
    void ShowWord(const std::string& word);  // replaces the number; does not make a hidden badge visible

private:
    Handle<Text> number;
    DESCRIBE(Badge, Component, number)
};
