// A place among several: a gold, silver or bronze medal for the first three, a plain one with its number for the others.
#pragma once

#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class Medal : public Component {
public:
    void Show(int place);

    // "1st", "2nd", "11th": each language has its own words, "ordinal_1" to "ordinal_3" and "ordinal_n".
    static std::string Ordinal(int place);

private:
    Handle<Image> picture;
    Handle<Text> number;
    DESCRIBE(Medal, Component, picture, number)
};
