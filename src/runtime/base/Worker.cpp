#include "runtime/base/Worker.h"

#include <condition_variable>
#include <mutex>
#include <thread>

#include "runtime/base/Log.h"
#include "runtime/base/MainThread.h"
#include "runtime/base/Run.h"

namespace {
class JobQueue {
public:
    JobQueue() : thread([this] { Work(); }) {}
    ~JobQueue() {
        {
            std::lock_guard lock(guard);
            ending = true;
        }
        changed.notify_all();
        thread.join();
    }
    void Add(std::function<void()> job) {
        {
            std::lock_guard lock(guard);
            jobs.push_back(std::move(job));
        }
        changed.notify_all();
    }
    void Finish() {
        std::unique_lock lock(guard);
        changed.wait(lock, [this] { return jobs.empty() && !busy; });
    }

private:
    void Work() {
        std::unique_lock lock(guard);
        while (true) {
            changed.wait(lock, [this] { return ending || !jobs.empty(); });
            if (jobs.empty()) return;  // jobs that were added before the end are still done
            const std::function<void()> job = std::move(jobs.front());
            jobs.pop_front();
            busy = true;
            lock.unlock();
            TryOrLog("Worker", job);
            lock.lock();
            busy = false;
            changed.notify_all();
        }
    }

    std::mutex guard;
    std::condition_variable changed;
    std::deque<std::function<void()>> jobs;
    bool busy = false;
    bool ending = false;
    std::thread thread;
};
PerRun<JobQueue> queue;
}

void Worker::Do(std::function<void()> job) { queue->Add(std::move(job)); }

void Worker::Do(std::function<void()> job, std::function<void(bool)> then) {
    queue->Add([job = std::move(job), then = std::move(then), post = MainThread::Poster()] {
        post([then, ok = TryOrLog("Worker", job)] { then(ok); });
    });
}

void Worker::Finish() { queue->Finish(); }
