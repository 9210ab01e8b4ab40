#include "minigames/smash/SmashGameData.h"

#include "game/core/Utils.h"

static constexpr int idLength = 10;

EntityInfo EntityInfo::New(int level) { return {Utils::GenerateRandomString(idLength), -1, level}; }

SmashGameData::SmashGameData() {
    for (int i = 0; i < firstEggs; ++i) currentEggs.push_back(EntityInfo::New(1));
}

void SmashGameData::Check() const {
    const bool isPossible =
        startTime >= 0 && level >= 0 && turn >= 0 && point >= 0 && std::ranges::all_of(currentEggs, [](const EntityInfo& egg) {
            return !egg.id.empty() && egg.level >= 0 && egg.level <= hardestEgg;
        });
    if (!isPossible) throw WrongValueError("a value is out of range");
}
