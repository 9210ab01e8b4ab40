/*
 * Hides or shows all main UI parts. Hiding happens at once, while showing waits until no
 * `HudHider` is active.
 */
#include "game/shell/interface/HudHider.h"

#include "game/shell/SceneRoles.h"

REGISTER(HudHider)

void HudHider::OnEnabled() { HideMainUI(); }
void HudHider::OnDisabled() { ShowMainUI(); }

void HideMainUI() {
    for (const auto& part : Scenes::FindAll<MainUIPart>(true)) part->Hide();
}

void ShowMainUI() {
    if (std::ranges::any_of(Scenes::FindAll<HudHider>(), &HudHider::IsActive)) return;  // another object still needs the screen
    for (const auto& part : Scenes::FindAll<MainUIPart>(true)) part->Show();
}
