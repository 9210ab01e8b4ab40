// Helpers are the characters that harvest. Trees, rocks, chests and other objects give them jobs through these interfaces. A helper finds
// paths, queues jobs and does them one after the other. A job is paid when it is done; until then its price is reserved.
//
// Each helper implements `Harvester`; the component that knows all helpers implements `HarvesterRoster`.
#pragma once

#include "game/core/CountObject.h"
#include "game/save/player/CharacterName.h"
#include "runtime/scene/Scene.h"

class GridObject;
struct ZoneData;

// Animations of a helper. The Animator of each helper has a state with each of these names.
enum class PlayerAnimation { Chop = 0, Farm = 1, Idle = 2, Walk = 3, Touch = 4, Dig = 5, Eat = 6, IdleNotLoop = 7, Shoot = 8, Shoot3 = 9 };
ENUM_NAMES(PlayerAnimation, Chop, Farm, Idle, Walk, Touch, Dig, Eat, IdleNotLoop, Shoot, Shoot3)

// A job for a helper. Its cost is taken when the job is completed.
struct MineralHarvestCommand {
    CountObject cost;
    std::function<bool()> isCommandCompleted;
    // Sends the helper to the job. Called again several times a second while the helper is idle and the job is not completed.
    std::function<void()> onActivate;
};

class Harvester {
public:
    virtual ~Harvester() = default;

    virtual Vector3 Position() const = 0;
    virtual Vector2Int CellPos() const = 0;
    // Whether the helper can reach `target`. A helper on a blocked cell is first moved to a free cell nearby.
    virtual bool CanMoveTo(const GridObject& target) = 0;

    // --- Walking without a job ---
    using Path = std::vector<Vector2Int>;  // from the helper's cell, or from the entrance of a distant zone, to the goal
    // The path may cross cells that are blocked by the object `forceThrough`.
    virtual bool CanMoveTo(Vector2Int cell, Path& path, const SceneObject* forceThrough = nullptr) = 0;
    // `isMining`: on the way to a job. The helper runs, and skips most of a long path.
    // `forceWalk`: walks even if the path is long. Otherwise, the helper runs along a long path.
    virtual void Move(const Path& path, std::function<void()> onReachDestination, bool isMining, bool forceWalk) = 0;
    virtual void EndMove() = 0;

    // --- Jobs ---
    virtual bool IsHarvesting() const = 0;      // has a current job or queued jobs
    virtual int HarvestQueueCount() const = 0;  // without the current job
    // Queues a job. Returns false if the player cannot pay for it and for all unfinished jobs of all helpers.
    virtual bool SubscribeHarvestCommand(MineralHarvestCommand command) = 0;

    // --- Actions during a job ---
    // Walks to the first cell that can be reached. If there is none, returns false and never calls `onReachDestination`.
    virtual bool MoveToArea(const std::vector<Vector2Int>& cells, std::function<void()> onReachDestination, bool isMining,
                            bool forceWalk) = 0;
    // Moves the helper there at once, without walking.
    virtual void PlaceAt(Vector3 worldPosition) = 0;
    virtual void ChangePose(Vector2 direction) = 0;
    // `onComplete` is called after `completeTime` seconds of game time, even if another animation has started since.
    virtual void PlayAnimation(PlayerAnimation animation, float completeTime, std::function<void()> onComplete) = 0;
};

class HarvesterRoster {
public:
    virtual ~HarvesterRoster() = default;
    // The helper with that name if unlocked, otherwise the lead character.
    virtual Handle<Harvester> GetHarvester(CharacterName name) = 0;
    // The amount of an item that the unfinished jobs of all helpers will cost.
    virtual int GetAllHarvestQueueCost(std::string_view itemId) const = 0;
};
// Empty on an island without helpers.
inline Handle<Harvester> FindHarvester(CharacterName name) {
    const auto roster = Scenes::FindFirst<HarvesterRoster>();
    return roster ? roster->GetHarvester(name) : Handle<Harvester>();
}
// The zone in which the lead character stands; null outside of all zones.
const ZoneData* GetCurrentZone();
inline int ReservedAmount(std::string_view itemId) {
    const auto roster = Scenes::FindFirst<HarvesterRoster>();
    return roster ? roster->GetAllHarvestQueueCost(itemId) : 0;
}
