// A helper as trees, rocks and chests see him: somebody who knows whether he gets there, takes jobs, and does them one
// after the other. A job is paid when it is done; until then it reserves its price.
//
// Helpers derive from `Harvester`, the component that knows them all from `HarvesterRoster`.
#pragma once

#include "game/core/CountObject.h"
#include "game/save/player/CharacterName.h"
#include "runtime/scene/Scene.h"

class GridObject;
struct ZoneData;

// What a helper does with his body. His figure has a state of each name.
enum class PlayerAnimation { Chop = 0, Farm = 1, Idle = 2, Walk = 3, Touch = 4, Dig = 5, Eat = 6, IdleNotLoop = 7, Shoot = 8, Shoot3 = 9 };
ENUM_NAMES(PlayerAnimation, Chop, Farm, Idle, Walk, Touch, Dig, Eat, IdleNotLoop, Shoot, Shoot3)

struct MineralHarvestCommand {
    CountObject cost;
    std::function<bool()> isCommandCompleted;
    // Sends the helper on his way. Comes again, a few times a second, while he idles with the job undone.
    std::function<void()> onActivate;
};

class Harvester {
public:
    virtual ~Harvester() = default;

    virtual Vector3 Position() const = 0;
    virtual Vector2Int CellPos() const = 0;
    // Whether he himself gets beside it. A helper who stands where nobody can stand is put on a free cell nearby first.
    virtual bool CanMoveTo(const GridObject& target) = 0;

    // --- Walks that are no job ---
    using Path = std::vector<Vector2Int>;  // from his feet to the goal
    virtual bool CanMoveTo(Vector2Int cell, Path& path, const SceneObject* forceThrough = nullptr) = 0;
    virtual void Move(const Path& path, std::function<void()> onReachDestination, bool isMining, bool forceWalk) = 0;
    virtual void EndMove() = 0;

    // --- Jobs ---
    virtual bool IsHarvesting() const = 0;      // at work, or with jobs waiting
    virtual int HarvestQueueCount() const = 0;  // jobs waiting
    // False, and nothing queued, when the player owns less than this job and all undone ones of all helpers cost.
    virtual bool SubscribeHarvestCommand(MineralHarvestCommand command) = 0;

    // --- What a job asks of him ---
    // To the first of the cells that he can reach; false when there is none, and then `onReachDestination` never comes.
    virtual bool MoveToArea(const std::vector<Vector2Int>& cells, std::function<void()> onReachDestination, bool isMining,
                            bool forceWalk) = 0;
    // At once, without a walk.
    virtual void PlaceAt(Vector3 worldPosition) = 0;
    virtual void ChangePose(Vector2 direction) = 0;
    // `onComplete` comes after so many seconds of game time, whatever else he does.
    virtual void PlayAnimation(PlayerAnimation animation, float completeTime, std::function<void()> onComplete) = 0;
};

class HarvesterRoster {
public:
    virtual ~HarvesterRoster() = default;
    // The first of that name who lives with the player, else the first of all.
    virtual Handle<Harvester> GetHarvester(CharacterName name) = 0;
    // How much of an item the undone jobs of all helpers will cost.
    virtual int GetAllHarvestQueueCost(std::string_view itemId) const = 0;
};
// Empty on an island without helpers.
inline Handle<Harvester> FindHarvester(CharacterName name) {
    const auto roster = Scenes::FindFirst<HarvesterRoster>();
    return roster ? roster->GetHarvester(name) : Handle<Harvester>();
}
// Where the lead character stands; null outside of all zones.
const ZoneData* GetCurrentZone();
inline int ReservedAmount(std::string_view itemId) {
    const auto roster = Scenes::FindFirst<HarvesterRoster>();
    return roster ? roster->GetAllHarvestQueueCost(itemId) : 0;
}
