/*
 * Hides the HUD's bottom bar on enabling and asks for it back on disabling.
 */
#include "game/hud/HudBarHider.h"

#include "game/hud/UIPlay.h"

REGISTER(HudBarHider)

void HudBarHider::OnEnabled() {
    if (const auto hud = UIPlay::Instance()) hud->HideBottomUI();
}

void HudBarHider::OnDisabled() {
    if (UIPlay::HasInstance()) UIPlay::Instance()->ShowBottomUI();
}
