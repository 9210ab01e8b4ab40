#include "game/objects/obstacles/Obstacle.h"

#include "game/core/MessageManager.h"
#include "game/island/GridBuildSystem.h"
#include "game/objects/obstacles/VyrTrackTask.h"
#include "game/objects/resources/HarvestReward.h"
#include "game/online/VyrController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/RunningTutorial.h"
#include "game/shell/popups/Notify.h"
#include "game/story/ArrowFind.h"

REGISTER(Obstacle)

namespace {
constexpr QenMessageType messagesThatUpdateNotice[] = {QenMessageType::OnOpenTutorial, QenMessageType::OnCompleteTutorial,
                                                       QenMessageType::OnCompleteQuest, QenMessageType::OnLevelUp};
}

void Obstacle::Init(Vector2Int cell) {
    BuildingObject::Init(cell);
    ShowNotice();
}

void Obstacle::SubscribeObstacle() {
    if (Level() < levelToNotBeObstacle) BuildingObject::SubscribeObstacle();
}

// On the home island, the decoration quests ("Grayson's list") determine which obstacle is next.
bool Obstacle::IsItsTurn() const {
    return !DataWrapperInfo::IsAtHome() || DataWrapperQuest::IsBuildingUnlockByDecorQuest(id, Level(), buildingBaseId);
}

void Obstacle::OpenFunctionPanel() {
    constexpr Vector2Int graysonsList{-14, -49};
    if (!IsItsTurn()) {
        Notify::Instance()->Show(GameUtils::GetTranslateText("dq_locked"));
        ArrowFind::Instance()->Show(graysonsList);
    } else if (OfferUpgrade()) TrackTask(false);
}

// Stops the bounce of the tap if the obstacle is already cleared.
void Obstacle::OnNotOpenFunctionPanel(UpgradeReject reject) {
    BuildingObject::OnNotOpenFunctionPanel(reject);
    if (!IsMaxLevel()) return;
    Tween::StopAll(&*avatarHolder);
    avatarHolder->SetLocalScale(1);
}

void Obstacle::LevelUp() {
    BuildingObject::LevelUp();
    if (Level() >= levelToNotBeObstacle) UnsubscribeObstacle();
    AnnounceHarvest(MessageId(), CurrentCellPos());
    ShowNotice();
    TrackTask(true);
}

void Obstacle::TrackTask(bool isDone) const {
    constexpr int priority = 6;
    if (Get<VyrTrackTask>()) VyrController::Instance()->TrackTask(id, priority, isDone ? TaskQuestStatus::done : TaskQuestStatus::start);
}

void Obstacle::ShowNotice() {
    if (!upgradeableNoti) return;
    upgradeableNoti->SetActive(CanUpgrade() && IsItsTurn() && Level() >= minLevelToShowUpgradeNoti && !RunningTutorial::Any());
    upgradeableNoti->SetPosition(GetUpperSpriteBound());
}

void Obstacle::HandleMessage(const Message& message) {
    BuildingObject::HandleMessage(message);
    if (!upgradeableNoti) return;
    if (message.type == QenMessageType::OnOpenTutorial) upgradeableNoti->SetActive(false);
    else DelayInvoke([this] { ShowNotice(); });  // the end of a tutorial is announced while it still counts as running
}

void Obstacle::OnEnabled() {
    BuildingObject::OnEnabled();
    DataWrapperBuilding::UpdateBuildingPosition(id, GridBuildSystem::WorldToCell(Object().Position()));
    for (const QenMessageType type : messagesThatUpdateNotice) MessageManager::SubscribeWhileEnabled(type, this);
}
