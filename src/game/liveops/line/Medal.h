// Shows a place in a ranking as a medal with its number: gold, silver or bronze for the first three, plain for the others.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class Medal : public Component {
public:
    void Show(int place);

    // Returns the place as an ordinal number in the player's language: "1st", "2nd", "11th". Uses the strings
    // "ordinal_1" to "ordinal_3" and "ordinal_n".
    static std::string Ordinal(int place);

private:
    Handle<Image> picture;
    Handle<Text> number;
    DESCRIBE(Medal, Component, picture, number)
};
