#include "debug/bot/AutoPlayController.h"
#include "debug/bot/AutoPlayUtils.h"
#include "debug/cheats/CheatButton.h"
#include "game/core/Constants.h"
#include "game/events/garden/GardenEventIcon.h"
#include "game/save/DataController.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"

namespace {
constexpr std::string_view realGem = "RealGem", realEnergy = "RealEnergy";

// If the game was closed while the bot was playing, the save contains the lent amounts. The stored original ones are then kept.
void LendPlenty() {
    constexpr int room = 10'000, plenty = 99'999;
    DataWrapperInfo::MaxInventory() = room;
    if (!Preferences::Has(realGem)) {
        Preferences::SetInt(realGem, DataWrapperItem::Gem());
        Preferences::SetInt(realEnergy, DataWrapperItem::Energy());
    }
    DataWrapperItem::SetGem(plenty);
    DataWrapperItem::SetEnergy(plenty);
}

void TakePlentyBack() {
    DataWrapperBuilding::CalculateMaxInventory();
    DataWrapperItem::SetGem(int(Preferences::GetInt(realGem)));
    DataWrapperItem::SetEnergy(int(Preferences::GetInt(realEnergy)));
    AutoPlayUtils::SaveGemsAndEnergy();  // before the stored amounts are deleted, so that a crash cannot lose them
    Preferences::Delete(realGem);
    Preferences::Delete(realEnergy);
    Preferences::Save();
}

std::string DateAndTime(std::time_t unixTime) {
    std::tm utc{};
    std::array<char, 32> text{};
    std::strftime(text.data(), text.size(), "%F %T", gmtime_r(&unixTime, &utc));
    return text.data();
}
}

void CheatButton::OnClickAutoTut() {
    Clock::SetTimeScale(1);
    *AutoPlayController::active = !*AutoPlayController::active;
    ShowAutoSpeed();
    if (*AutoPlayController::active) LendPlenty();
    else TakePlentyBack();
    AnnounceChange();
}

void CheatButton::OnChangeAutoSpeed(float speed) { Clock::SetTimeScale(speed); }

void CheatButton::ShowAutoSpeed() {
    if (!autoSlider) return;
    autoSlider->SetValue(Clock::TimeScale());
    autoSlider->Object().SetActive(*AutoPlayController::active);
}

void CheatButton::OnClickAddTime(int hours) {
    const int seconds = hours * 3600;
    *TimeManager::alterTime += seconds;
    DataController::Data().energyAddTimeStamp += seconds;  // otherwise the energy of these hours would be added twice
    const int regenerated = seconds / Constants::Value::ENERGY_REFILL_TIME;
    DataWrapperItem::SetEnergy(std::clamp(DataWrapperItem::Energy() + regenerated, 0, DataWrapperInfo::MaxEnergy()));
    AnnounceChange();
    LogInfo("Time " + DateAndTime(TimeManager::UnixTimeNow()));
    GardenEventIcon::CheckLeaderBoard();
}

void CheatButton::OnClickTime() {
    *TimeManager::shouldUseLocalTime = !*TimeManager::shouldUseLocalTime;
    ShowClock();
}

void CheatButton::ShowClock() {
    if (timeText) timeText->SetText(*TimeManager::shouldUseLocalTime ? "Local" : "UTC");
}
