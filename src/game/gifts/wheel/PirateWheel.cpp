/*
 * Runs the wheel: takes the payment for a spin, draws its prize, turns the wheel to it and pays it
 * out. Draw fixes the result before anything moves, stores it in spin as a pending reward and
 * saves; TurnWheel only shows it. GiveAwardByAngle empties spin and pays, whether the turn has
 * ended, the popup closes or an ad brings the next spin. While spin is set, the free and gem
 * buttons and the closing click do nothing. Progress is kept per island, and each tenth spin adds
 * a box.
 */
#include "game/gifts/wheel/PirateWheel.h"

#include "game/ads/AdsController.h"
#include "game/core/JsonHelper.h"
#include "game/core/MessageManager.h"
#include "game/core/TextAssetHolder.h"
#include "game/core/Utils.h"
#include "game/farm/decorations/PirateWheelDecoration.h"
#include "game/gifts/wheel/PirateWheelNoti.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/ItemProp.h"
#include "game/rewards/PopupGift.h"
#include "game/rewards/Rewards.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/SceneRoles.h"
#include "game/shell/sounds/AudioManager.h"
#include "runtime/base/Log.h"
#include "runtime/base/Random.h"
#include "runtime/base/Strings.h"
#include "runtime/scene/Tweens.h"

REGISTER(PirateWheel)

namespace {
const std::string wheelName(Constants::AdsName::PIRATE_WHEEL);
constexpr int gemsPerSpin = 2, spinsPerBox = 10, spinsPerTrack = spinsPerBox * WheelData::boxes;
constexpr float segmentDegrees = 360.0f / WheelData::segments, spinSeconds = 4;

WheelState& IslandsWheel() { return DataWrapperInfo::CurrentMap().wheelState; }

// Starts and ends with no speed: 0 gives 0, 0.5 gives 0.125 * 4 = 0.5, and 1 gives 1.
float SmootherStep(float x) { return x * x * x * (x * (6 * x - 15) + 10); }

void TrackWheel(const std::string& action) {
    if (const auto log = FirebaseServiceController::Instance()) log->TrackPirateWheel(action);
}
}

// Expects the rates as running totals in ascending order. With 10, 30 and 100, a roll of 10 is not
// below the first, so it takes segment 1. A roll that no rate exceeds takes the last segment.
std::size_t PirateWheel::GetIndexAngle(const WheelData& wheel, int roll) {
    const auto hit = std::ranges::find_if(wheel.rewards, [&](const WheelRewardData& segment) { return segment.rate > roll; });
    return std::min(std::size_t(hit - wheel.rewards.begin()), wheel.rewards.size() - 1);
}

void PirateWheel::Initialize() {
    data = JsonHelper::RecordFromJson<WheelData>(TextAssetHolder::GetTextAssetContent("PirateWheelData"));
    for (std::size_t i = 0; i < elements.size(); ++i) elements[i]->Init(data.rewards.at(i).id, data.rewards.at(i).quantity);
}

void PirateWheel::Show() {
    // Opening again during a spin would stop TurnWheel below, and its prize would not be paid at
    // the end of the turn.
    if (spin) return;
    Open();
    raycastBlock->SetActive(false);
    popupInfo->Object().SetActive(false);
    circleWheel->SetLocalAngle(0);
    ResetProgress();
    StopAllRoutines();
    StartRoutine(CountDown());
    if (const auto log = FirebaseServiceController::Instance(); log && btnSpinAds->IsActive()) log->LogAdsShow(wheelName);
}

Routine PirateWheel::CountDown() {
    while (true) {
        PirateWheelDecoration::ResetNewDay();
        if (!spin && !AdsController::IsAdRunning()) CheckShowButton();
        // With 3725 seconds left, the text shows 1 hour, 62 % 60 = 2 minutes and 5 seconds.
        const std::int64_t now = TimeManager::UnixTimeNow(), left = Utils::GetNextDayUnixTime(now) - now;
        textCountDown->SetText(
            Format("{0:D2}h {1:D2}m {2:D2}s", {std::to_string(left / 3600), std::to_string(left / 60 % 60), std::to_string(left % 60)}));
        co_await RealSeconds(1);
    }
}

