/*
 * Offers a row of rewards, each earned by watching one video. Initialize builds an element per
 * reward, and InitPanel redraws everything from the count saved by AdsRelaxController. It then
 * starts two routines: one waits for a video and unlocks the next step, the other scrolls to it.
 * OnEarnReward raises the count and saves it, which leads back to InitPanel.
 */
#include "game/ads/relax/AdsRelaxPanel.h"

#include "game/ads/AdsController.h"
#include "game/ads/relax/AdsRelaxController.h"
#include "game/catalog/offers/ConfigWrapperRelax.h"
#include "game/core/Constants.h"
#include "game/online/FirebaseServiceController.h"
#include "game/rewards/RewardPanel.h"
#include "game/save/DataController.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(AdsRelaxPanel)

namespace {
// The bar runs from the first step to the last.
constexpr float fillPerStep = 0.05229474f, fillAtStart = 0.0037f, barWidth = 4825.177f;
// Number of watched steps at which the list is scrolled to its end; 3 steps scroll it to 0.2.
constexpr float stepsPerScroll = 15;
}

AdsRelaxConfig AdsRelaxPanel::ConfigForPlayer() { return PlayerClassifyController::OfPlayer(ConfigWrapperRelax::GetRelaxConfigs()); }

void AdsRelaxPanel::Initialize() {
    data = ConfigForPlayer().rewards;
    data.resize(std::min<std::size_t>(data.size(), AdsRelaxConfig::stepCount));
    for (const CountObject& reward : data) {
        elements.push_back(Instantiate(elementTemplate, steps.Peek())->Get<AdsRelaxElement>());
        // The size already includes the new element, so numbering starts at 1. Tapping a step acts
        // as a tap on the common watch button.
        elements.back()->InitData(reward, int(elements.size()), [this] { watchAdsBtn->OnClick(); });
    }
}

void AdsRelaxPanel::Show() {
    Open();
    InitPanel();
}

void AdsRelaxPanel::InitPanel() {
    // A new day or a finished reward can call this after the panel was closed.
    if (!IsActive()) return;
    // The saved count may exceed a list that has become shorter, so it is limited before it serves
    // as an index.
    adsWatchedCount = int(std::clamp<std::int64_t>(AdsRelaxController::watchedCount, 0, std::ssize(data)));
    for (int i = 0; i < std::ssize(elements); ++i) elements[std::size_t(i)]->Init(i < adsWatchedCount);
    ShowProgress();
    // Ends the routines of an earlier call, which would otherwise offer a step or scroll alongside
    // the new ones.
    StopAllRoutines();
    StartRoutine(OfferNextStep());
    countDownText->CountDownToMidnight();
    StartRoutine(ScrollToNewest());
}

void AdsRelaxPanel::ShowProgress() {
    const bool isAtLastStep = adsWatchedCount >= AdsRelaxConfig::stepCount - 1;
    // With 3 steps watched, the fill is 3 * 0.05229474 + 0.0037, about 0.161, which puts the
    // marker at about 751.
    const float fill = isAtLastStep ? 1 : float(adsWatchedCount) * fillPerStep + fillAtStart;
    progressBar->SetFillAmount(fill);
    marker->SetActive(adsWatchedCount > 0 && !isAtLastStep);
    marker->SetAnchoredPosition({(fill - 0.005f) * barWidth, 2.2f});
    countText->SetText(std::to_string(adsWatchedCount) + "/" + std::to_string(data.size()));
}

Routine AdsRelaxPanel::OfferNextStep() {
    // Locked first, so the button cannot be used during the wait, and it stays locked when all
    // rewards are taken.
    SetWatchable(false);
    if (adsWatchedCount >= std::ssize(data)) co_return;
    while (!AdsController::Instance()->IsRewardVideoAdsReady()) co_await RealSeconds(0.1);
    SetWatchable(true);
    elements[std::size_t(adsWatchedCount)]->Offer();
    FirebaseServiceController::Instance()->LogAdsShow(std::string(Constants::AdsName::RELAX));
}

// Also fades the button's text and icon.
void AdsRelaxPanel::SetWatchable(bool canWatch) {
    watchAdsBtn->SetUsable(canWatch);
    for (const SceneObject* sign : watchAdsBtn->Object().Children()) {
        const Handle<Graphic> graphic = sign->Get<Graphic>();
        const Color tint = graphic->GetTint();
        graphic->SetTint({tint.r, tint.g, tint.b, canWatch ? 1 : 0.5f});
    }
}

Routine AdsRelaxPanel::ScrollToNewest() {
    co_await Seconds(0.25);
    // Limited to 1, the end of the list, which is reached from the fifteenth step on.
    const float target = std::min(1.0f, float(adsWatchedCount) / stepsPerScroll);
    for (float at = items->NormalizedPosition().x; std::abs(target - at) > 0.02f; co_await NextFrame()) {
        // Moves by at most one full range per second and by no more than the remaining distance,
        // so a long frame does not overshoot. The line after the loop closes the last 0.02.
        at += std::clamp(target - at, -Clock::FrameSeconds(), Clock::FrameSeconds());
        items->SetNormalizedPosition({at, 1});
    }
    items->SetNormalizedPosition({target, 1});
}

void AdsRelaxPanel::OnEarnReward() {
    if (adsWatchedCount >= std::ssize(data)) return;
    // The old count is the index and the new one is saved: after 2 videos, this gives the third
    // reward and stores 3.
    const CountObject reward = data[std::size_t(adsWatchedCount++)];
    // InitPanel reads the saved count, so NoteWatched below has to run before this callback does.
    // IfAlive guards against a panel that is gone by then.
    RewardPanel::Show({{reward}, "ads_relax", std::string(Constants::GroupVyr::ADS)}, IfAlive(this, [this] { InitPanel(); }));
    AdsRelaxController::NoteWatched(adsWatchedCount);
    DataController::CheckSaveData(true);
    FirebaseServiceController::Instance()->LogAdsRelax(adsWatchedCount, DataWrapperInfo::Level(),
                                                       PlayerClassifyController::GetPlayerClassifyLevel());
}
