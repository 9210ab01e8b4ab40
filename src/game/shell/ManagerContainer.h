// Starts the game's managers, group by group. The splash scene waits until all of them are ready.
#pragma once

#include "game/core/Managers.h"
#include "game/shell/start/IPLayerValidionChecker.h"
#include "runtime/scene/Singleton.h"

class ManagerContainer : public Component, public Singleton<ManagerContainer>, public IPLayerValidionChecker {
public:
    bool HasInit() const { return Managers::HasInit(); }
    bool IsValid() override { return HasInit(); }
    void OnClickPlay();  // unused so far

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    std::vector<ManagerGroup> managerGroups;
    DESCRIBE(ManagerContainer, Component, managerGroups, OnClickPlay)
};
