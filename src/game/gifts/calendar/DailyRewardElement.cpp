/*
 * Shows one calendar day, which it knows from its position among its siblings: InitData fills in
 * the gift, Init redraws it from the calendar's state, and a click claims the gift through the
 * calendar, whose message makes the panel call ShowClaim.
 */
#include "game/gifts/calendar/DailyRewardElement.h"

#include "game/gifts/calendar/DailyRewardCalendar.h"
#include "game/rewards/ItemProp.h"
#include "game/save/GameUtils.h"
#include "game/shell/sprites/SpriteController.h"
#include "runtime/scene/Tweens.h"
#include "runtime/ui/Button.h"

REGISTER(DailyRewardElement)

void DailyRewardElement::InitData(const CountObject& data) {
    // The gift stays empty for this day, so ShowClaim spawns no item for the dog.
    if (Index() == DailyRewardCalendar::dayOfTheDog) return;
    gift = data;
    quantity->SetText("x" + std::to_string(gift.count));
    SpriteController::ShowIcon(icon, gift.id);
}

void DailyRewardElement::Init() {
    const bool isDue = DailyRewardCalendar::IsDue(Index());
    highlight->SetActive(isDue);
    bgDefault->SetActive(!isDue);
    mask->SetActive(DailyRewardCalendar::IsClaimed(Index()));
    Get<Button>()->SetInteractable(isDue);
    dayText->SetText(GameUtils::GetTranslateText("Day") + " " + std::to_string(Index() + 1));
}

void DailyRewardElement::OnClickReward() { DailyRewardCalendar::Claim(Index()); }

void DailyRewardElement::ShowClaim() {
    Init();
    PunchScale(*mask, {0.15f, 0.15f}, 0.35f);
    if (gift) ItemProp::Spawn({gift}, ItemProp::OnScreen(icon->Object()), true);
}
