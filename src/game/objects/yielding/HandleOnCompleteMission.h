// Gives a reward once, when a building has reached its last level.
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
