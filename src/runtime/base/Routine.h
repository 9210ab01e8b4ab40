// Routines are coroutines: functions that take several frames. They belong to an owner, and end for good when it is
// hidden or destroyed. The first step runs inside the call that starts the routine.
//
//     Routine Cloud::FadeAway() {
//         puppet->Play("Disappear");
//         co_await Seconds(0.4f);
//         Destroy(Object());
//     }
//     StartRoutine(FadeAway());  // in another method of Cloud
//
// Pass arguments by value, because references may be invalid after the first wait.
#pragma once

#include "runtime/base/Handle.h"

class RoutineOwner;
struct RoutineRun;

// Refers to a started routine. It can be queried, awaited and stopped, even after the routine has ended.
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

// A condition for `co_await`, made by the functions below. Every wait lasts until the next frame at least.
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

    // `co_await Inner()` runs another routine as a part of this one, which also receives its exceptions.
    auto operator co_await() &&;

private:
    friend struct RoutineRun;
    explicit Routine(Frame frame) : frame(frame) {}
    Frame frame;
};

// A running routine. Step uses a loop instead of recursion, so nested routines do not fill the stack.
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

// Base of everything that starts routines: components, managers, and the two holders below.
class RoutineOwner : public Referable {
public:
    ~RoutineOwner() override;

    // If the owner is hidden, nothing starts: this is logged, and the returned handle is empty.
    RoutineHandle StartRoutine(Routine routine);
    void StopRoutine(const RoutineHandle& routine);
    void StopAllRoutines();

    // Calls the action after this many real seconds; 0 = on the next frame. The call is cancelled together with the routines.
    RoutineHandle DelayInvoke(std::function<void()> action, double realSeconds = 0);

    // Calls the action after this much game time. A new call replaces the pending one of the same name. Destroying the
    // owner cancels it, hiding does not.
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
    // Owners of routines that belong to no object. The first one stops them whenever a scene other than an
    // overlay is unloaded, the second one when the run ends.
    static RoutineOwner& SceneHolder();
    static RoutineOwner& PersistentHolder();

    // Uses the PersistentHolder, so hiding or destroying a component does not cancel the call. The action must test its handles.
    static RoutineHandle DelayInvoke(std::function<void()> action, double realSeconds = 0) {
        return PersistentHolder().DelayInvoke(std::move(action), realSeconds);
    }

    // Runs all steps and calls that are due. Called once per frame, after the components' OnFrame.
    static void StepAll();
};
