/*
 * Three guards that act through the button's interactable flag and start over each time their
 * object is enabled.
 */
#include "game/shell/interface/ButtonGuards.h"

#include "runtime/ui/Button.h"

REGISTER(ButtonDelayClick)
REGISTER(ButtonOneTimeClick)
REGISTER(InteractableButtonOnEnable)

void ButtonDelayClick::OnEnabled() { StartRoutine(WaitAndAllow()); }

Routine ButtonDelayClick::WaitAndAllow() {
    Get<Button>()->SetInteractable(false);
    co_await Seconds(delay);
    Get<Button>()->SetInteractable(true);
}

// The handler is added once, at creation; `OnEnabled` then only has to undo the lock of the last
// click.
void ButtonOneTimeClick::OnCreated() {
    Get<Button>()->SetDisabledTint({1, 1, 1, 1});
    Get<Button>()->onClick.Add(this, &ButtonOneTimeClick::Lock);
}

void ButtonOneTimeClick::OnEnabled() { Get<Button>()->SetInteractable(true); }
void ButtonOneTimeClick::Lock() { Get<Button>()->SetInteractable(false); }

void InteractableButtonOnEnable::OnEnabled() { Get<Button>()->SetInteractable(true); }
