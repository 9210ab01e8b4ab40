// The popup queue: everything that opens without being requested by the player, such as level-ups, offers, dialogs and tutorials. Only one
// command runs at a time; the next one starts when the running one is complete. Events and offers that can wait are passed to NewsQueue
// instead, which chooses the moment.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/scene/Singleton.h"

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

class QueueShowManager : public Component, public Singleton<QueueShowManager> {
public:
    void Show(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);
    void ShowFirst(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);
    void ShowLast(std::string_view name, std::function<void()> onActivate, QueueCommand::IsComplete isComplete);

    // Blocks the queue until `isOver` returns true, without a time limit. Takes effect when the running command ends.
    void Hold(std::string_view name, QueueCommand::IsComplete isOver);

    // Returns whether a matching command is waiting, or running and not complete yet.
    bool Exists(const std::function<bool(const QueueCommand&)>& predicate) const;
    // Drops the running command, so that the next one starts.
    void ForceCompleteCurrentCommand() { activeCommand.reset(); }

    void OnCreated() override { Register(this); }
    void OnFrame() override;

private:
    bool IsActiveCommandOver();
    bool ShouldHeadGiveWay() const;

    std::deque<QueueCommand> queueCommands;
    std::optional<QueueCommand> activeCommand;
    double activeSince = 0;
    bool hasReportedWait = false;
    DESCRIBE(QueueShowManager, Component)
};
