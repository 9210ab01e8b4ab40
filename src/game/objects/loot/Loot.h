// A pile of things that did not fit into the player's store. It lies on its cell, also over restarts, until there is room
// and the player picks it up.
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
    // Records a new pile, and throws it onto the cell; onto one beside it when there lies one already.
    static void Throw(std::string_view id, Vector2Int target, const std::vector<CountObject>& items);
    // Lies on its cell. What it holds is in the saved record of the cell.
    void Init(Vector2Int cell) override;

    // How much room it needs.
    int TotalItem() const;

    void OnClick() override;
    void OnClickHarvest();
    void SetOutline(bool active) override { avatar->SetLook(active ? Look::Outlined : Look::Plain); }
    SceneObject& GetSceneObject() const override { return Object(); }
    Vector3 GetRenderPosition() const override { return avatar->Object().Position(); }

    // One can walk over it.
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
