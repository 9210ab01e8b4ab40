/*
 * Runs coroutines over several frames, and single actions at a later time. StartRoutine takes the
 * first step at once and hands an unfinished run to the scheduler, whose StepAll resumes it
 * whenever its wait is due. The owner's list and the scheduler's list share that run, so stopping
 * it through the owner only marks it as ended for the scheduler, which drops it at the end of
 * StepAll. Named calls are kept apart from routines and go by game time.
 */
#include "runtime/base/Routine.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Run.h"

namespace {
struct NamedCall {
    Lifetime owner;
    // Only compared, never dereferenced, because the owner may be gone.
    const RoutineOwner* target;
    std::string name;
    double due;
    std::function<void()> action;
};

struct RoutinesState {
    std::vector<std::shared_ptr<RoutineRun>> running;
    std::vector<NamedCall> calls;
    RoutineOwner sceneHolder;
    RoutineOwner persistentHolder;
};
PerRun<RoutinesState> scheduler;

Routine Delayed(std::function<void()> action, double realSeconds) {
    if (realSeconds > 0) co_await RealSeconds(realSeconds);
    else co_await NextFrame();
    if (action) action();
}
}

bool RoutineHandle::IsRunning() const {
    const auto alive = run.lock();
    return alive && !alive->ended;
}

void RoutineRun::Await(Wait next) {
    wait = std::move(next);
    waitingSince = Clock::FrameNumber();
    // The deadline is fixed when the wait begins: Seconds(0.4) at game second 12 is due at 12.4.
    if (wait.what == Wait::For::GameTime) until = Clock::GameSeconds() + wait.seconds;
    if (wait.what == Wait::For::RealTime) until = Clock::RealSeconds() + wait.seconds;
    waiting = true;
}

bool RoutineRun::IsDue() const {
    // A wait that begins in frame 10 is first tested in frame 11, even if its condition already
    // holds.
    if (Clock::FrameNumber() <= waitingSince) return false;
    switch (wait.what) {
        case Wait::For::Frame: return true;
        case Wait::For::GameTime: return Clock::GameSeconds() >= until;
        case Wait::For::RealTime: return Clock::RealSeconds() >= until;
        case Wait::For::Test: return wait.test();
        case Wait::For::Routine: return !wait.routine.IsRunning();
    }
    return true;
}

void RoutineRun::Step() {
    stepping = true;
    // Awaiting an inner routine only changes `current`, and so does its end, so the loop goes on
    // with the inner routine or its caller in the same frame. It stops when Await sets `waiting`,
    // End sets `ended`, or the outermost routine has finished and `current` is null.
    waiting = false;
    while (!waiting && !ended && current) current.resume();
    stepping = false;
    if (!current) {
        ended = true;
        if (auto failure = std::exchange(error, nullptr)) {
            try {
                std::rethrow_exception(failure);
            } catch (...) {
                LogFailure();
            }
        }
    }
    if (ended) routine.Destroy();
}

void RoutineRun::LogFailure() const { LogException("Routine of " + NameOf(*owner)); }

void RoutineRun::End() {
    ended = true;
    // A routine that stops itself is still executing, so its frame must not be destroyed yet. Step
    // does that after its loop.
    if (!stepping) routine.Destroy();
}

RoutineOwner::~RoutineOwner() { StopAllRoutines(); }

RoutineHandle RoutineOwner::StartRoutine(Routine routine) {
    if (!routine) return {};
    if (IsDestroyed() || !CanStartRoutines()) {
        LogWarning("[Routine] not started: " + NameOf(typeid(*this)) + " is inactive or destroyed");
        return {};
    }
    auto run = std::make_shared<RoutineRun>();
    run->routine = std::move(routine);
    run->owner = &typeid(*this);
    run->Enter(run->routine, nullptr);
    std::erase_if(routines, [](const auto& old) { return old->ended; });
    // Listed before the first step, so that StopAllRoutines also reaches this run when it is
    // called from within that step.
    routines.push_back(run);
    run->Step();  // may destroy this owner
    if (!run->ended) scheduler->running.push_back(run);
    return RoutineHandle(run);
}

void RoutineOwner::StopRoutine(const RoutineHandle& routine) {
    if (const auto run = routine.run.lock()) run->End();
}

void RoutineOwner::StopAllRoutines() {
    // The list is emptied first, because End destroys the locals of a coroutine, and their
    // destructors may start or stop routines of this owner.
    for (const auto& run : std::exchange(routines, {})) run->End();
}

RoutineHandle RoutineOwner::DelayInvoke(std::function<void()> action, double realSeconds) {
    return StartRoutine(Delayed(std::move(action), realSeconds));
}

void RoutineOwner::InvokeUnique(std::string_view name, double seconds, std::function<void()> action) {
    CancelInvoke(name);
    scheduler->calls.push_back({Lifetime(this), this, std::string(name), Clock::GameSeconds() + seconds, std::move(action)});
}

bool RoutineOwner::IsPending(std::string_view name) const {
    return std::any_of(scheduler->calls.begin(), scheduler->calls.end(),
                       [&](const NamedCall& call) { return call.owner && call.target == this && call.name == name; });
}

void RoutineOwner::CancelInvoke(std::string_view name) {
    // The address alone is not enough: a new owner may have been created where a destroyed one
    // was.
    std::erase_if(scheduler->calls, [&](const NamedCall& call) { return call.owner && call.target == this && call.name == name; });
}

RoutineOwner& Routines::SceneHolder() { return scheduler->sceneHolder; }
RoutineOwner& Routines::PersistentHolder() { return scheduler->persistentHolder; }

void Routines::StepAll() {
    std::vector<NamedCall> due;
    // Due calls are taken out before they run, because an action may add or cancel calls and so
    // change this list.
    std::erase_if(scheduler->calls, [&](NamedCall& call) {
        if (!call.owner) return true;
        if (call.due > Clock::GameSeconds()) return false;
        due.push_back(std::move(call));
        return true;
    });
    // The owner is tested again, because an earlier action may have destroyed it.
    for (const NamedCall& call : due)
        if (call.owner) TryOrLog(call.name, call.action);

    // Routines that start during the loop are added at the end of the list, and have already taken their first step.
    const std::size_t count = scheduler->running.size();
    for (std::size_t i = 0; i < count; ++i) {
        // A copy of the pointer, because a step may start routines, and the growing list then
        // moves its elements.
        const std::shared_ptr<RoutineRun> run = scheduler->running[i];
        if (run->ended) continue;
        try {
            if (run->IsDue()) run->Step();
        } catch (...) {  // a wait condition that throws ends its routine
            run->LogFailure();
            run->End();
        }
    }
    std::erase_if(scheduler->running, [](const auto& run) { return run->ended; });
}
