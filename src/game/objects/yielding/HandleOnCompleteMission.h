// The thanks for a building that is raised to its last level: one item, once.
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/scene/Component.h"

class HandleOnCompleteMission : public Component, public IMessageHandle {
public:
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

private:
    bool IsBuildingMaxLevel() const;
    void GetDecoration();

    std::string buildingId;
    std::string rewardItemId;
    int rewardItemCount = 1;
    DESCRIBE(HandleOnCompleteMission, Component, buildingId, rewardItemId, rewardItemCount)
};