void PirateWheel::CheckShowButton() {
    const auto ads = AdsController::Instance();
    const bool isFree = IslandsWheel().freeSpinToday;
    btnSpinFree->SetActive(isFree);
    btnSpinGem->SetActive(!isFree);
    btnSpinAds->SetActive(!isFree && ads && ads->GetAdsCooldownSecond(wheelName) < 1 && ads->IsRewardVideoAdsReady());
    if (!ads) return;
    const int remaining = std::max(0, AdsController::GetAdsSettingByName(wheelName).adsQuota - ads->GetAdsCount(wheelName));
    textAdsRemaining->SetText(Format("{0}: {1}", {GameUtils::GetTranslateText("Remaining"), std::to_string(remaining)}));
}

void PirateWheel::ResetProgress() {
    const int progress = IslandsWheel().progress;
    progressBar->Show(float(progress) / spinsPerTrack, std::to_string(progress));
    for (std::size_t box = 0; box < boxRewardClosedIcons.size(); ++box) {
        // With a progress of 23, 23 / 10 = 2, so boxes 0 and 1 are open.
        const bool isOpened = int(box) < progress / spinsPerBox;
        boxRewardClosedIcons[box]->SetActive(!isOpened);
        boxRewardOpenedIcons[box]->SetActive(isOpened);
    }
}

void PirateWheel::OnClickTurnWheelFree() {
    // Tests spin first, so a click during a turn does not use up the free spin. The exchange
    // clears it in the same step.
    if (spin || !std::exchange(IslandsWheel().freeSpinToday, false)) return;
    PirateWheelNoti::lastFreeSpin = TimeManager::UnixTimeNow();
    Draw("free");
    StartRoutine(TurnWheel());
}

void PirateWheel::OnClickTurnWheelGem() {
    if (spin) return;
    if (DataWrapperItem::Gem() < gemsPerSpin) {
        PlayerPrefController::DemandIAP = wheelName;
        return OpenGemOffers();
    }
    DataWrapperItem::SetGem(DataWrapperItem::Gem() - gemsPerSpin);
    GameUtils::LogCurrencySpend(Constants::ID::GEM_ID, wheelName, gemsPerSpin);
    Draw("gem");
    StartRoutine(TurnWheel());
}

void PirateWheel::OnCompleteWatchAds() {
    // Draw overwrites spin, so a prize still in progress must be paid first.
    if (spin) GiveAwardByAngle();
    IslandsWheel().adsSpinToday++;
    Draw("ads", true);
    // The ad may finish after the popup has closed; the prize is then paid without a turn.
    if (IsActive()) StartRoutine(TurnWheelWithAds());
    else GiveAwardByAngle();
}

Routine PirateWheel::TurnWheelWithAds() {
    LogInfo(AdsController::IsAdRunning() ? "Wheel from close ad" : "Wheel from complete ad");
    // The reward can arrive while the ad is still running, and the turn would go unseen behind it.
    co_await Until([] { return !AdsController::IsAdRunning(); });
    co_await RealSeconds(0.5);
    co_await TurnWheel();
}

void PirateWheel::Draw(const std::string& paidWith, bool isFromOutside) {
    const std::size_t segment = GetIndexAngle(data, Random::Range(0, 100));
    const CountObject prize{data.rewards[segment].id, data.rewards[segment].quantity};
    // Must be set before CountSpin, which writes the box into it.
    spin = Spin{.segment = segment, .prize = Rewards::AddPending({.items = {prize}, .source = wheelName, .isFromOutside = isFromOutside})};
    raycastBlock->SetActive(true);
    TrackWheel(paidWith);
    CountSpin(isFromOutside);
    MessageManager::SendMessage({QenMessageType::OnMiningResource, wheelName});
    DataWrapperQuest::GetAchievement(AchievementType::MiningResource, wheelName)->count++;
    // Saves before the wheel turns, so that quitting during the turn does not undo the spin.
    DataController::SaveData(true);
}

