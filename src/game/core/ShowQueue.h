// A queue for everything that the game shows on its own, such as level-ups, offers, dialogs and tutorials. Only one command runs at a time;
// the next one starts when the running one is complete. Scenes use it through game/shell/popups/QueueShowManager.h.
#pragma once

#include "runtime/base/Standard.h"

struct QueueCommand {
    using IsComplete = std::function<bool()>;

    // Throws if `isComplete` is empty.
    QueueCommand(std::string_view name, std::function<void()> onActivate, IsComplete isComplete, bool lastInQueue = false);
    // For commands that are complete as soon as they were started.
    static bool AutoTrueDelegate() { return true; }

    std::string name;  // for the log
    std::function<void()> onActivate;
    bool lastInQueue;       // runs after all ordinary commands
    IsComplete isComplete;  // called every frame once the command runs; an exception counts as true
};

class ShowQueue {
public:
    // Called once per frame.
    void Step();

    void Show(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);
    void ShowFirst(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);
    void ShowLast(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);

    // Blocks the queue until `isOver` returns true, without a time limit. Takes effect when the running command ends.
    void Hold(std::string_view name, QueueCommand::IsComplete isOver);

    // Returns whether a matching command is waiting, or running and not complete yet.
    bool Exists(const std::function<bool(const QueueCommand&)>& predicate) const;
    // Drops the running command, so that the next one starts.
    void ForceCompleteCurrentCommand() { activeCommand.reset(); }

private:
    bool IsActiveCommandOver();
    bool ShouldHeadGiveWay() const;

    std::deque<QueueCommand> queueCommands;
    std::optional<QueueCommand> activeCommand;
    double activeSince = 0;
    bool hasReportedWait = false;
};
