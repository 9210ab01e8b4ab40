// Collects the keys that are pressed until the sample asks for them.
#pragma once

#include "runtime/ui/Pointer.h"

class SampleKeys {
public:
    using Key = std::variant<Keyboard::Key, char>;  // letters in lower case

    SampleKeys();
    // Returns the first key of this list that was pressed, and forgets all others.
    std::optional<Key> TakeFirstOf(std::initializer_list<Key> keys);

private:
    std::vector<Key> pressed;
    Subscription keyPresses, letters;
};
