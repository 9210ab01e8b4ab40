/*
 * Loads the main screen with large amounts, a ready video ad, an inventory badge and 26 extra
 * icons, pictures it, and then opens the expander.
 */
#include "game/inventory/InventoryBadge.h"
#include "game/save/TimeManager.h"
#include "game/shell/kit/HudIcon.h"
#include "runtime/scene/Template.h"
#include "tests/screens/ScreenTest.h"
#include "tests/support/WatchAds.h"

namespace {
void AddHudIcons(std::string_view place, int count) {
    for (int i = 0; i < count; ++i) {
        const auto icon = Instantiate(Template::Load("kit/HudIcon"), &*FindByName(place))->Get<HudIcon>();
        // The times grow with the square of i, so short and long countdowns appear together: 15
        // minutes for i = 0, about 82 minutes for 1 and more than 5 days for 11.
        icon->CountDownTo(TimeManager::UnixTimeNow() + 900 + i * i * 4000);
        icon->ShowBadge(i % 3);
    }
}
}

// Shows every button, and more icons than there is room for.
SCREENS(Hud) {
    StartGameAt({.level = 4, .items = {{"m_21", 190}, {"ss_001", 12500}}});
    ScriptedNetwork::Use();
    PlayUntil([] { return AdsController::Instance()->IsRewardVideoAdsReady(); });
    DataWrapperItem::SetEnergy(14);
    InventoryBadge::Set(true);
    AddHudIcons("RightColumn", 12);
    AddHudIcons("TopRow", 5);
    AddHudIcons("LowerStrip", 9);
    Picture<"UIPlay">("full");
    Tap("Expander/Expand");
    Tap("Unfolded/InviteLock");
    Picture<"Expander">();
}
