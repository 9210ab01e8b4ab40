/*
 * Enabled hands are kept in a shared list in the order of their appearance. Each change to the
 * list picks the one visible hand anew and fades the others out.
 */
#include "game/shell/interface/FadeInHand.h"

#include "runtime/ui/CanvasGroup.h"

REGISTER(FadeInHand)

void FadeInHand::OnEnabled() {
    const Handle<CanvasGroup> group = Get<CanvasGroup>();
    group->SetInteractable(false);
    group->SetAlpha(0);
    isShown = false;
    hands->emplace_back(this);
    UpdateVisibleHand();
}

void FadeInHand::OnDisabled() {
    std::erase(*hands, Handle(this));
    UpdateVisibleHand();
}

void FadeInHand::UpdateVisibleHand() {
    constexpr float seconds = 0.2f;
    std::erase_if(*hands, [](const auto& hand) { return !hand; });
    // Searches from the newest hand to the oldest for one of normal priority; if there is none,
    // the newest hand of low priority wins.
    const auto stays = std::find_if(hands->rbegin(), hands->rend(), [](const auto& hand) { return !hand->isLowPriority; });
    const Handle<FadeInHand> one = stays != hands->rend() ? *stays : hands->empty() ? Handle<FadeInHand>() : hands->back();
    for (const Handle<FadeInHand>& hand : *hands) {
        const bool shown = hand == one;
        // Hands whose state stays the same are skipped, so a fade in progress is not restarted.
        if (std::exchange(hand->isShown, shown) == shown) continue;
        const Handle<CanvasGroup> group = hand->Get<CanvasGroup>();
        // A fade in the opposite direction may still be running and would compete for the alpha
        // value.
        Tween::StopAll(&*group);
        group->FadeTo(shown ? 1 : 0, seconds);
    }
}
