// Somebody who has never seen the game, and does only what it shows: reads dialogs, taps where a hand or the arrow points,
// hands over what a popup asks for, and otherwise asks the first quest for the way.
#pragma once

#include "runtime/base/Math.h"

class Newcomer {
public:
    virtual ~Newcomer() = default;

    // At most one tap. Call it now and then while an island stands.
    void DoTheNextThing();
    static std::string TutorialStepShown();  // empty while none waits for a tap

protected:
    // The name says what is meant there.
    virtual void Touch(Vector2 point, const std::string& name);

private:
    bool Listen();
    bool SeeToPopup();
    void TakeABreak();
    bool HandOver(const std::string& popup);
    bool FollowArrow();
    bool FollowHand();
    void AskQuest();

    // False when it cannot be tapped now.
    bool Try(const std::string& name);
};
