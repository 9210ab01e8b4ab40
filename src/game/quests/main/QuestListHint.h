// Points at the quest list when a beginner has done nothing for a while: up to four times a day, at least five minutes apart.
#pragma once

#include "game/quests/main/QuestPanel.h"

class QuestListHint : public Component {
public:
    void OnFirstFrame() override;
    void OnFrame() override;

private:
    bool IsWanted() const;
    void Appear();
    void WatchForTap();
    void Remove();

    Handle<QuestPanel> panel;
    Template idleHand;  // taps the first row
    Template dragHand;  // swipes over the list

    Handle<PassiveTutorialObject> passiveTutObject;
    bool passiveTutActive = false;
    int shownToday = 0;
    float emptyTime = 0;  // seconds since the last press
    float cooldownTime = 0;
    DESCRIBE(QuestListHint, Component, panel, idleHand, dragHand)
};
