// Helper on the island, who does jobs one after the other: walks to a tree, fells it, starts the next job. Between jobs, helpers walk
// around near the one who worked last.
//
// The Animator, on a child object, has a state for every PlayerAnimation. All states except "Walk" end in "Idle". Only in "Idle" does a
// helper resume an unfinished job, react to a touch or walk around.
#pragma once

#include "game/core/IMessageHandle.h"
#include "game/island/ITouchableGridObject.h"
#include "game/objects/Harvester.h"
#include "runtime/animation/Animator.h"
#include "runtime/sound/Sound.h"

class Character : public Component, public Harvester, public IMessageHandle, public ITouchableGridObject {
public:
    CharacterName Name() const { return characterName; }
    bool CanEat() const { return canEat; }
    virtual bool CanMove() const { return true; }
    // Called for a locked helper: subscribes to the messages that may unlock them.
    virtual void AddUnlockListener();
    bool HasArrived() const { return hasArrived; }  // true once placed on this island

    // --- Jobs ---
    bool IsHarvesting() const override;
    int HarvestQueueCount() const override { return int(harvestCommands.size()); }
    bool SubscribeHarvestCommand(MineralHarvestCommand command) override;
    int GetHarvestQueueCost(std::string_view itemId) const;  // reserved by unfinished jobs

    // --- Movement ---
    Vector3 Position() const override { return Object().Position(); }
    Vector2Int CellPos() const override;
    bool CanMoveTo(const GridObject& target) override;
    bool CanMoveTo(Vector2Int cell, Path& path, const SceneObject* forceThrough = nullptr) override;
    bool MoveToArea(const std::vector<Vector2Int>& cells, std::function<void()> onReachDestination, bool isMining, bool forceWalk) override;
    void Move(const Path& path, std::function<void()> onReachDestination, bool isMining, bool forceWalk) override;
    void Stroll(const Path& path, bool forceWalk) {
        Move(path, [this] { EndMove(); }, false, forceWalk);
    }
    void Teleport(Vector3 worldPosition);          // for tutorials: the other helpers gather there, too
    void PlaceAt(Vector3 worldPosition) override;  // also ends a walk
    virtual void SetPositionOnLoadMap(Vector2Int cell);

    // --- Animation ---
    void ChangePose(Vector2 direction) override;
    void PlayLoopAnimation(PlayerAnimation animation);
    void PlayAnimation(PlayerAnimation animation, float completeTime, std::function<void()> onComplete) override;
    virtual void OnTouch();

    void OnClick() override { OnTouch(); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position(); }

    void HandleMessage(const Message& message) override;
    void OnCreated() override;
    void OnFirstFrame() override;
    void OnEnabled() override;

    // The helper who has started the latest job; the others walk around near them.
    static inline PerRun<CharacterName> LatestHarvestCharacter;

protected:
    virtual Routine FirstFrameRoutine();
    virtual Path AlterPathIfNeeded(Path path, [[maybe_unused]] const std::vector<Vector2Int>& shortenableCells) const { return path; }
    virtual void Wander();  // called once a second
    bool IsIdle() const { return anim->CurrentState() == "Idle"; }
    bool IsFreeToWander() const;
    void WalkAlong(const std::vector<Vector3>& points, float speed, std::function<void()> onReachDestination);
    std::vector<Vector3> StartWalk(const Path& path);
    void ResetWanderTimer();
    void StartRoutines();
    void EndMove() override;

    CharacterName characterName = CharacterName::Peter;
    bool canEat = true;
    Handle<Animator> anim;
    float walkSpeed = 1.4f;
    float runSpeed = 3;
    Sound touchClip;
    float wanderTimer = 5;
    DESCRIBE(Character, Component, characterName, canEat, anim, walkSpeed, runSpeed, touchClip, OnTouch)

private:
    Routine LoopCommandRoutine();
    Routine WanderRoutine();
    void JoinLeadIfCutOff();
    void StandOnFreeCell();
    void LeaveBlockedCell();
    void Shift(Vector3 worldPosition);
    void FadeIn();

    Vector2Int originPos;
    std::deque<MineralHarvestCommand> harvestCommands;
    std::optional<MineralHarvestCommand> activeCommand;
    bool hasArrived = false;
};
