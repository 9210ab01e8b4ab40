// Asks for what was marked to be saved: at most every five seconds of play, and at once when the game pauses.
#pragma once

#include "runtime/base/Handle.h"

class DelayedSaver : public Referable {
public:
    using Save = std::function<void(bool force)>;
    // `beforePause` runs before the forced save.
    void Init(Save save, std::function<void()> beforePause = {});
    // The five seconds begin again, after a write and also after one that failed.
    void MarkSaved();

private:
    void OnLate();
    void OnPause(bool paused);

    Save save;
    std::function<void()> beforePause;
    double LocalDataTimeStamp = 0;  // in game time, when the five seconds began
};
