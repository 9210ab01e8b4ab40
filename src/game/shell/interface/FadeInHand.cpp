#include "game/shell/interface/FadeInHand.h"

#include "runtime/ui/CanvasGroup.h"

REGISTER(FadeInHand)

void FadeInHand::OnEnabled() {
    const Handle<CanvasGroup> group = Get<CanvasGroup>();
    group->SetInteractable(false);
    group->SetAlpha(0);
    group->FadeTo(1, 0.2f);
}
