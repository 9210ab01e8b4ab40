// Somebody who has never seen the game, and does only what it shows: reads dialogs, taps where a hand or the arrow points,
// hands over what a popup asks for, and otherwise asks the first quest for the way.
#pragma once

#include "debug/playthrough/Reader.h"

class Newcomer : public Reader {
public:
    // At most one tap. Call it now and then while an island stands.
    void DoTheNextThing();
    static std::string TutorialStepShown();  // empty while none waits for a tap

private:
    bool SeeToPopup();
    void TakeABreak();
    bool HandOver(const std::string& popup);
    bool FollowArrow();
    bool FollowHand();
    void AskQuest();
};
