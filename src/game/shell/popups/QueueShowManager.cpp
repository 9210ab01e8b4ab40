/*
 * Runs queued commands one at a time, driven by OnFrame. The Show methods and Hold only add to the
 * queue; a frame that finds no running command, or one that is over, takes the head, makes it the
 * active command and calls its action. Its condition is first asked on the following frame. A
 * condition or action that throws is logged and does not stop the queue.
 */
#include "game/shell/popups/QueueShowManager.h"

#include "runtime/base/Clock.h"
#include "runtime/base/Error.h"
#include "runtime/base/Log.h"

REGISTER(QueueShowManager)

namespace {
constexpr double secondsUntilWaitIsReported = 60;
}

QueueCommand::QueueCommand(std::string_view name, std::function<void()> onActivate, IsComplete isComplete, bool lastInQueue)
    : name(name), onActivate(std::move(onActivate)), lastInQueue(lastInQueue), isComplete(std::move(isComplete)) {
    // The parameter of the same name was moved from above, so the check needs `this->` to reach
    // the member.
    if (!this->isComplete) throw WrongValueError("A Queue Command must have complete condition");
}

void QueueShowManager::Show(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete) {
    queueCommands.emplace_back(name, std::move(onActivate), std::move(isComplete));
}
void QueueShowManager::ShowFirst(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete) {
    queueCommands.emplace_front(name, std::move(onActivate), std::move(isComplete));
}
void QueueShowManager::ShowLast(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete) {
    queueCommands.emplace_back(name, std::move(onActivate), std::move(isComplete), true);
}

void QueueShowManager::Hold(std::string_view name, QueueCommand::IsComplete isOver) {
    // The command has no action; it occupies the queue just by not being complete. Going to the
    // front places it before everything that is waiting at that moment.
    queueCommands.emplace_front(name, nullptr, std::move(isOver));
}

bool QueueShowManager::Exists(const std::function<bool(const QueueCommand&)>& predicate) const {
    if (!predicate) return false;
    // A finished command stays in activeCommand until the next frame, hence the question whether
    // it is complete. Waiting commands are matched without asking theirs.
    if (activeCommand && !activeCommand->isComplete() && predicate(*activeCommand)) return true;
    return std::any_of(queueCommands.begin(), queueCommands.end(), predicate);
}

void QueueShowManager::OnFrame() {
    if (activeCommand && !IsActiveCommandOver()) return;
    activeCommand.reset();
    if (queueCommands.empty()) return;
    // With A marked as last and B ordinary, this frame moves A behind B and the next frame starts
    // B. A runs once no ordinary command is left.
    if (ShouldHeadGiveWay()) {
        queueCommands.push_back(std::move(queueCommands.front()));
        queueCommands.pop_front();
        return;
    }
    activeCommand = std::move(queueCommands.front());
    queueCommands.pop_front();
    activeSince = Clock::RealSeconds();
    hasReportedWait = false;
    LogInfo("run: " + activeCommand->name);
    // Copied, because the action may call ForceCompleteCurrentCommand.
    if (const auto activate = activeCommand->onActivate) TryOrLog("QueueShowManager", activate);
}

bool QueueShowManager::IsActiveCommandOver() {
    try {
        // Copied, because the condition may call ForceCompleteCurrentCommand, which would destroy
        // the function while it runs.
        const auto isComplete = activeCommand->isComplete;
        if (isComplete()) return true;
    } catch (...) {
        LogException("QueueShowManager");
        return true;
    }
    if (!activeCommand) return true;  // isComplete has called ForceCompleteCurrentCommand
    // Logged once per command, after 60 seconds of real time. The command is not ended by it.
    if (!hasReportedWait && Clock::RealSeconds() - activeSince > secondsUntilWaitIsReported) {
        hasReportedWait = true;
        LogInfo("[QueueShowManager] still waiting for " + activeCommand->name);
    }
    return false;
}

bool QueueShowManager::ShouldHeadGiveWay() const {
    // Once only commands marked as last remain, the head no longer gives way; otherwise they would
    // rotate forever.
    return queueCommands.front().lastInQueue &&
           std::any_of(queueCommands.begin(), queueCommands.end(), [](const QueueCommand& command) { return !command.lastInQueue; });
}
