// A treasure that needs no helper. A tap opens its own bubble. When it is paid, it gives its reward at once and
// disappears for the rest of the day. The island's registry contains all that are available.
#pragma once

#include "game/island/GridObject.h"
#include "game/island/ITouchableGridObject.h"
#include "game/objects/resources/DeactivateMineralInArea.h"
#include "game/treasures/instant/HarvestMineralAdsUI.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class MineralInstant : public GridObject, public ITouchableGridObject, public IOutlineGridObject, public IClearable {
public:
    const std::string& ID() const override { return id; }
    void Init(Vector2Int cell) override;

    void OnClick() override;
    // Called by the bubble when the treasure is paid. Derived classes add the reward.
    virtual void OnHarvest();
    void DeactivateMineral() override;

    void SetOutline(bool active) override { avatar->SetLook(active ? Look::Outlined : Look::Plain); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position(); }
    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void OnEnabled() override;

protected:
    static constexpr int clearedRange = 6;  // clouds disappear within this many cells

    void StandReady();
    // Saves the harvest, so that the treasure does not come back after a restart.
    void RecordHarvest();

    std::string id;
    Handle<SpriteRenderer> avatar;
    Handle<HarvestMineralAdsUI> harvestUI;
    Sound finishHarvestClip;
    Template fxHarvest;
    DESCRIBE(MineralInstant, GridObject, id, avatar, harvestUI, finishHarvestClip, fxHarvest, OnHarvest)
};
