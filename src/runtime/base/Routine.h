// Routines: things that take several frames, written as one story. They belong to an owner and end for good when it
// is hidden or destroyed. The first step runs inside the call that starts them.
//
//     Routine Cloud::FadeAway() {
//         puppet->Play("Disappear");
//         co_await Seconds(0.4f);
//         Destroy(Object());
//     }
//
// Take arguments by value: references would not outlive the first wait.
#pragma once

#include "runtime/base/Handle.h"

class RoutineOwner;
struct RoutineRun;

// What a started routine is known by. It may be asked, awaited and stopped long after the routine has ended.
class RoutineHandle {
public:
    RoutineHandle() = default;
    bool IsRunning() const;
    explicit operator bool() const { return IsRunning(); }

private:
    friend class RoutineOwner;
    friend struct RoutineRun;
    explicit RoutineHandle(std::weak_ptr<RoutineRun> run) : run(std::move(run)) {}
    std::weak_ptr<RoutineRun> run;
};

// What a routine waits for. A wait never ends inside the frame's step in which it began.
struct Wait {
    enum class For { Frame, GameTime, RealTime, Test, Routine };
    For what = For::Frame;
    double seconds = 0;
    std::function<bool()> test;
    RoutineHandle routine;

    bool await_ready() const { return false; }
    template<class Promise> void await_suspend(std::coroutine_handle<Promise> caller) { caller.promise().run->Await(std::move(*this)); }
    void await_resume() const {}
};
inline Wait NextFrame() { return {}; }
inline Wait Seconds(double seconds) { return {Wait::For::GameTime, seconds, {}, {}}; }
inline Wait RealSeconds(double seconds) { return {Wait::For::RealTime, seconds, {}, {}}; }
inline Wait Until(std::function<bool()> test) { return {Wait::For::Test, 0, std::move(test), {}}; }
inline Wait Ended(RoutineHandle routine) { return {Wait::For::Routine, 0, {}, std::move(routine)}; }

class [[nodiscard]] Routine {
public:
    struct promise_type;
    using Frame = std::coroutine_handle<promise_type>;

    Routine() = default;
    Routine(Routine&& other) noexcept : frame(std::exchange(other.frame, nullptr)) {}
    Routine& operator=(Routine&& other) noexcept {
        std::swap(frame, other.frame);
        return *this;
    }
    ~Routine() { Destroy(); }
    void Destroy() {
        if (auto old = std::exchange(frame, nullptr)) old.destroy();
    }
    explicit operator bool() const { return bool(frame); }

    // `co_await Inner()` runs it as a part of the caller and passes its exceptions outwards.
    auto operator co_await() &&;

private:
    friend struct RoutineRun;
    explicit Routine(Frame frame) : frame(frame) {}
    Frame frame;
};

// A routine on its way. Stepped by a loop, so that nesting never grows the stack.
struct RoutineRun {
    Routine routine;
    const std::type_info* owner = nullptr;
    Routine::Frame current;
    Wait wait;
    std::uint64_t waitingSince = 0;
    double until = 0;
    bool stepping = false;
    bool waiting = false;
    bool ended = false;
    std::exception_ptr error;

    void Await(Wait next);
    bool IsDue() const;
    void Step();
    void End();
    void Enter(const Routine& inner, Routine::Frame caller);
    void LogFailure() const;
};

struct Routine::promise_type {
    RoutineRun* run = nullptr;
    Frame caller;
    std::exception_ptr error;

    Routine get_return_object() { return Routine(Frame::from_promise(*this)); }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept {
        if (!caller) run->error = error;
        run->current = caller;
        return {};
    }
    void unhandled_exception() { error = std::current_exception(); }
    void return_void() {}
};

inline auto Routine::operator co_await() && {
    struct Inner {
        Routine routine;
        bool await_ready() const { return !routine; }
        void await_suspend(Frame caller) { caller.promise().run->Enter(routine, caller); }
        void await_resume() const {
            if (routine && routine.frame.promise().error) std::rethrow_exception(routine.frame.promise().error);
        }
    };
    return Inner{std::move(*this)};
}

inline void RoutineRun::Enter(const Routine& inner, Routine::Frame caller) {
    inner.frame.promise().run = this;
    inner.frame.promise().caller = caller;
    current = inner.frame;
}

// Whoever starts routines: every component, and the two holders below.
class RoutineOwner : public Referable {
public:
    ~RoutineOwner() override;

    // Starting on a hidden owner is logged and gives an empty handle.
    RoutineHandle StartRoutine(Routine routine);
    void StopRoutine(const RoutineHandle& routine);
    void StopAllRoutines();

    // Runs the action after so many real seconds, 0 = next frame, never inside the call. It ends with the routines.
    RoutineHandle DelayInvoke(std::function<void()> action, double realSeconds = 0);

    // One pending call per name, in game time: asking again replaces it. It survives hiding and ends with destruction.
    void InvokeUnique(std::string_view name, double seconds, std::function<void()> action);
    bool IsPending(std::string_view name) const;
    void CancelInvoke(std::string_view name);

protected:
    virtual bool CanStartRoutines() const { return true; }

private:
    friend class Routines;
    std::vector<std::shared_ptr<RoutineRun>> routines;
};

// All routines and named calls of the run.
class Routines {
public:
    // Two holders for what belongs to no object: one ends at every scene unload, one lives as long as the run.
    static RoutineOwner& SceneHolder();
    static RoutineOwner& SurvivingHolder();

    // On the holder that survives: for what no hidden or destroyed component may stop. Test your handles in the action.
    static RoutineHandle DelayInvoke(std::function<void()> action, double realSeconds = 0) {
        return SurvivingHolder().DelayInvoke(std::move(action), realSeconds);
    }

    // One frame: steps whatever is due. Called once, after the per-frame calls.
    static void StepAll();
};
