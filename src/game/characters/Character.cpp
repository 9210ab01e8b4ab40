/*
 * Brings a helper onto the island, works through their queue of jobs and lets them stroll when
 * there is nothing to do. The first-frame routine places the helper and then starts two loops: one
 * takes jobs from harvestCommands into activeCommand, the other picks strolls. Movement goes from
 * CanMoveTo, which finds a path, through StartWalk and WalkAlong, which turn it into world
 * positions and follow them. Both loops wait for the idle state, so whatever cuts a walk short
 * must also end its animation.
 */
#include "game/characters/Character.h"

#include "game/characters/CharacterArrival.h"
#include "game/characters/CharacterController.h"
#include "game/core/Constants.h"
#include "game/core/MessageManager.h"
#include "game/island/CameraController.h"
#include "game/island/GridBuildSystem.h"
#include "game/island/IsometricPathFinding.h"
#include "game/island/MapManager.h"
#include "game/objects/buildings/BuildingObject.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "game/save/player/DataWrapperTutorialDialog.h"
#include "game/shell/sounds/AudioManager.h"
#include "game/story/DialogController.h"
#include "game/story/TutorialController.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Random.h"
#include "runtime/scene/Tweens.h"

REGISTER(Character)

namespace {
constexpr int longWalk = 21;         // path points from which a helper runs
constexpr int shortcutFrom = 16;     // path points from which a walk to a job is shortened
constexpr int queueForShortcut = 3;  // queued jobs from which it is shortened as well
constexpr std::size_t shortcutPoints = 5;
constexpr float liftAtWork = 0.24f, liftSeconds = 0.5f, fadeSeconds = 0.3f;
constexpr double retrySeconds = 0.25;
constexpr int gatheringDistance = 7, strollDistance = 4, strollSquare = 5;
constexpr std::int64_t newcomerSeconds = 6;

float Distance(Vector2Int a, Vector2Int b) { return std::hypot(float(a.x - b.x), float(a.y - b.y)); }

// Spreads the helpers along x by integer division: with 4 unlocked, number 3 stands 3 * 8 / 4 = 6
// cells from the start. The lower limit of 1 prevents a division by zero.
Vector2Int HouseOffset(CharacterName name) { return {int(name) * 8 / std::max(1, DataWrapperCharacter::GetUnlockCharacterCount()), 0}; }
}

// --- Arrival on the island ---

void Character::OnCreated() { CharacterController::Instance()->Join(*this); }

void Character::AddUnlockListener() {
    if (const auto arrival = Get<CharacterArrival>()) arrival->Await();
}

void Character::OnFirstFrame() {
    MessageManager::AddSubscriber(QenMessageType::OnExitMovingState, this);
    StartRoutine(FirstFrameRoutine());
}

// Hiding the helper has stopped the coroutines, so start them again.
void Character::OnEnabled() {
    anim->SetSkin(std::string(NameOfValue(characterName)));
    // Until the helper has been placed, hasArrived is false and FirstFrameRoutine starts the loops
    // itself; without this test they would run twice.
    if (hasArrived) StartRoutines();
}

void Character::StartRoutines() {
    hasArrived = true;
    ResetWanderTimer();
    StartRoutine(WanderRoutine());
    StartRoutine(LoopCommandRoutine());
}

