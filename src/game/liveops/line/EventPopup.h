// What the popups of all timed events have in common: the time left, and the lesson behind the "?". After a prize the
// player may be asked for reminders, once the popup has closed.
#pragma once

#include "game/liveops/line/EventLesson.h"
#include "game/liveops/line/LineEvent.h"
#include "game/shell/kit/TimeLeft.h"
#include "game/shell/popups/Popup.h"

class EventPopup : public Popup {
public:
    void OnTweenComplete() override;
    void OnDisabled() override;

protected:
    void CountDown(const LineEvent& event);
    void AskForRemindersLater() { hasGivenPrize = true; }

    Handle<TimeLeft> clock;
    Handle<EventLesson> lesson;

private:
    bool hasGivenPrize = false;
    DESCRIBE(EventPopup, Popup, clock, lesson)
};
