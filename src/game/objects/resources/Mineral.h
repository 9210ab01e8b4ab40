// Resource that helpers harvest for the player: tree, stump, rock, ore, bush. The first tap shows the price, the second one gives the
// job to a helper, who walks there and does it. Only then is the price taken and the reward given. The resource is replaced by its
// successor from the catalogue, such as a stump for a tree, or removed.
//
// The saved state of a cell records which resource stands there. Each resource compares itself with it when the island is loaded.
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
    // True for a placeholder that cannot be harvested and is replaced when the resource has grown again.
    bool IsGrowing() const { return data->cooldown > 0; }
    // Whether the player's level and quests allow harvesting it.
    bool IsUnlocked() const;

    // --- Taps ---
    void OnClick() override;
    virtual void ForceClick();      // like a tap, but from code
    virtual void OnClickHarvest();  // the player has confirmed the price

    // --- Harvest ---
    enum class Means { Helper, Sickle, Explosion };  // what harvests it
    // Takes the price (explosions are free), gives the rewards and creates the successor. Further calls do nothing until the resource is
    // placed again.
    virtual void CompleteHarvestResource(Means means);
    void OnCompleteWatchAds() { CompleteHarvestResource(Means::Helper); }  // if the price is an ad video
    // Removes the resource from its cell, for example because something is built there.
    void DeactivateMineral() override;
    // Replaces the resource with its successor without a harvest.
    void GrowUp();

    // --- Appearance ---
    void SetOutline(bool active) override;
    void SetTransparent(bool transparent);
    void MarkAsExplode();  // shows it grey: it is in the way, or in the range of a bomb
    void OnGetOutOfExplodeRange();
    // Uses the sprite that the island has for this resource, if there is one.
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
    // The part that bounces and shakes: `avatar` or `skeletonGroup`.
    SceneObject& Picture() const { return avatar ? avatar->Object() : skeletonGroup->Object(); }

private:
    friend class HarvestSuggestion;

    // --- Comparing with the saved state of the cell ---
    void SyncWithSavedState();
    bool IsGoneForGood() const;
    void PlaceOnCell();
    void ReplaceSavedResource();
    void SetSavedResource(const std::string& newId);  // sets the resource in the saved state
    void Respawn();
    bool ShouldRespawn();
    bool IsLowerResourceOfThis() const;  // the saved resource is a successor of this one
    bool IsInCatalogue() const;          // including all successors
    void LeaveUnlessInZone();
    void DestroySceneObject();

    // --- Giving the job to a helper ---
    void ChooseHarvester();
    bool CanBeReached();
    void ShowWhatBlocksPath();
    void HideWhatBlocksPath();
    void OnSuccessValidateHarvestCommand();
    void OnFailValidateHarvestCommand();
    void OnActivateHarvestCommand();
    void SendHelper();
    void StartHarvestResource();
    void Shake();
    void ReturnToIdle();
    Routine IECheckReactivate();

    std::vector<CountObject> DrawOwnRewards() const;
    // Creates the resource named in the saved state, at the same position.
    void PlaceSuccessor(bool suggest);

    // --- Appearance ---
    enum class Figure { Normal, Outlined, Dimmed };  // the children of `skeletonGroup`, in this order
    void ShowFigure(Figure figure, bool shown);
    void RestartFigureUnseen();
    Rect PictureBounds() const;
    bool IsMirrored() const;
    void SpringUp();
    void Flip();
    void ShowQuestLock();

protected:
    std::string id;
    CharacterName mainCharacter = CharacterName::Peter;  // the helper that usually harvests it
    PlayerAnimation harvestAnimation = PlayerAnimation::Chop;
    Handle<SpriteRenderer> avatar;
    Handle<StateMachine> skeletonGroup;         // used instead of `avatar`: a `Puppet` for each `Figure`
    Handle<StateMachine> unlockSkeletonGroup;   // replaces `skeletonGroup` once its quest is completed
    Handle<SceneObject> sharedHarvestUIHolder;  // where its price bubble appears
    Handle<SceneObject> arrowFindHolder;        // where the find arrow points; its top if empty
    Handle<Collider> col;
    Sound startHarvestClip;
    Sound finishHarvestClip;
    Template fxHarvest;
    std::string lootId = "r_010";  // pile for rewards that do not fit into the inventory
    bool canHarvest = true;        // may be suggested by HarvestSuggestion

    Found<ResourceData> data;
    Record<ResourceState> resourceState;
    int mapId = 0;
    Handle<SceneObject> padlock;
    Handle<Harvester> harvestor;
    RoutineHandle watchdog;
    bool isHarvesting = false;                       // from the player's confirmation until the job ends or is refused
    bool isBeingStruck = false;                      // the helper has arrived and is working
    bool isHarvested = false;                        // harvested, and not placed again since
    double noPathSince = 0;                          // game time; 0 while there is a path
    std::vector<Handle<Mineral>> highLightMinerals;  // resources in the way, shown in grey
    DESCRIBE(Mineral, GridObject, id, mainCharacter, harvestAnimation, avatar, skeletonGroup, unlockSkeletonGroup, sharedHarvestUIHolder,
             arrowFindHolder, col, startHarvestClip, finishHarvestClip, fxHarvest, lootId, canHarvest, OnClickHarvest, OnCompleteWatchAds,
             ChangeSprite)
};
