/*
 * Runs the ladder from the saved end time and step counters, with no state of its own. A ladder is
 * first started by InitContent and may be shown again later by ShowAgain. The icon's Refresh hands
 * out what is left after the end, hides or shows the icon, and keeps a repeating timer that counts
 * play time.
 */
#include "game/offers/ladder/ProgressEnergyController.h"

#include "game/core/Constants.h"
#include "game/offers/OfferTools.h"
#include "game/offers/ladder/SaleProgressEnergyPanel.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/offers/DataWrapperProgressEnergy.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/story/EnergyTutorial.h"

REGISTER(ProgressEnergyController)

namespace {
using SavedLadder = DataWrapperProgressEnergy;
constexpr std::string_view lastShow = "ProgressEnergyTimeStamp";
constexpr int secondsPerCount = 10;
}

bool ProgressEnergyController::IsRunning() {
    // Ends by time or by the last step, whichever comes first: with five steps, it stops once the
    // bought index reaches 4.
    return TimeManager::UnixTimeNow() < SavedLadder::GetEndTimeStamp() && SavedLadder::PackBoughtIndex() < SavedLadder::GetTotalPack() - 1;
}

bool ProgressEnergyController::CanInit() {
    const ProgressEnergyConfig& config = SavedLadder::Config();
    // The cooldown counts from the saved end time, even if the player took the last step earlier.
    return !EnergyTutorial::IsDue() && !config.rewards.empty() && !IsRunning() &&
           TimeManager::UnixTimeNow() - SavedLadder::GetEndTimeStamp() > config.cooldownInit && DataWrapperItem::Gem() >= config.gemsAmount;
}

void ProgressEnergyController::InitContent() {
    if (IsRunning()) return;  // may be called twice
    SavedLadder::InitSale();
    SaleProgressEnergyPanel::Instance()->Show(true);
    Count("active_progressenergy");
}

// Does nothing while the panel is open, because the player can still take the steps there.
void ProgressEnergyController::GiveStepsAfterEnd() {
    // The steps are paid out by Refresh, so the panel must be closed by then for this to go on.
    if (TimeManager::UnixTimeNow() < SavedLadder::GetEndTimeStamp() || SaleProgressEnergyPanel::IsShowing()) return;
    std::vector<OfferStep> steps;
    // A step with a price of 0 or less is passed on as free.
    for (const ProgressEnergyPack& step : SavedLadder::Config().rewards) steps.push_back({step.reward, step.price > 0});
    GiveUnlockedSteps(steps, SavedLadder::CurrentPackIndex(), "progress_energy", "ladder_title");
    // Keeps the bought index one behind the current one.
    SavedLadder::PackBoughtIndex() = SavedLadder::CurrentPackIndex() - 1;
}

bool ProgressEnergyController::IsShowCooldownEnd() { return IsCooldownOver(lastShow, SavedLadder::Config().showCooldown); }

void ProgressEnergyController::ShowAgain() {
    SaleProgressEnergyPanel::Instance()->Show(true);
    // Only this automatic showing restarts the show cooldown; a click on the icon does not.
    SaveShownTime(lastShow);
}

void ProgressEnergyController::Count(const std::string& name, int value) { CountOffer("ProgressEnergy", name, value); }

// --- The icon ---

void ProgressEnergyController::Begin() { Listen({QenMessageType::OnConsumeItem, QenMessageType::OnBuyProgressEnergy}); }

void ProgressEnergyController::Refresh() {
    // Comes before the visibility check, because it can act only once the time is over.
    GiveStepsAfterEnd();
    Object().SetActive(IsRunning());
    if (!IsRunning()) return;
    Icon().CountDownTo(SavedLadder::GetEndTimeStamp());
    // Refresh is also called by messages, so a timer that is already waiting is left alone.
    if (IsPending("time_played")) return;
    InvokeUnique("time_played", secondsPerCount, [this] {
        if (IsRunning()) Count("time_played", secondsPerCount);
        // Schedules the next ten seconds, or hides the icon if the ladder has ended meanwhile.
        Refresh();
    });
}

void ProgressEnergyController::OnClick() { SaleProgressEnergyPanel::Instance()->Show(false); }

void ProgressEnergyController::HandleMessage(const Message& message) {
    // Handled before the IsRunning check: after the last step the ladder no longer runs, and the
    // icon must still be hidden.
    if (message.type == QenMessageType::OnBuyProgressEnergy) return Refresh();
    if (!IsRunning()) return;
    if (message.Get<std::string>(0) == Constants::ID::GEM_ID) Count("Spend_gem", message.Get<int>(1));
    if (message.Get<std::string>(0) == Constants::ID::ENERGY_ID) Count("Spend_energy", message.Get<int>(1));
}
