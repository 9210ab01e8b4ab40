// Which helpers live with the player.
#pragma once

#include "game/save/player/CharacterName.h"

class DataWrapperCharacter {
public:
    static bool IsCharacterUnlocked(CharacterName name);
    static void UnlockCharacter(CharacterName name);
    static std::int64_t GetUnlockTime(CharacterName name);  // on this device; 0: long ago
    static int GetUnlockCharacterCount();
};
