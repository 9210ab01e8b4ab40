#include "game/save/player/DataWrapperCharacter.h"

#include "game/core/Contains.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Preferences.h"

namespace {
std::vector<int>& Unlocked() { return DataController::Data().unlockCharacter; }
std::string UnlockKey(CharacterName name) { return "character_" + std::to_string(int(name)) + "_unlock_timestamp"; }
}

bool DataWrapperCharacter::IsCharacterUnlocked(CharacterName name) { return Contains(Unlocked(), int(name)); }

void DataWrapperCharacter::UnlockCharacter(CharacterName name) {
    if (IsCharacterUnlocked(name)) return;
    Preferences::SetInt(UnlockKey(name), TimeManager::UnixTimeNow());
    Unlocked().push_back(int(name));
}

std::int64_t DataWrapperCharacter::GetUnlockTime(CharacterName name) { return Preferences::GetInt(UnlockKey(name)); }

int DataWrapperCharacter::GetUnlockCharacterCount() { return int(Unlocked().size()); }
