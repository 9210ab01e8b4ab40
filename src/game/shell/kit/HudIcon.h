// Round icon at the edge of the screen that opens a sale, an event or a list of quests. It has a badge, and a label that can show
// a countdown. Build its template on kit/HudIcon and add it to a HudIconArea of hud/UIPlay. A hidden icon takes up no space.
#pragma once

#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"

class HudIcon : public Component {
public:
    void ShowBadge(int count) { badge->Show(count); }  // hidden at 0
    void ShowLabel(std::string words);                 // hidden when empty
    // Counts down to `unixTime` on the game clock. `onEnd` runs once, when that time has been reached and the icon is visible.
    void CountDownTo(std::int64_t unixTime, std::function<void()> onEnd = {}) { CountDownTo(unixTime, 0, std::move(onEnd)); }
    void CountDownTo(std::int64_t unixTime, std::int64_t totalSeconds, std::function<void()> onEnd = {});
    // Scrolls the icon into view and hides what covers it. Call this before pointing at the icon.
    void BringIntoView();

private:
    Handle<Badge> badge;
    Handle<TimeLeft> label;
    DESCRIBE(HudIcon, Component, badge, label, BringIntoView)
};
