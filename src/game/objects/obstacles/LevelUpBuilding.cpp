#include "game/objects/obstacles/LevelUpBuilding.h"

#include "game/core/MessageManager.h"
#include "game/objects/obstacles/Obstacle.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(LevelUpBuilding)

void LevelUpBuilding::OnEnabled() { MessageManager::AddSubscriber(QenMessageType::OnBuildHouse, this); }

void LevelUpBuilding::HandleMessage(const Message& message) {
    constexpr int lastLevel = 2;
    Obstacle& obstacle = *Get<Obstacle>();
    if (!message.Has<std::string>(0) || message.Get<std::string>(0) != buildingIdRequire || obstacle.Level() >= lastLevel) return;
    AudioManager::PlaySfx(upgradeClip);
    obstacle.RaiseLevel();
}