Routine Character::FirstFrameRoutine() {
    PlayAnimation(PlayerAnimation::Idle, 0, {});
    const bool isHome = DataWrapperInfo::IsAtHome();
    if (isHome && DataWrapperTutorialDialog::HasTutorialPlayed(Constants::SpecialID::TUTORIAL_NEW_GAME)) {
        // Hides only the figure, because hiding the whole helper would stop this coroutine while
        // it waits for the house.
        anim->Object().SetActive(false);
        co_await Until([] { return bool(MapManager::Instance()->GetBuildingById(Constants::ID::MAIN_HOUSE_ID)); });
        SetPositionOnLoadMap(MapManager::Instance()->GetBuildingById(Constants::ID::MAIN_HOUSE_ID)->CurrentCellPos() +
                             HouseOffset(characterName));
        anim->Object().SetActive(true);
    }
    if (!isHome && characterName != CharacterName::Peter && DataWrapperCharacter::IsCharacterUnlocked(characterName)) {
        const Vector2Int lead = CharacterController::Instance()->GetCharacter(CharacterName::Peter)->CellPos();
        // Whoever was unlocked less than 6 seconds ago keeps their present position instead of
        // being moved beside the lead.
        if (TimeManager::UnixTimeNow() - DataWrapperCharacter::GetUnlockTime(characterName) >= newcomerSeconds)
            SetPositionOnLoadMap(lead + HouseOffset(characterName));
    } else StandOnFreeCell();
    if (characterName == CharacterName::Peter)
        if (const auto camera = CameraController::Instance()) {
            const Vector3 place = Object().Position();
            camera->Object().SetPosition({place.x, place.y, camera->Object().Position().z});
        }
    StartRoutines();
    co_await NextFrame();  // until all helpers and objects are placed
    if (CanMove()) JoinLeadIfCutOff();
}

// Moves the helper next to the lead character if no path connects the two, for example because of a gorge. Otherwise the helper could
// not do any job.
void Character::JoinLeadIfCutOff() {
    const auto paths = IsometricPathFinding::Instance();
    const Vector2Int lead = CharacterController::Instance()->GetCharacter(CharacterName::Peter)->CellPos();
    const auto isWithTheLead = [&](Vector2Int cell) { return paths->IsTileMoveable(cell) && paths->CanReach(lead, cell); };
    if (CellPos() == lead || isWithTheLead(CellPos())) return;
    std::vector<Vector2Int> around = GridBound{lead - Vector2Int{2, 2}, {5, 5}}.AllPositionsWithin();
    std::erase_if(around, [&](Vector2Int cell) { return cell == lead || !isWithTheLead(cell); });
    // Multiplying by 3 spreads the helpers over the remaining cells: with 24 left, numbers 1 and 2
    // take entries 3 and 6. The remainder keeps the index within a shorter list, and with no cell
    // left the helper stays put.
    if (!around.empty()) PlaceAt(GridBuildSystem::CellToWorld(around[std::size_t(characterName) * 3 % around.size()]));
}

void Character::StandOnFreeCell() {
    const auto paths = IsometricPathFinding::Instance();
    if (paths->IsTileMoveable(CellPos())) return;
    const Vector2Int shift{int(characterName), int(characterName)};
    Vector2Int free;
    if (paths->FindEmptyPosition(MapManager::Instance()->GetNearestAnchorPos(originPos) + shift, {1, 1}, 10, free))
        PlaceAt(GridBuildSystem::CellToWorld(free));
}

void Character::SetPositionOnLoadMap(Vector2Int cell) {
    IsometricPathFinding::Instance()->FindMoveablePosition(cell, {1, 1}, 5, originPos);
    PlaceAt(GridBuildSystem::CellToWorld(originPos));
}

// --- Jobs ---

bool Character::IsHarvesting() const { return !harvestCommands.empty() || (activeCommand && !activeCommand->isCommandCompleted()); }

// Accepts a job only if the items cover it on top of what all queues already reserve. With 10
// items and 7 reserved, a cost of 3 is accepted and a cost of 4 refused, because 10 < 7 + 4.
// Nothing is taken from the stock here.
bool Character::SubscribeHarvestCommand(MineralHarvestCommand command) {
    const CountObject& cost = command.cost;
    const int reserved = CharacterController::Instance()->GetAllHarvestQueueCost(cost.id);
    if (DataWrapperItem::GetItem(cost.id) < reserved + cost.count) return false;
    harvestCommands.push_back(std::move(command));
    return true;
}

// Counts the active job only until it is completed: 5 for an unfinished job and 2 and 3 for queued
// ones give 10, but 5 once the first is done.
int Character::GetHarvestQueueCost(std::string_view itemId) const {
    int sum = activeCommand && activeCommand->cost.id == itemId && !activeCommand->isCommandCompleted() ? activeCommand->cost.count : 0;
    for (const MineralHarvestCommand& command : harvestCommands)
        if (command.cost.id == itemId) sum += command.cost.count;
    return sum;
}

