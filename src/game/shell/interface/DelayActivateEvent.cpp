/*
 * Starts one routine for each entry, so the delays run side by side and a long one does not hold
 * up the others.
 */
#include "game/shell/interface/DelayActivateEvent.h"

REGISTER(DelayActivateEvent)

void DelayActivateEvent::OnEnabled() {
    for (std::size_t i = 0; i < eventsToActivate.size(); ++i) StartRoutine(WaitAndActivate(i));
}

Routine DelayActivateEvent::WaitAndActivate(std::size_t index) {
    co_await Seconds(eventsToActivate[index].delay);
    eventsToActivate[index].onActivate();
}
