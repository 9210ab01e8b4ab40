// Bridge into the next zone, broken until the player repairs it; "br_1_2" opens zone 2 of island 1. Most bridges are paid for with
// materials in `UpgradeBridgeUI`. A resource bridge has one price and is paid like a harvest. A quest can repair a bridge for free.
//
// A bridge is open in the save as soon as it is paid; the repair that follows is only an animation.
#pragma once

#include "game/catalog/island/ZoneConfig.h"
#include "game/core/IMessageHandle.h"
#include "game/island/ITouchableGridObject.h"
#include "game/island/MapConfigurable.h"
#include "game/objects/bridges/BridgeLook.h"
#include "game/save/island/PlacedStates.h"
#include "game/story/Findable.h"
#include "runtime/sound/Sound.h"

class Bridge : public Component,
               public ITouchableGridObject,
               public IOutlineGridObject,
               public IMessageHandle,
               public Findable,
               public MapConfigurable {
public:
    const std::string& ID() const { return id; }
    bool IsUnlocked() const { return bridgeState->isUnlocked; }

    void OnClick() override;
    void Activate();        // opens its price bubble or its popup
    void OnClickHarvest();  // the player has confirmed the price bubble
    void Repair();          // all materials are paid
    void ForceUpgrade();    // its quest is completed: repairs it for free

    void SetOutline(bool active) override { look->SetOutline(active); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position() + Vector3{0, 1000}; }  // behind everything else
    ArrowSpot GetArrowSpot() const override;

    void Fill(const TiledMap::Object& drawn) override;
    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;

private:
    const BridgeConfig& Config() const;
    std::string RepairBlockedReason() const;  // empty if it can be repaired now
    void ShowBubble();
    void Unlock();
    void Announce() const;
    Routine RunEffectUpgrade(double delay);
    void ShowRepair();
    void UnlockPath();

    Handle<BridgeLook> look;
    Handle<SceneObject> arrowFindHolder;
    Template upgradeFx, workFx;
    Sound upgradeSfx, workSfx;

    std::string id;
    bool isResourceBridge = false;
    std::string questSpecial;
    Record<BridgeState> bridgeState;
    DESCRIBE(Bridge, Component, look, arrowFindHolder, upgradeFx, workFx, upgradeSfx, workSfx, OnClick, OnClickHarvest, ForceUpgrade)
};
