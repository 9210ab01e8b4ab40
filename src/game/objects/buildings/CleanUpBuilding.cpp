/*
 * Keeps a group of scenery elements in step with the level of one building. Enabling sets them at
 * once from the save; after that, each OnBuildHouse message for this building moves the camera and
 * then fades them.
 */
#include "game/objects/buildings/CleanUpBuilding.h"

#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/shell/sounds/AudioManager.h"

REGISTER(CleanUpBuilding)

void CleanUpBuilding::OnEnabled() {
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnBuildHouse, this);
    const int level = std::max(DataWrapperBuilding::GetBuildingLevel(id), 0);  // negative before the first visit
    for (const Handle<CleanUpElement>& element : elements) element->SetUpByLevel(level);
}

void CleanUpBuilding::HandleMessage(const Message& message) {
    constexpr float cameraSeconds = 1.5f, untilChange = 2;
    // The message is sent for other buildings too.
    if (message.Get<std::string>(0) != id) return;
    CameraController::Instance()->ShowFromAfar(Object().Position() + Vector3(view), cameraSeconds);
    // The camera needs 1.5 seconds, so the change at 2 begins after it has arrived.
    DelayInvoke(
        [this, level = message.Get<int>(1)] {
            for (const Handle<CleanUpElement>& element : elements) element->ChangeStateByLevelUp(level);
            AudioManager::PlaySfx(sfxUpgrade);
        },
        untilChange);
}
