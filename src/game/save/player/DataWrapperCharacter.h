// Which helpers live with the player.
#pragma once

#include "game/save/player/CharacterName.h"

class DataWrapperCharacter {
public:
    static bool IsCharacterUnlocked(CharacterName name);
    static void UnlockCharacter(CharacterName name);
    static int GetUnlockCharacterCount();
};