Routine Character::LoopCommandRoutine() {
    double nextTry = 0;
    while (true) {
        // Catches exceptions, so that the next job still runs.
        const auto activate = [this] {
            if (const std::function<void()> action = activeCommand->onActivate) TryOrLog("Character", action);
        };
        if (!activeCommand || activeCommand->isCommandCompleted()) {
            if (!harvestCommands.empty()) {
                activeCommand = std::move(harvestCommands.front());
                harvestCommands.pop_front();
                nextTry = Clock::GameSeconds() + retrySeconds;
                activate();
                *LatestHarvestCharacter = characterName;
            }
        } else if (IsIdle() && Clock::GameSeconds() >= nextTry) {
            // The job is unfinished though the helper stands idle, for example after PlaceAt has
            // cut a walk short. The pause between tries keeps a job that cannot start from being
            // activated in every frame.
            nextTry = Clock::GameSeconds() + retrySeconds;
            activate();
        }
        co_await NextFrame();
    }
}

// --- Movement ---

Vector2Int Character::CellPos() const { return GridBuildSystem::WorldToCell(Object().Position()); }

// Also ends the state "Walk". Otherwise the helper would never be idle again and never resume the job.
void Character::PlaceAt(Vector3 worldPosition) {
    Tween::StopAll(&Object());
    if (anim->CurrentState() == "Walk") EndMove();
    Shift(worldPosition);
}

// Does not interrupt a walk.
void Character::Shift(Vector3 worldPosition) { Object().SetPosition({worldPosition.x, worldPosition.y, Object().Position().z}); }

void Character::Teleport(Vector3 worldPosition) {
    PlaceAt(worldPosition);
    *LatestHarvestCharacter = characterName;
    // PlaceAt ends only the state "Walk"; this returns the helper to idle from any other animation
    // as well.
    EndMove();
}

void Character::LeaveBlockedCell() {
    const auto paths = IsometricPathFinding::Instance();
    const Vector2Int own = CellPos();
    if (paths->IsTileMoveable(own)) return;
    Vector2Int free;
    paths->FindEmptyPosition(own, {1, 1}, 10, free);
    Shift(GridBuildSystem::CellToWorld(free));
}

// Finds a path to the cell, or leaves path empty and returns false. It is more than a test: a
// helper who stands on a blocked cell is moved to another one on the way.
bool Character::CanMoveTo(Vector2Int cell, Path& path, const SceneObject* forceThrough) {
    path.clear();
    const auto map = MapManager::Instance();
    const auto paths = IsometricPathFinding::Instance();
    if (!map->IsZoneUnlock(cell)) return false;
    LeaveBlockedCell();
    const Vector2Int own = CellPos(), anchor = map->GetNearestAnchorPos(cell);
    // For a target neither under the same anchor nor in an adjacent zone, the path begins at the
    // target's anchor, because StartWalk places the helper there instead of letting them cross the
    // island on foot.
    const bool isFar = map->GetNearestAnchorPos(own) != anchor && !map->AreZonesAdjancent(map->GetZone(own), map->GetZone(cell));
    const Vector2Int from = isFar ? anchor : own;
    if (!paths->CanReach(cell, from, forceThrough)) return false;
    path = paths->FindIsometricPath(cell, from, forceThrough);
    return !path.empty();
}

bool Character::CanMoveTo(const GridObject& target) {
    Path ignored;
    const Vector2Int cell = target.CurrentCellPos();
    if (IsometricPathFinding::Instance()->TryGetObjectsAtTile(cell)) return CanMoveTo(cell, ignored, &target.Object());
    // The target is not on walkable ground, so a cell beside it must be reachable.
    const std::vector<Vector2Int> beside = target.Area().AllPositionNextTo();
    return std::any_of(beside.begin(), beside.end(), [&](Vector2Int next) { return CanMoveTo(next, ignored); });
}

