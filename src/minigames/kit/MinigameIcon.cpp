#include "minigames/kit/MinigameIcon.h"

#include "game/core/Constants.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/effects/AddPointEffect.h"
#include "game/shell/popups/UIHolder.h"
#include "game/story/NewsQueue.h"
#include "minigames/kit/EditionLook.h"
#include "minigames/kit/Editions.h"
#include "minigames/kit/MinigameBoard.h"
#include "runtime/base/Strings.h"

REGISTER(MinigameIcon)

static constexpr double secondsBetweenTaps = 2;

Handle<MinigameIcon> MinigameIcon::Of(const Edition& edition) {
    for (const auto& icon : Scenes::FindAll<MinigameIcon>(true))
        if (icon->edition.Peek() == &edition) return icon;
    return {};
}

void MinigameIcon::Begin() {
    edition = &Editions::Get(eventName);
    edition->onChange.Add(this, &MinigameIcon::Refresh);
    Listen({QenMessageType::OnConsumeItem});
    ApplyLook(Object(), *edition);
}

void MinigameIcon::Refresh() {
    Object().SetActive(edition->CanBePlayed());
    if (!edition->CanBePlayed()) return;
    Icon().CountDownTo(edition->Record().endTime, edition->UsualLength());
    Icon().ShowBadge(edition->ReadyCount());
    const auto [done, needed] = edition->Progress();
    if (!sliderProgress) return;
    sliderProgress->SetValue(float(done) / float(std::max(needed, 1)));
    textProgress->SetText(Format(progressFormat, {std::to_string(done), std::to_string(needed)}));
}

void MinigameIcon::HandleMessage(const Message& message) {
    if (Object().IsActive() && textProgress && message.Get<std::string>(0) == Constants::ID::ENERGY_ID)
        SpawnAddPointEffect(textProgress->Object().Position());
}

void MinigameIcon::OnClick() {
    const double now = Clock::RealSeconds();
    const bool isTooSoon = now - timeClick < secondsBetweenTaps && !RunningTutorial::Any();  // a tutorial taps only once
    if (isTooSoon || UIHolder::Instance()->HasOpenPopup()) return;
    timeClick = now;
    if (!NewsQueue::ShowUnseenIntroduction(eventName)) StartRoutine(OpenAfterTutorial());
}

// Waits for the end of the tutorial that pointed at the icon: until then, the save still holds the state from before the tutorial.
Routine MinigameIcon::OpenAfterTutorial() {
    co_await Until([] { return !RunningTutorial::Any(); });
    MinigameBoard::Open(*edition);
}
