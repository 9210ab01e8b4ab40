// Simulates a new player who does only what the game shows: reads dialogs, taps where a hand or the arrow points, hands over what a popup
// asks for, and otherwise taps the first quest to be shown the way.
#pragma once

#include "debug/playthrough/Reader.h"

class Newcomer : public Reader {
public:
    // Makes at most one tap. Call it regularly while an island is loaded.
    void DoTheNextThing();
    static std::string TutorialStepShown();  // empty if no step waits for a tap

private:
    bool HandlePopup();
    void TakeABreak();
    bool HandOver(const std::string& popup);
    bool FollowArrow();
    bool FollowHand();
    void AskQuest();
};
