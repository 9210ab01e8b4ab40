// The helpers that the player has unlocked.
#pragma once

#include "game/save/player/CharacterName.h"

class DataWrapperCharacter {
public:
    static bool IsCharacterUnlocked(CharacterName name);
    static void UnlockCharacter(CharacterName name);
    static std::int64_t GetUnlockTime(CharacterName name);  // 0 if it did not happen on this device
    static int GetUnlockCharacterCount();
};
