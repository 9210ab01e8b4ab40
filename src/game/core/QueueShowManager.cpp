#include "game/core/QueueShowManager.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"

namespace {
constexpr double secondsUntilBlockIsReported = 60;
}

QueueCommand::QueueCommand(std::string_view name, std::function<void()> onActivate, IsComplete isComplete, bool lastInQueue)
    : name(name), onActivate(std::move(onActivate)), lastInQueue(lastInQueue), isComplete(std::move(isComplete)) {
    if (!this->isComplete) throw WrongValueError("A Queue Command must have complete condition");
}

void QueueShowManager::Start() { StartRoutine(Run()); }

void QueueShowManager::Show(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete) {
    queueCommands.emplace_back(name, std::move(onActivate), std::move(isComplete));
}
void QueueShowManager::ShowFirst(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete) {
    queueCommands.emplace_front(name, std::move(onActivate), std::move(isComplete));
}
void QueueShowManager::ShowLast(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete) {
    queueCommands.emplace_back(name, std::move(onActivate), std::move(isComplete), true);
}

bool QueueShowManager::Exists(const std::function<bool(const QueueCommand&)>& predicate) const {
    if (!predicate) return false;
    if (activeCommand && !activeCommand->isComplete() && predicate(*activeCommand)) return true;
    return std::any_of(queueCommands.begin(), queueCommands.end(), predicate);
}

Routine QueueShowManager::Run() {
    while (true) {
        Step();
        co_await NextFrame();
    }
}

void QueueShowManager::Step() {
    if (activeCommand && !IsActiveCommandOver()) return;
    activeCommand.reset();
    if (queueCommands.empty()) return;
    if (ShouldHeadGiveWay()) {
        queueCommands.push_back(std::move(queueCommands.front()));
        queueCommands.pop_front();
        return;
    }
    activeCommand = std::move(queueCommands.front());
    queueCommands.pop_front();
    activeSince = Clock::RealSeconds();
    hasReportedBlock = false;
    LogInfo("run: " + activeCommand->name);
    try {
        // A copy: the action may force the next command.
        if (const auto activate = activeCommand->onActivate) activate();
    } catch (...) {
        LogException("QueueShowManager");
    }
}

bool QueueShowManager::IsActiveCommandOver() {
    try {
        const auto isComplete = activeCommand->isComplete;
        if (isComplete()) return true;
    } catch (...) {
        LogException("QueueShowManager");
        return true;
    }
    if (!hasReportedBlock && Clock::RealSeconds() - activeSince > secondsUntilBlockIsReported) {
        hasReportedBlock = true;
        LogWarning("[QueueShowManager] still waiting for " + activeCommand->name);
    }
    return false;
}

bool QueueShowManager::ShouldHeadGiveWay() const {
    return queueCommands.front().lastInQueue &&
           std::any_of(queueCommands.begin(), queueCommands.end(), [](const QueueCommand& command) { return !command.lastInQueue; });
}
