#include "game/characters/MineralLayerController.h"

#include "game/characters/CZLayerController.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Scene.h"

REGISTER(MineralLayerController)

// Resource and scenery never move, so one check is enough.
void MineralLayerController::OnFirstFrame() {
    const auto coversIt = [own = Get<Collider>()](const auto& scenery) { return own->Overlaps(*scenery->template Get<Collider>()); };
    if (std::ranges::none_of(Scenes::FindAll<CZLayerController>(), coversIt)) return;
    if (const auto picture = Object().GetInChildren<SpriteRenderer>()) picture->SetOrder(CZLayerController::behindScenery);
}
