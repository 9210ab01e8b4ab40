// The icon of the daily quests in the HUD, with a badge while one can be claimed. When the first one can be
// claimed, the panel opens automatically, unless the player has opened it before.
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
