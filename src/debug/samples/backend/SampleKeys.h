// The keys that were pressed since a sample last looked.
#pragma once

#include "runtime/ui/Pointer.h"

class SampleKeys {
public:
    using Key = std::variant<Keyboard::Key, char>;  // letters in small

    SampleKeys();
    // The first of these that was pressed; all others are forgotten.
    std::optional<Key> TakeFirstOf(std::initializer_list<Key> keys);

private:
    std::vector<Key> pressed;
    Subscription keyPresses, letters;
};
