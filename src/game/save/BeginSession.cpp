#include "game/save/BeginSession.h"

#include "game/core/OnlineServices.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/EnergyRegeneration.h"
#include "runtime/base/Random.h"
#include "runtime/base/Strings.h"
#include "runtime/base/Text.h"

namespace {
void NamePlayer() {
    std::string name = PlayerPrefController::PlayerName;
    if (!Preferences::Has("PlayerName") || Trim(name).empty())
        name = "Player" + std::to_string(Random::Below(1'000'000'000, 10'000'000'000));
    PlayerPrefController::PlayerName = ReplaceAll(name, "|", "");
}

void LogFirstStartOfTheDay() {
    if (TimeManager::IsToday(PlayerPrefController::LogLevelTimeStamp)) return;
    Service<OnlineServices>::Get().LogLevelStart();
    PlayerPrefController::LogLevelTimeStamp = TimeManager::UnixTimeNow();
}
}

void BeginSession() {
    NamePlayer();
    PlayerPrefController::SessionSinceLastSupply = PlayerPrefController::SessionSinceLastSupply + 1;
    PlayerPrefController::DemandIAP = "default";
    Routines::PersistentHolder().StartRoutine(RegenerateEnergy());
    Service<OnlineServices>::Get().SetLanguage(Strings::CurrentLanguage());
    LogFirstStartOfTheDay();
}
