// The last word of an event of the lines: how it went, and what is still due to the player. That is owed already; closing
// the panel hands it over.
#pragma once

#include "game/rewards/Rewards.h"
#include "game/shell/popups/Popup.h"
#include "runtime/sound/Sound.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/ScrollView.h"
#include "runtime/ui/Text.h"

struct EventFarewell {
    std::string event;  // whose picture is shown: "Events/<event>_end"
    std::string title;
    std::string words;
    std::vector<int> places;  // a medal for each race
    RewardBatch prize;
    std::string player = {};  // his name, if it stands on a board
};

class LiveopsEndPanel : public BasePopup<LiveopsEndPanel> {
public:
    Handle<Popup> Show(EventFarewell farewell);

    void OnTweenComplete() override;

private:
    void ShowPlaces(const std::vector<int>& places);

    Handle<Text> textTitleEnd, textEndEvent, textPlayerName;
    Handle<Image> picture;
    Handle<ScrollView> medals;  // the first one is the model for all
    Sound winSound, endSound;
    RewardBatch prize;
    DESCRIBE(LiveopsEndPanel, Popup, textTitleEnd, textEndEvent, textPlayerName, picture, medals, winSound, endSound)
};
