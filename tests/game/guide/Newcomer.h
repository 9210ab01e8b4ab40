// Somebody who has never seen the game, and does only what it shows: reads dialogs, taps where a hand or the arrow points,
// hands over what a popup asks for, and otherwise asks the first quest for the way.
#pragma once

#include "tests/support/GameTest.h"

class Newcomer : public GameTest {
protected:
    // Fails with the last things that were tapped, when it takes more than that much play.
    void PlayOn(const std::function<bool()>& untilThis, std::chrono::duration<double> patience);
    static std::string TutorialStepShown();  // empty while none waits for a tap

    bool tapsTwice = false;
    std::vector<std::string> taps;

private:
    void DoTheNextThing();
    bool Listen();
    bool SeeToPopup();
    void TakeABreak();
    bool HandOver(const std::string& popup);
    bool FollowArrow();
    bool FollowHand();
    void AskQuest();

    // False when it cannot be tapped now.
    bool Try(const std::string& name);
    void Press(Vector2 point, std::string name);
};
