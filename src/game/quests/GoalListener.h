// Base of the counters of all kinds of quests: they subscribe to messages about what the player does, and count them.
#pragma once

#include "game/core/IMessageHandle.h"

class GoalListener : public Referable, public IMessageHandle {
public:
    // Returns the message that quests of this type (an AchievementType) count; None if there is no such type.
    static QenMessageType MessageOfType(int questType);

protected:
    // Ends with StopListeningTo or the listener's destruction.
    void ListenTo(QenMessageType type);
    void StopListeningTo(QenMessageType type);
    // Returns the new progress. A harvest or a placed decoration adds 1, an item its amount. A building sets the
    // progress to its level, a zone or a quest to 1. Messages about anything but `target` change nothing.
    static int ProgressAfter(const Message& message, std::string_view target, int progress);
};
