// Whatever helpers harvest for the player: trees, stumps, rocks, ores, bushes. The first tap shows its price, the second
// one hands the job to a helper. He walks there and does it; then it is paid, gives its rewards, and makes room for what
// the catalogue says: a stump for a tree, or nothing.
//
// The saved state of its cell says what stands there now. It is compared whenever the island is loaded.
#pragma once

#include "game/catalog/Found.h"
#include "game/catalog/island/ResourceData.h"
#include "game/core/IMessageHandle.h"
#include "game/island/GridObject.h"
#include "game/island/ITouchableGridObject.h"
#include "game/objects/Harvester.h"
#include "game/objects/resources/DeactivateMineralInArea.h"
#include "game/save/island/MapState.h"
#include "game/story/Findable.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Collider.h"
#include "runtime/scene/StateMachine.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class Mineral : public GridObject,
                public ITouchableGridObject,
                public IOutlineGridObject,
                public IMessageHandle,
                public Findable,
                public IClearable {
public:
    const std::string& ID() const override { return id; }
    const Found<ResourceData>& Data() const { return data; }
    CharacterName MainCharacter() const { return mainCharacter; }
    bool IsHarvesting() const { return isHarvesting; }
    // It only keeps the place of what grows again there, and cannot be harvested.
    bool IsGrowing() const { return data->cooldown > 0; }
    // Reached by the player's level and quests.
    bool IsUnlocked() const;

    // --- Taps ---
    void OnClick() override;
    virtual void ForceClick();      // opens its bubble from code
    virtual void OnClickHarvest();  // the bubble was confirmed

    // --- Harvest ---
    // What pays, grants and replaces it, once for each time that it stands there.
    enum class Means { Helper, Sickle, Explosion };
    virtual void CompleteHarvestResource(Means means);
    void OnCompleteWatchAds() { CompleteHarvestResource(Means::Helper); }  // where a video is the price
    // Out of the way: something else takes its place.
    void DeactivateMineral() override;
    // Its successor takes its place without a harvest.
    void GrowUp();

    // --- Looks ---
    void SetOutline(bool active) override;
    void SetTransparent(bool transparent);
    void MarkAsExplode();  // grey: in the way, or within reach of a bomb
    void OnGetOutOfExplodeRange();
    // Takes the look that the island has for it, if it has one.
    void ChangeSpriteTheme();
    void ChangeSprite() { ChangeSpriteTheme(); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Picture().Position(); }
    Vector3 GetUpperSpriteBound() const;
    Handle<StateMachine> SkeletonGroup() const { return skeletonGroup; }
    ArrowSpot GetArrowSpot() const override;

    void Init(Vector2Int cell) override;
    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void HandleMessage(const Message& message) override;
    void OnEnabled() override;

protected:
    void ShowBubble();
    // What swells and shakes: its avatar, or its group of figures.
    SceneObject& Picture() const { return avatar ? avatar->Object() : skeletonGroup->Object(); }

private:
    friend class NextResource;

    // --- When it appears: what does its cell's record say? ---
    void Reconcile();
    bool IsGoneForGood() const;
    void Stand();
    void TakeCellOver();
    void SetDue(const std::string& newId);  // what the record says from now on
    void Respawn();
    bool ShouldRespawn();
    bool IsLowerResourceOfThis() const;  // what the record names comes after this one
    bool IsInCatalogue() const;          // with all that comes after it
    void LeaveUnlessInZone();
    void DestroySceneObject();

    // --- The road to a job ---
    void ChooseHarvester();
    bool CanBeReached();
    void ExplainThatNobodyGetsHere();
    void OnSuccessValidateHarvestCommand();
    void OnFailValidateHarvestCommand();
    void OnActivateHarvestCommand();
    void SendHelper();
    void StartHarvestResource();
    void Shake();
    void ReturnToIdle();
    Routine IECheckReactivate();

    std::vector<CountObject> DrawOwnRewards() const;
    // What the record names, in the same place.
    void PlaceSuccessor(bool suggest);

    // --- Looks ---
    enum class Figure { Normal, Outlined, Dimmed };  // the children of a skeleton group
    void ShowFigure(Figure figure, bool shown);
    void RestartFigureUnseen();
    Rect PictureBounds() const;
    bool IsMirrored() const;
    void SpringUp();
    void Flip();
    void ShowQuestLock();

protected:
    std::string id;
    CharacterName mainCharacter = CharacterName::Peter;  // who likes to harvest it
    PlayerAnimation harvestAnimation = PlayerAnimation::Chop;
    Handle<SpriteRenderer> avatar;
    Handle<StateMachine> skeletonGroup;         // in place of an avatar: a `Puppet` for each `Figure`
    Handle<StateMachine> unlockSkeletonGroup;   // takes over once its quest is done
    Handle<SceneObject> sharedHarvestUIHolder;  // where its bubble appears
    Handle<SceneObject> arrowFindHolder;        // where the find arrow points, if not at its top
    Handle<Collider> col;
    Sound startHarvestClip;
    Sound finishHarvestClip;
    Template fxHarvest;
    std::string lootId = "r_010";  // the pile for what the store cannot take
    bool canHarvest = true;        // may be suggested

    Found<ResourceData> data;
    Record<ResourceState> resourceState;
    int mapId = 0;
    Handle<SceneObject> padlock;
    Handle<Harvester> harvestor;
    RoutineHandle watchdog;
    bool isHarvesting = false;                       // from the confirmation until the job ends or is refused
    bool isBeingStruck = false;                      // the helper has arrived and swings his tool
    bool isHarvested = false;                        // and not placed again since
    double noPathSince = 0;                          // game time; 0 while there is a path
    std::vector<Handle<Mineral>> highLightMinerals;  // those in the way, greyed by the last tap
    DESCRIBE(Mineral, GridObject, id, mainCharacter, harvestAnimation, avatar, skeletonGroup, unlockSkeletonGroup, sharedHarvestUIHolder,
             arrowFindHolder, col, startHarvestClip, finishHarvestClip, fxHarvest, lootId, canHarvest, OnClickHarvest, OnCompleteWatchAds,
             ChangeSprite)
};
