// Unlocks a helper once the player has reached a level, completed a quest, or both. On whichever island the player is, the helper
// appears beside the lead character and starts a dialog. If the conditions were met earlier, this happens when an island is loaded.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class CharacterArrival : public Component, public IMessageHandle {
public:
    // Starts waiting for the conditions. Called while the helper is hidden.
    void Await();
    void HandleMessage(const Message& message) override;

private:
    bool IsDue() const;
    void UnlockAndAppear();
    Routine PlayArrival();

    int level = 0;
    std::string quest;
    std::string dialogId;
    Template fxArrive;
    Sound arriveClip;
    bool isIntroduced = false;
    DESCRIBE(CharacterArrival, Component, level, quest, dialogId, fxArrive, arriveClip)
};