// Walks to the first cell that can be reached, so the order of cells is the order of preference.
// Returns false, without calling onReachDestination, if none can be.
bool Character::MoveToArea(const std::vector<Vector2Int>& cells, std::function<void()> onReachDestination, bool isMining, bool forceWalk) {
    for (const Vector2Int cell : cells) {
        Path path;
        if (!CanMoveTo(cell, path)) continue;
        if (isMining) path = AlterPathIfNeeded(std::move(path), cells);
        Move(path, std::move(onReachDestination), isMining, forceWalk);
        return true;
    }
    return false;
}

// Stops the current movement. Returns the path in world positions, beginning at the helper.
std::vector<Vector3> Character::StartWalk(const Path& path) {
    ResetWanderTimer();
    const auto map = MapManager::Instance();
    if (!map->AreZonesAdjancent(map->GetZone(CellPos()), map->GetZone(path.back())))
        PlaceAt(GridBuildSystem::CellToWorld(map->GetNearestAnchorPos(path.back())));
    std::vector<Vector3> points;
    for (const Vector2Int cell : path) points.push_back(GridBuildSystem::CellToWorld(cell));
    // Starts where the helper really stands, not at the position of the first cell, so that they
    // do not jump. This must follow PlaceAt, which may have changed the position.
    points.front() = Object().Position();
    Tween::StopAll(&Object());
    return points;
}

void Character::Move(const Path& path, std::function<void()> onReachDestination, bool isMining, bool forceWalk) {
    std::vector<Vector3> points = StartWalk(path);
    // A miner always runs; others walk up to 20 points and run from 21, unless forceWalk is set.
    const bool walks = !isMining && (forceWalk || int(points.size()) < longWalk);
    PlayLoopAnimation(PlayerAnimation::Walk);
    SceneObject& figure = anim->Object();
    MoveLocalTo(figure, Axis::Y, isMining ? liftAtWork : 0, liftSeconds).Ease(EaseKind::Linear);
    const bool isFar = int(points.size()) >= shortcutFrom || HarvestQueueCount() >= queueForShortcut;
    // Instead of a long run, a miner appears on the last 5 points of the path and fades in: of 18
    // points, the first 13 are dropped. Without the size test, 3 queued jobs and a path of 3
    // points would put the end of the erased range before the start of the vector.
    if (isMining && isFar && points.size() > shortcutPoints) {
        points.erase(points.begin(), points.end() - shortcutPoints);
        Object().SetPosition(points.front());
        FadeIn();
    }
    WalkAlong(points, walks ? walkSpeed : runSpeed, std::move(onReachDestination));
}

void Character::WalkAlong(const std::vector<Vector3>& points, float speed, std::function<void()> onReachDestination) {
    anim->SetSpeed(speed / walkSpeed);
    // The lambda keeps its own copy of points, as the walk outlasts the caller's vector. At each
    // point it turns the figure towards the next one; the last has none, so the pose stays.
    FollowPath(Object(), points, Speed{speed},
               [this, points](int point) {
                   if (std::size_t(point) + 1 < points.size())
                       ChangePose((points[std::size_t(point) + 1] - points[std::size_t(point)]).XY());
               })
        .Ease(EaseKind::Linear)
        .OnEnd([this, onReachDestination = std::move(onReachDestination)] {
            anim->SetSpeed(1);
            if (onReachDestination) onReachDestination();
        });
}

void Character::FadeIn() {
    auto visuals = anim->Object().GetAllInChildren<Visual>();
    std::erase_if(visuals, [](const auto& visual) { return visual->GetColor().a == 0; });  // a hidden tool stays hidden
    Tween::Value(&anim->Object(), 0, 1, fadeSeconds, [visuals](float alpha) {
        for (const Handle<Visual>& visual : visuals) {
            if (!visual) continue;
            const Color color = visual->GetColor();
            visual->SetColor({color.r, color.g, color.b, alpha});
        }
    }).Ease(EaseKind::Linear);
}

// --- Walking around between jobs ---

void Character::ResetWanderTimer() { wanderTimer = Random::Range(4.0f, 6.0f); }

