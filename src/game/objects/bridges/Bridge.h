// The way into the next zone, broken until the player mends it; "br_1_2" opens zone 2 of island 1. Most are paid with
// materials in `UpgradeBridgeUI`, a resource bridge at once like a harvest, and a quest may mend one for nothing.
//
// It is open in the save from the moment it is paid; the work that is seen afterwards is only a show.
#pragma once

#include "game/catalog/island/ZoneConfig.h"
#include "game/core/IMessageHandle.h"
#include "game/island/FilledFromMap.h"
#include "game/island/ITouchableGridObject.h"
#include "game/objects/bridges/BridgeLook.h"
#include "game/save/island/PlacedStates.h"
#include "game/story/Findable.h"
#include "runtime/sound/Sound.h"

class Bridge : public Component,
               public ITouchableGridObject,
               public IOutlineGridObject,
               public IMessageHandle,
               public Findable,
               public FilledFromMap {
public:
    const std::string& ID() const { return id; }
    bool IsUnlocked() const { return bridgeState->isUnlocked; }

    void OnClick() override;
    void Activate();        // its bubble or its popup
    void OnClickHarvest();  // the bubble was confirmed
    void Repair();          // all materials are handed over
    void ForceUpgrade();    // by its quest

    void SetOutline(bool active) override { look->SetOutline(active); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position() + Vector3{0, 1000}; }  // behind everything
    ArrowSpot GetArrowSpot() const override;

    void Fill(const TiledMap::Object& drawn) override;
    void HandleMessage(const Message& message) override;
    void OnFirstFrame() override;

private:
    const BridgeConfig& Config() const;
    std::string WhyNotNow() const;  // empty when the work can begin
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
