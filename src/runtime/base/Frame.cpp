#include "runtime/base/Frame.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Http.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/Preferences.h"
#include "runtime/base/Routine.h"
#include "runtime/base/Run.h"
#include "runtime/base/Tween.h"
#include "runtime/base/Worker.h"

namespace {
constexpr double secondsBetweenPreferenceWrites = 5;

struct FrameState {
    std::array<Event<>, Frame::PhaseCount> phases;
    Event<bool> onPause;
    Event<> onQuit;
    bool paused = false;
    double nextPreferenceWrite = 0;
};
PerRun<FrameState> loop;
}

Event<>& Frame::On(Phase phase) { return loop->phases[phase]; }

void Frame::Step(double realSeconds) {
    Clock::BeginFrame(realSeconds);
    On(Input)();
    Http::Step();
    if (Clock::IsStepped()) Worker::Finish();  // stepped time would otherwise run ahead of the disk
    MainThread::RunPosted();
    On(Contacts)();
    On(FirstFrames)();
    On(EachFrame)();
    Routines::StepAll();
    Tween::StepAll();
    On(Late)();
    On(Layout)();
    On(Destructions)();
    if (Clock::RealSeconds() >= loop->nextPreferenceWrite) {
        loop->nextPreferenceWrite = Clock::RealSeconds() + secondsBetweenPreferenceWrites;
        Preferences::Save();
    }
}

Event<bool>& Frame::OnPause() { return loop->onPause; }

void Frame::Pause(bool paused) {
    if (std::exchange(loop->paused, paused) == paused) return;
    loop->onPause(paused);
    if (!paused) return;
    Preferences::Save();
    Worker::Finish();
}

bool Frame::IsPaused() { return loop->paused; }
Event<>& Frame::OnQuit() { return loop->onQuit; }