void PirateWheel::CountSpin(bool isFromOutside) {
    // The clamp brings a saved value outside the track back into it. From 9, the count is 10 and
    // box 0 is won; from the last place on the track, the final box is won and the progress
    // returns to 0.
    const int count = std::clamp(IslandsWheel().progress, 0, spinsPerTrack - 1) + 1;
    IslandsWheel().progress = count % spinsPerTrack;
    if (count % spinsPerBox != 0) return;
    const int box = count / spinsPerBox - 1;
    spin->boxNumber = box;
    spin->box = Rewards::AddPending({.items = data.mileStoneRewards.at(std::size_t(box)).array,
                                     .source = "pirate_wheel_box_" + std::to_string(box),
                                     .isFromOutside = isFromOutside});
    TrackWheel("milestone" + std::to_string(box + 1));
}

// Turns the wheel ten times clockwise, to the middle of the segment that was drawn. Each peg that passes pushes the pointer.
Routine PirateWheel::TurnWheel() {
    constexpr float flickDegrees = 24, shortestTick = 0.07f;
    // Reducing the start angle leaves the wheel looking the same but keeps the turns similar in
    // length. With eight segments of 45 degrees, segment 2 would end at 45 * 2.5 - 3600 = -3487.5,
    // and a turn from there would start at -247.5.
    const float from = std::fmod(circleWheel->LocalAngle(), 360.0f), to = segmentDegrees * (float(spin->segment) + 0.5f) - 3600;
    DelayInvoke([this] { AudioManager::PlaySfx(spinClip); }, 0.1);
    float lastTick = 0;
    for (float time = 0; time < spinSeconds; time += Clock::RealFrameSeconds()) {
        const float angle = std::lerp(from, to, SmootherStep(time / spinSeconds));
        // Compares with the angle still shown, so it must come before SetLocalAngle. A peg is
        // passed when the two angles lie in different segments.
        const bool hasPassedPeg = std::floor(angle / segmentDegrees) != std::floor(circleWheel->LocalAngle() / segmentDegrees);
        if (hasPassedPeg && time - lastTick > shortestTick) {
            lastTick = time;
            AudioManager::PlaySfx(tickClip);
            Tween::StopAll(pointer.Peek());
            pointer->SetLocalAngle(flickDegrees);
            RotateTo(*pointer, 0, 0.2f).Ease(EaseKind::OutBack);
        }
        circleWheel->SetLocalAngle(angle);
        co_await NextFrame();
    }
    // The loop ends before the curve reaches 1, so the exact final angle is set here.
    circleWheel->SetLocalAngle(to);
    GiveAwardByAngle();
}

void PirateWheel::GiveAwardByAngle() {
    if (!spin) return;
    // Emptying spin first makes a later call return at once, so a spin is paid only once.
    const Spin ended = *std::exchange(spin, std::nullopt);
    const WheelRewardData& prize = data.rewards[ended.segment];
    SceneObject& cell = elements[ended.segment]->Object();
    raycastBlock->SetActive(false);
    if (Rewards::Pay(ended.prize)) ItemProp::Spawn({{prize.id, prize.quantity}}, ItemProp::OnScreen(cell), true);
    PunchScale(cell, {0.5f, 0.5f}, 0.6f, 2);
    // Captures the clip instead of this, because the popup may be closing.
    Routines::DelayInvoke([clip = rewardClip] { AudioManager::PlaySfx(clip); }, 0.2);
    ResetProgress();
    CheckShowButton();
    if (!ended.boxNumber) return;
    PopupGift::InitPending(ended.box, *ended.boxNumber);
    Routines::DelayInvoke([clip = openBoxClip] { AudioManager::PlaySfx(clip); }, 0.3);
}

void PirateWheel::OnClickBox(int index) {
    popupInfo->ShowAt(*boxRewardClosedIcons.at(std::size_t(index)), data.mileStoneRewards.at(std::size_t(index)).array);
}

void PirateWheel::OnClickClose() {
    if (!spin) RunTweenClosePopup();
}

// The game may close the popup during a spin. The prize is then paid at once.
void PirateWheel::OnTweenComplete() {
    GiveAwardByAngle();
    Popup::OnTweenComplete();
}
