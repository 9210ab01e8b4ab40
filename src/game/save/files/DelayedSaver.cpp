#include "game/save/files/DelayedSaver.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Frame.h"

namespace {
constexpr double secondsBetweenSaves = 5;
}

void DelayedSaver::Init(Save action, std::function<void()> pauseAction) {
    save = std::move(action);
    beforePause = std::move(pauseAction);
    MarkSaved();
    Frame::On(Frame::Late).Add(this, &DelayedSaver::OnLate);
    Frame::OnPause().Add(this, &DelayedSaver::OnPause);
}

void DelayedSaver::MarkSaved() { LocalDataTimeStamp = Clock::GameSeconds(); }

void DelayedSaver::OnLate() {
    if (Clock::GameSeconds() - LocalDataTimeStamp > secondsBetweenSaves) save(false);
}

void DelayedSaver::OnPause(bool paused) {
    if (!paused) return;
    if (beforePause) beforePause();
    save(true);
}
