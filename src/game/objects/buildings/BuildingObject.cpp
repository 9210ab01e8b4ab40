/*
 * Connects the saved level and position of a building with its sprite, collider, obstacle cells
 * and taps. The level is not kept here but read from the save each time, so the save must change
 * before the sprite is refreshed. A tap passes the checks in `OnClick` and ends in the subclass's
 * `OpenFunctionPanel`, which may call `OfferUpgrade`. A paid level arrives through `RaiseLevel`,
 * which updates the save and then calls the virtual `LevelUp` to show it.
 */
#include "game/objects/buildings/BuildingObject.h"

#include "game/catalog/island/ConfigWrapperBuilding.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/CloudManager.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/Bounce.h"
#include "game/objects/LeadCharacterPath.h"
#include "game/objects/moving/BuildingManager.h"
#include "game/objects/resources/DeactivateMineralInArea.h"
#include "game/objects/upgrade/UpgradeHouseUI.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/island/DataWrapperBuilding.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/quests/DataWrapperQuest.h"
#include "game/shell/effects/PlayParticleEffect.h"
#include "game/shell/popups/Notify.h"
#include "game/shell/popups/QueueShowManager.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/ArrowFind.h"
#include "runtime/base/Clock.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Collider.h"

REGISTER(BuildingObject)

// True for a building site that the map has placed. The player cannot move it, because each start puts it back there.
bool BuildingObject::IsMapBuildingSite() const { return !IsBuilt() && ConfigWrapperBuilding::GetBuildingData(id, 1)->isSpawned; }
int BuildingObject::Level() const { return DataWrapperBuilding::GetBuildingLevel(id); }
bool BuildingObject::IsMaxLevel() const { return Level() >= ConfigWrapperBuilding::GetBuildingMaxLevel(id); }

void BuildingObject::Init(Vector2Int cell) {
    GridObject::Init(cell);
    DeactivateMineralsInArea(area.AllPositionsWithin());
    ActivateSkin(Level());
}

// --- Taps ---

void BuildingObject::OnClick() {
    ArrowFind::HideAll();
    AudioManager::PlaySfx(clickClip);
    // While buildings are being moved, a tap still hides the arrows and clicks, but opens nothing.
    if (BuildingManager::Instance()->IsMovingState()) return;
    if (DataWrapperInfo::IsAtHome() || !IsMaxLevel()) Bounce(*avatarHolder);
    // The path is searched only if the building needs one; then a failed search or a missing quest
    // keeps the panel closed.
    if (!needPathExist || SendLeadCharacter()) OpenFunctionPanel();
}

bool BuildingObject::SendLeadCharacter() const {
    const auto way = LeadCharacterPath::To(area.AllPositionNextTo());
    // A quest counts as active if `GetQuestState` returns a state for it at all.
    const auto isActive = [](const std::string& quest) { return bool(DataWrapperQuest::GetQuestState(quest)); };
    if (way && (specialQuestIds.empty() || std::ranges::any_of(specialQuestIds, isActive))) {
        way->StartWalking();
        return true;
    }
    // A missing path is reported before a missing quest, so the player sees one message at most.
    if (!way) Notify::Instance()->Show(GameUtils::GetTranslateText("Can not find path yet"));
    else if (!IsMaxLevel()) Notify::Instance()->Show(GameUtils::GetTranslateText("Not unlocked"));  // finished buildings show no message
    return false;
}

void BuildingObject::Focus() const {
    CameraController& camera = *CameraController::Instance();
    camera.MoveTo(focusPosHolder ? focusPosHolder->Position() : GetRenderPosition() + Vector3{0, 1}, 1);
    camera.Zoom(CameraController::closeUp, 1);
}

// --- Levels ---

