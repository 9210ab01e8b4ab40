// The popup queue: popups, dialogs and tutorials that open without being requested by the player. They are shown one at a time; see
// ShowQueue. Events and offers that can wait are passed to NewsQueue instead, which chooses the moment.
#pragma once

#include "game/core/ShowQueue.h"
#include "runtime/scene/Component.h"
#include "runtime/scene/Singleton.h"

class QueueShowManager : public Component, public ShowQueue, public Singleton<QueueShowManager> {
public:
    void OnCreated() override { Register(this); }
    void OnFrame() override { Step(); }

private:
    DESCRIBE(QueueShowManager, Component)
};
