/*
 * Collects actions under a mutex and runs them in batches on the main thread.
 */
#include "runtime/base/MainThread.h"

#include <mutex>

#include "runtime/base/Log.h"
#include "runtime/base/Run.h"

namespace {
struct Queue {
    std::mutex guard;
    std::vector<MainThread::Action> actions;

    void Add(MainThread::Action action) {
        std::lock_guard lock(guard);
        actions.push_back(std::move(action));
    }
};
struct MainThreadState {
    std::shared_ptr<Queue> queue = std::make_shared<Queue>();
};
PerRun<MainThreadState> inbox;
}

void MainThread::Post(Action action) { inbox->queue->Add(std::move(action)); }

std::function<void(MainThread::Action)> MainThread::Poster() {
    // The weak pointer does not keep the queue alive: once it is gone, late actions are dropped.
    return [target = std::weak_ptr(inbox->queue)](Action action) {
        if (const auto queue = target.lock()) queue->Add(std::move(action));
    };
}

void MainThread::RunPosted() {
    std::vector<Action> due;
    {
        std::lock_guard lock(inbox->queue->guard);
        // Takes the batch and releases the lock, so actions may post again; those run next time.
        due.swap(inbox->queue->actions);
    }
    for (const Action& action : due) TryOrLog("MainThread", action);
}
