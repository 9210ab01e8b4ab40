#include "game/shell/kit/HudIcon.h"

#include "game/shell/kit/HudPlace.h"

REGISTER(HudIcon)

void HudIcon::ShowLabel(std::string words) {
    label->Object().SetActive(!words.empty());
    label->StandStill(std::move(words));
}

void HudIcon::CountDownTo(std::int64_t unixTime, std::function<void()> onEnd) {
    label->Object().SetActive(true);
    label->CountDownTo(unixTime, std::move(onEnd));
}

void HudIcon::BringIntoView() {
    if (const auto place = Object().GetInParents<HudPlace>()) place->BringIntoView(Object());
}
