#include "game/gifts/wheel/PirateWheelNoti.h"

#include "game/core/MessageManager.h"
#include "game/core/Utils.h"
#include "game/save/TimeManager.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/scene/SceneObject.h"

REGISTER(PirateWheelNoti)

namespace {
constexpr int islandOfTheWheel = 5;
constexpr std::string_view wheelHouse = "b_504";

}

void PirateWheelNoti::OnEnabled() {
    const bool isWaiting = lastFreeSpin != 0 && !TimeManager::IsToday(lastFreeSpin);
    badge->SetActive(isWaiting);
    if (isWaiting) MessageManager::AddSubscriber(QenMessageType::OnDataChange, this);
    if (DataWrapperInfo::CurrentMap().id == islandOfTheWheel && DataWrapperBuilding::GetBuildingLevel(wheelHouse) <= 1)
        MessageManager::AddSubscriber(QenMessageType::OnBuildHouse, this);
}

void PirateWheelNoti::HandleMessage(const Message& message) {
    if (message.type == QenMessageType::OnDataChange)
        return badge->SetActive(!TimeManager::IsToday(DataWrapperInfo::CurrentMap().wheelState.resetTimeStamp));
    if (message.Get<std::string>(0) != wheelHouse || message.Get<int>(1) <= 1) return;
    badge->SetActive(true);
    lastFreeSpin = 1;
    MessageManager::AddSubscriber(QenMessageType::OnDataChange, this);
    MessageManager::RemoveSubscriber(QenMessageType::OnBuildHouse, this);
}
