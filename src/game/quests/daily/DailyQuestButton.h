// The daily quests' icon in the HUD, with a dot while one can be claimed. The very first time, it opens their panel unasked.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class DailyQuestButton : public Component, public IMessageHandle {
public:
    void OnClick();
    void CheckNotiActive();

    void HandleMessage(const Message&) override { CheckNotiActive(); }
    void OnFirstFrame() override;

private:
    static void QueuePanel();

    DESCRIBE(DailyQuestButton, Component, OnClick)
};