bool BuildingObject::CanUpgrade(UpgradeReject& reject) const {
    const UpgradeInfo info = GetUpgradeInfo();
    // The order matters. The maximum level comes first, because the quest check dereferences the
    // data of the next level, which `GetUpgradeInfo` treats as possibly absent. The player's level
    // comes before the quest, so a player who lacks both is told about the level.
    if (info.isMaxLevel) reject = DataWrapperInfo::IsAtHome() ? UpgradeReject::MaxLevelAtHome : UpgradeReject::MaxLevelAbroad;
    else if (info.unlockLevel > 0) reject = UpgradeReject::PlayerLevel;
    else if (!DataWrapperQuest::IsQuestCompleted(DataWrapperBuilding::GetNextBuildingData(id)->unlockQuest)) reject = UpgradeReject::Quest;
    else reject = UpgradeReject::None;
    return reject == UpgradeReject::None;
}

bool BuildingObject::CanUpgrade() const {
    UpgradeReject ignored;
    return CanUpgrade(ignored);
}

BuildingObject::UpgradeInfo BuildingObject::GetUpgradeInfo() const {
    const auto next = DataWrapperBuilding::GetNextBuildingData(id);
    // If the next level requires player level 5, a player at 3 gets 5 and a player at 5 gets 0.
    // Without a next level the result is also 0, so callers must look at `isMaxLevel` as well.
    return {IsMaxLevel(), next && DataWrapperInfo::Level() < next->unlockLevel ? next->unlockLevel : 0};
}

bool BuildingObject::OfferUpgrade() {
    UpgradeReject reject;
    if (CanUpgrade(reject)) UpgradeHouseUI::Instance()->Init(id);
    else OnNotOpenFunctionPanel(reject);
    return reject == UpgradeReject::None;
}

void BuildingObject::OnNotOpenFunctionPanel(UpgradeReject reject) {
    // The two maximum level reasons show nothing here; a subclass can override this method to
    // react to them.
    if (reject == UpgradeReject::Quest) Notify::Instance()->Show(GameUtils::GetTranslateText("Not unlocked"));
    if (reject == UpgradeReject::PlayerLevel)
        Notify::Instance()->Show(GameUtils::GetTranslateText(IsBuilt() ? "upgrade_at_level" : "unlock_at_level",
                                                             {std::to_string(GetUpgradeInfo().unlockLevel)}));
}

void BuildingObject::RaiseLevel() {
    constexpr double untilSeen = 0.48;  // seconds
    const Record<BuildingState> state = DataWrapperBuilding::GetBuildingState(id);
    const int level = ++state->level;
    // The paid rows belong to the level just reached. If they stayed, the next level would begin
    // partly paid.
    state->upgradeCompleted.clear();
    // The achievement is set to the level rather than increased, so it cannot drift away from the
    // save.
    DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count = level;
    // The level is captured by value, so the delayed message reports this level even if another
    // one is raised before it is sent.
    Routines::DelayInvoke(
        IfAlive(this, [this, level] { MessageManager::SendMessage({QenMessageType::OnBuildHouse, id, level, Handle(this)}); }), untilSeen);
    LevelUp();
    DataController::SaveData(true);
}

namespace {
// Delays popups that open on their own, so that the player sees the new level first.
void HoldPopups(const std::string& building, double seconds) {
    // The end is fixed now, not when the queue reaches the entry: a hold of 2 seconds requested at
    // 10 is over once the clock passes 12, however long other popups took.
    const double end = Clock::GameSeconds() + seconds;
    QueueShowManager::Instance()->ShowFirst("wait_" + building + "_ levelup", {}, [end] { return Clock::GameSeconds() > end; });
}
}

void BuildingObject::LevelUp() {
    constexpr int clearedRange = 6;
    ActivateSkin(Level());
    // Without an appear clip, the building is squashed and popups wait a fixed 2 seconds; with
    // one, they wait for the length of the clip.
    if (appearClip.empty()) {
        Squash(*avatarHolder);
        HoldPopups(id, 2);
    } else PlayAppear();
    PlayParticleEffect(fxUpgrade, GetRenderPosition());
    CloudManager::Instance()->CheckCloudActive(CurrentCellPos(), clearedRange);
}

void BuildingObject::PlayAppear() {
    CurrentVisual()->Restart(appearClip);
    // The length is read after `Restart`, so that it belongs to the appear state and not to the
    // one that played before.
    HoldPopups(id, CurrentVisual()->CurrentLength());
}

// --- Appearance ---

