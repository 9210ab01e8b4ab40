// What wants to be shown unasked takes turns here: level-ups, offers, dialogs, tutorials. One at a time; the next one
// starts when the running one says that it is over. In the scenes it is game/shell/popups/QueueShowManager.h.
#pragma once

#include "runtime/base/Standard.h"

struct QueueCommand {
    using IsComplete = std::function<bool()>;

    // Throws without a completion test.
    QueueCommand(std::string_view name, std::function<void()> onActivate, IsComplete isComplete, bool lastInQueue = false);
    // For what only needs its turn.
    static bool AutoTrueDelegate() { return true; }

    std::string name;  // for the log
    std::function<void()> onActivate;
    bool lastInQueue;  // lets everything ordinary go first
    IsComplete isComplete;
};

class ShowQueue {
public:
    // Once per frame.
    void Step();

    void Show(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);
    void ShowFirst(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);
    void ShowLast(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);

    // Nothing else is shown until that is over, however long the player stays with it. It begins when the running command ends.
    void Hold(std::string_view name, QueueCommand::IsComplete isOver);

    // Whether such a command is waiting, or running and not over yet.
    bool Exists(const std::function<bool(const QueueCommand&)>& predicate) const;
    // Forgets the running command, so that the next one starts.
    void ForceCompleteCurrentCommand() { activeCommand.reset(); }

private:
    bool IsActiveCommandOver();
    bool ShouldHeadGiveWay() const;

    std::deque<QueueCommand> queueCommands;
    std::optional<QueueCommand> activeCommand;
    double activeSince = 0;
    bool hasReportedWait = false;
};
