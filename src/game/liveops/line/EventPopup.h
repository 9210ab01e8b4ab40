// Base class of event popups: shows the time left and the help behind the "?" button. After the player has received a
// prize, closing the popup may open the request for the notification permission.
#pragma once

#include "game/liveops/line/EventHelp.h"
#include "game/liveops/line/LineEvent.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"

class EventPopup : public Popup {
public:
    void OnTweenComplete() override;
    void OnDisabled() override;

protected:
    void CountDown(const LineEvent& event);
    void AskForNotificationsOnClose() { hasGivenPrize = true; }

    Handle<TimeLeft> clock;
    Handle<EventHelp> help;

private:
    bool hasGivenPrize = false;
    DESCRIBE(EventPopup, Popup, clock, help)
};
