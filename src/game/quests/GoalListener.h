// What quests of every kind have in common: they hear on the bus what the player does, and count it.
#pragma once

#include "game/core/IMessageHandle.h"

class GoalListener : public Referable, public IMessageHandle {
public:
    // What a quest of that type, an AchievementType, listens to; None where there is no such type.
    static QenMessageType MessageOfType(int questType);

protected:
    // Until it stops, or is gone.
    void ListenTo(QenMessageType type);
    void StopListeningTo(QenMessageType type);
    // A harvest or a placed decoration adds one, an item its amount; a building tells its level; a zone or a quest is
    // done. Messages about anything but `target` change nothing.
    static int ProgressAfter(const Message& message, std::string_view target, int progress);
};
