#include "game/save/player/DataWrapperCharacter.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Preferences.h"

namespace {
std::vector<int>& Unlocked() { return DataController::Data().unlockCharacter; }
}

bool DataWrapperCharacter::IsCharacterUnlocked(CharacterName name) { return Contains(Unlocked(), int(name)); }

void DataWrapperCharacter::UnlockCharacter(CharacterName name) {
    if (IsCharacterUnlocked(name)) return;
    Preferences::SetInt("character_" + std::to_string(int(name)) + "_unlock_timestamp", TimeManager::UnixTimeNow());
    Unlocked().push_back(int(name));
}

int DataWrapperCharacter::GetUnlockCharacterCount() { return int(Unlocked().size()); }
