// Pile of items that did not fit into the inventory. It stays on its cell, even after a restart, until the player picks it up, which needs
// enough room in the inventory.
#pragma once

#include "game/core/CountObject.h"
#include "game/island/GridObject.h"
#include "game/island/ITouchableGridObject.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Template.h"
#include "runtime/sound/Sound.h"

class Loot : public GridObject, public ITouchableGridObject, public IOutlineGridObject {
public:
    const std::string& ID() const override { return id; }
    // Saves a new pile and drops it on the cell, or on a free cell nearby if there is already a pile. If there is no free cell, adds the
    // items to that pile. `id` is the pile's own id, such as Constants::ID::LOOT_RESOURCE.
    static void Throw(std::string_view id, Vector2Int target, const std::vector<CountObject>& items);
    // Places the pile on its cell. Its items are in the cell's saved record.
    void Init(Vector2Int cell) override;

    // The space that its items need in the inventory.
    int TotalItem() const;

    void OnClick() override;
    void OnClickHarvest();
    void SetOutline(bool active) override { avatar->SetLook(active ? Look::Outlined : Look::Plain); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return avatar->Object().Position(); }

    // Helpers can walk over it.
    void SubscribeObstacle() override {}
    void UnsubscribeObstacle() override {}
    void OnEnabled() override { SetOutline(false); }

private:
    void FallDown();
    void CompleteHarvestResource();

    std::string id;
    Handle<SpriteRenderer> avatar;
    Template fxHarvest;
    Sound startHarvestClip;
    Sound finishHarvestClip;
    bool isCollected = false;
    DESCRIBE(Loot, GridObject, id, avatar, fxHarvest, startHarvestClip, finishHarvestClip, OnClickHarvest)
};