bool Character::IsFreeToWander() const { return IsIdle() && !RunningTutorial::Any() && !DialogController::IsAnybodySpeaking(); }

Routine Character::WanderRoutine() {
    while (true) {
        Wander();
        co_await Seconds(1);
    }
}

void Character::Wander() {
    if (!harvestCommands.empty() || !IsFreeToWander()) return;
    wanderTimer -= 1;
    if (wanderTimer >= 0) return;
    const Vector2Int own = CellPos();
    Vector2Int center = CharacterController::Instance()->GetCharacter(*LatestHarvestCharacter)->CellPos();
    // Strolls around the present place if the helper who last began a job or was teleported is
    // less than 7 cells away, and otherwise heads for that helper's surroundings.
    if (Distance(center, own) < gatheringDistance) center = own;
    // Offsets run from -5 to 4 on both axes, and those nearer than 4 cells are left out: (2, 3) at
    // 3.6 is dropped, (0, 4) is kept.
    std::vector<Vector2Int> candidates;
    for (int x = -strollSquare; x < strollSquare; ++x)
        for (int y = -strollSquare; y < strollSquare; ++y)
            if (Distance({x, y}, {0, 0}) >= strollDistance) candidates.push_back(center + Vector2Int{x, y});
    Random::Shuffle(candidates);
    const auto map = MapManager::Instance();
    for (const Vector2Int cell : candidates) {
        Path path;
        if (map->GetZone(cell) != map->GetZone(center) || !CanMoveTo(cell, path)) continue;
        Stroll(path, true);
        return;
    }
    PlaceAt(GridBuildSystem::CellToWorld(center));
}

// --- Animation ---

// The figure is drawn facing right, and mirrored for the left. Walking up the screen, it is seen from behind.
void Character::ChangePose(Vector2 direction) {
    // Must be read before DirectionY is overwritten, since the skin is changed only when the side
    // in view changes.
    const bool facedAway = anim->GetNumber("DirectionY") > 0, away = direction.y > 0;
    // The large factor reduces all but tiny slopes to their sign: 0.3 becomes 1, and 0 stays 0.
    anim->SetNumber("DirectionY", std::clamp(direction.y * 100000, -1.0f, 1.0f));
    anim->Object().SetLocalScale({direction.x > 0 ? 1.0f : -1.0f, 1});
    if (facedAway == away) return;
    const std::string name(NameOfValue(characterName));
    anim->SetSkin(away ? name + " from behind" : name);
}

// An idle helper is seen from the front.
void Character::EndMove() {
    anim->SetSpeed(1);
    // Passing the present scale keeps the figure turned to the same side, while y = 0 brings back
    // the front view.
    ChangePose({anim->Object().LocalScale().x, 0});
    PlayLoopAnimation(PlayerAnimation::Idle);
}

void Character::PlayLoopAnimation(PlayerAnimation animation) { anim->Play(std::string(NameOfValue(animation))); }

void Character::PlayAnimation(PlayerAnimation animation, float completeTime, std::function<void()> onComplete) {
    anim->Object().SetActive(true);
    anim->Restart(std::string(NameOfValue(animation)));
    if (onComplete) Tween::Delayed(nullptr, completeTime, std::move(onComplete));
}

void Character::OnTouch() {
    // A touch is ignored during a job or a walk, so that its animation does not replace the one in
    // progress.
    if (!harvestCommands.empty() || !IsIdle()) return;
    PlayAnimation(PlayerAnimation::Touch, 0, {});
    AudioManager::PlaySfx(touchClip);
}

// Moves the helper aside if an object has been placed on their cell.
void Character::HandleMessage(const Message& message) {
    if (message.type != QenMessageType::OnExitMovingState) return;
    const Handle<GridObject> moved = message.Get<Handle<GridObject>>(0);
    // All covered cells count, so an object of 2 x 2 cells is checked on four.
    const std::vector<Vector2Int> cells = moved->Area().AllPositionsWithin();
    if (std::find(cells.begin(), cells.end(), CellPos()) != cells.end()) Shift(moved->WorldPos());
}