// Fits the collider to the new sprite. Its top slopes to both sides like a roof, so that objects visible behind can be tapped.
void BuildingObject::ActivateSkin(int level) {
    constexpr float tappedWidth = 0.8f, tappedHeight = 0.85f, slope = 0.5f;
    // A negative level shows the building site, and a level above the catalog's maximum shows the
    // last sprite.
    const int shown = std::clamp(level, 0, ConfigWrapperBuilding::GetBuildingMaxLevel(id));
    SpriteRenderer& picture = *avatarHolder->GetInChildren<SpriteRenderer>();
    picture.SetSprite("Gameplay/" + id + "x" + std::to_string(shown) + ".png");
    const Rect seen = picture.GetSprite().WorldRect();
    const Vector2 middle = avatarHolder->Parent()->LocalPosition().XY() + seen.Center();
    // A sprite 2 wide and 3 high gives side 0.8, top 1.275 and eaves 1.275 - 0.4 = 0.875. For a
    // low, wide one the slope could push the eaves under the base, so they stop at -top: 4 by 0.5
    // gives side 1.6 and top 0.2125, and eaves of -0.2125 instead of -0.5875.
    const float side = seen.width * tappedWidth / 2, top = seen.height * tappedHeight / 2, eaves = std::max(top - side * slope, -top);
    Get<PolygonCollider>()->SetCorners({middle + Vector2{-side, -top}, middle + Vector2{side, -top}, middle + Vector2{side, eaves},
                                        middle + Vector2{0, top}, middle + Vector2{-side, eaves}});
}

Vector3 BuildingObject::GetUpperSpriteBound() const {
    // Uses the sprite shown at the moment, so the result can change with each level.
    return avatarHolder->Parent()->Position() + Vector3{0, avatarHolder->GetInChildren<SpriteRenderer>()->GetSprite().WorldRect().Top()};
}

ArrowSpot BuildingObject::GetArrowSpot() const {
    const Vector3 tip = arrowFindHolder ? arrowFindHolder->Position() : GetUpperSpriteBound();
    return {id, tip, arrowFindHolder ? tip - Vector3{0, 0.5f} : Object().Position() + Vector3{0, 1.5f}, {}};
}

// --- Position ---

// Helpers can walk on the border cells of movable buildings, so that such a building never traps them.
std::vector<Vector2Int> BuildingObject::BlockedCells() const {
    return canMove ? GridBuildSystem::GetCenterCells(area.AllPositionsWithin()) : area.AllPositionsWithin();
}

void BuildingObject::SubscribeObstacle() { IsometricPathFinding::Instance()->SubscribeObstacle(BlockedCells(), Object()); }
// The cells are computed again from the current area. Call this before the area changes, or the
// cells named here differ from those that were subscribed.
void BuildingObject::UnsubscribeObstacle() { IsometricPathFinding::Instance()->UnsubscribeObstacle(BlockedCells(), Object()); }

void BuildingObject::OnTouchStart() {
    // A building that is already the current one is let through even if `canMove` is false or it
    // is a site of the map.
    if (IsCurrent() || (canMove && !IsMapBuildingSite())) MoveableObject::OnTouchStart();
}

void BuildingObject::OnStartBuilding() {
    MoveableObject::OnStartBuilding();
    // Level 0 is passed directly, because `CreateGridObject` creates the saved state only later.
    ActivateSkin(0);
}

void BuildingObject::UpdatePosition() {
    DataWrapperBuilding::UpdateBuildingPosition(id, CurrentCellPos());
    DataController::SaveData(true);
}

void BuildingObject::CreateGridObject() {
    // The saved state must exist before `Init`, which reads the level from it to choose the
    // sprite. Listeners get OnBuildHouse with level 0 at once, without the delay used in
    // `RaiseLevel`.
    DataWrapperBuilding::CreateBuilding(id, CurrentCellPos());
    MapManager::Instance()->Registry().Subscribe<BuildingObject>(*this);
    Init(CurrentCellPos());
    DataWrapperQuest::GetAchievement(AchievementType::BuildHouse, id)->count = 0;
    MessageManager::SendMessage({QenMessageType::OnBuildHouse, id, 0, Handle(this)});
    DataController::SaveData(true);
}
