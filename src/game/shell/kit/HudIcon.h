// A round picture at the edge of the screen that leads to a sale, an event or a list of quests; with a badge, and a label
// that may count down. Build on kit/HudIcon, and put it into one of the places named in hud/UIPlay. Hidden, it takes no room.
#pragma once

#include "game/shell/kit/Badge.h"
#include "game/shell/kit/TimeLeft.h"

class HudIcon : public Component {
public:
    void ShowBadge(int count) { badge->Show(count); }  // hidden at 0
    void ShowLabel(std::string words);                 // hidden when empty
    // Until that time of the game's clock; `onEnd` runs once, when it is reached while the icon is shown.
    void CountDownTo(std::int64_t unixTime, std::function<void()> onEnd = {});
    // For whoever is about to point at it: its place scrolls there, and whatever lies over it goes away.
    void BringIntoView();

private:
    Handle<Badge> badge;
    Handle<TimeLeft> label;
    DESCRIBE(HudIcon, Component, badge, label, BringIntoView)
};
