// The last word of an event of the lines: how it went.
#pragma once

#include "game/save/events/EventStates.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

struct EventFarewell {
    std::string title;
    std::string words;
    std::vector<int> places;  // a medal for each race
    std::string player;       // his name, if it stands on a board
    FIELDS(EventFarewell, title, words, places, player)

    Record<PendingReward> prize = {};  // what is still owed to him

    // For the herald, who shows it.
    EndedEvent Note(const std::string& event, bool isWon) const;
};

class LiveopsEndPanel : public BasePopup<LiveopsEndPanel> {
public:
    Handle<Popup> Show(const EndedEvent& event);

private:
    void ShowPlaces(const std::vector<int>& places);

    Handle<Text> textTitleEnd, textEndEvent, textPlayerName;
    Handle<Image> picture;
    Handle<ScrollView> medals;  // the first one is the model for all
    Sound winSound, endSound;
    DESCRIBE(LiveopsEndPanel, Popup, textTitleEnd, textEndEvent, textPlayerName, picture, medals, winSound, endSound)
};
