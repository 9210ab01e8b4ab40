// The popup that shows the result of a line event.
#pragma once

#include "game/save/events/EventStates.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

// Content of the popup. EndedEvent stores it as JSON until the popup is shown.
struct EventResult {
    std::string title;
    std::string words;
    std::vector<int> places;  // the player's place in each race, shown as medals
    std::string player;       // name of the player; if empty, the event's name is shown
    FIELDS(EventResult, title, words, places, player)

    Record<PendingReward> prize = {};  // the prizes not paid yet

    // Returns the result as NewsQueue stores and shows it.
    EndedEvent ToEndedEvent(const std::string& event, bool isWon) const;
};

class LiveopsEndPanel : public BasePopup<LiveopsEndPanel> {
public:
    Handle<Popup> Show(const EndedEvent& event);

private:
    void ShowPlaces(const std::vector<int>& places);

    Handle<Text> textTitleEnd, textEndEvent, textPlayerName;
    Handle<Image> picture;
    Handle<ScrollView> medals;  // the first medal is copied for the others
    Sound winSound, endSound;
    DESCRIBE(LiveopsEndPanel, Popup, textTitleEnd, textEndEvent, textPlayerName, picture, medals, winSound, endSound)
};
