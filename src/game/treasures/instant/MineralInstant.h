// A treasure that no helper walks to. A tap opens its own bubble; once that is paid, it gives its reward at once and is
// gone for the rest of the day. Those that stand there are in the island's registry.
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
    // Wired to its bubble. Each kind adds what it gives.
    virtual void OnHarvest();
    void DeactivateMineral() override;

    void SetOutline(bool active) override { avatar->SetLook(active ? Look::Outlined : Look::Plain); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return Object().Position(); }
    void SubscribeObstacle() override;
    void UnsubscribeObstacle() override;
    void OnEnabled() override;

protected:
    static constexpr int clearedRange = 6;  // of clouds

    void StandReady();
    // From here on no restart brings it back.
    void RecordHarvest();

    std::string id;
    Handle<SpriteRenderer> avatar;
    Handle<HarvestMineralAdsUI> harvestUI;
    Sound finishHarvestClip;
    Template fxHarvest;
    DESCRIBE(MineralInstant, GridObject, id, avatar, harvestUI, finishHarvestClip, fxHarvest, OnHarvest)
};
