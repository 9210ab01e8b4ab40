// Triggers the regular saves. Once the last write was more than five seconds of game time ago, calls `save` every frame until the next
// write. Also forces a save when the game pauses.
#pragma once

#include "runtime/base/Handle.h"

class DelayedSaver : public Referable {
public:
    using Save = std::function<void(bool force)>;
    // `beforePause` is called before the forced save of a pause.
    void Init(Save save, std::function<void()> beforePause = {});
    // Restarts the five seconds. Called for each write, also if it fails.
    void MarkSaved();

private:
    void OnLate();
    void OnPause(bool paused);

    Save save;
    std::function<void()> beforePause;
    double LocalDataTimeStamp = 0;  // game time at which the five seconds started
};
