#include "game/characters/MineralLayerController.h"

#include "game/characters/CZLayerController.h"
#include "runtime/drawing/SpriteRenderer.h"

REGISTER(MineralLayerController)

void MineralLayerController::OnContactBegin(Collider& other) {
    if (!other.Get<CZLayerController>()) return;
    if (const auto picture = Object().GetInChildren<SpriteRenderer>()) picture->SetOrder(CZLayerController::behindScenery);
}
