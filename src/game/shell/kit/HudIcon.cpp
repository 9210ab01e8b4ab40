#include "game/shell/kit/HudIcon.h"

#include "game/shell/kit/HudIconArea.h"

REGISTER(HudIcon)

void HudIcon::ShowLabel(std::string words) {
    label->Object().SetActive(!words.empty());
    label->ShowText(std::move(words));
}

void HudIcon::CountDownTo(std::int64_t unixTime, std::int64_t totalSeconds, std::function<void()> onEnd) {
    label->Object().SetActive(true);
    label->CountDownTo(unixTime, totalSeconds, std::move(onEnd));
}

void HudIcon::BringIntoView() {
    if (const auto place = Object().GetInParents<HudIconArea>()) place->BringIntoView(Object());
}
