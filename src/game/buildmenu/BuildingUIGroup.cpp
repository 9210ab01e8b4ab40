#include "game/buildmenu/BuildingUIGroup.h"

#include "game/shell/RunningTutorial.h"
#include "runtime/ui/ScrollView.h"

REGISTER(BuildingUIGroup)

void BuildingUIGroup::Choose() {
    tab->SetActive(true);
    // Tutorials point at the first cards.
    if (const auto scroll = tab->Get<ScrollView>(); scroll && RunningTutorial::Any()) scroll->SetNormalizedPosition({0, 1});
    icon->SetLocalScale(1);
    header->SetActive(true);
    noti->SetActive(false);
}

void BuildingUIGroup::Leave(bool hasNews) {
    constexpr float quietIcon = 0.74f;
    if (tab->IsActiveSelf()) onClose();
    tab->SetActive(false);
    icon->SetLocalScale(quietIcon);
    header->SetActive(false);
    noti->SetActive(hasNews);
}
