#include "game/shell/interface/DelayActivateEvent.h"

REGISTER(DelayActivateEvent)

Routine DelayActivateEvent::WaitAndActivate() {
    co_await Seconds(delay);
    onActivate();
}
