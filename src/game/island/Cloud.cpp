/*
 * Ties a cloud in the scene to the saved state of its cell. When enabled, the cloud works out its
 * cell, finds or creates the state, and removes itself if the state says that it is gone.
 * Deactivate and SetCovering change that same shared state.
 */
#include "game/island/Cloud.h"

#include "game/island/GridBuildSystem.h"
#include "game/island/MapManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Random.h"
#include "runtime/drawing/DrawingTweens.h"
#include "runtime/drawing/SpriteRenderer.h"
#include "runtime/scene/Tweens.h"

REGISTER(Cloud)

void Cloud::OnEnabled() {
    cellPos = GridBuildSystem::WorldToCell(Object().Position());
    // Outside of all zones the cloud gets no state, so it does not count as covering and is
    // removed below.
    if (MapManager::Instance()->GetZone(cellPos) >= 0) state = SubscribeCloudState(id, cellPos);
    if (!IsCovering()) HideAndDestroy();
}

Record<CloudState> Cloud::SubscribeCloudState(const std::string& id, Vector2Int cell) {
    MapState& island = DataWrapperInfo::CurrentMap();
    // This is a reference to the dictionary's entry, so assigning to it also stores the new state
    // there. The list and the dictionary share one object.
    std::shared_ptr<CloudState>& known = island.cloudDict[cell];
    if (!known) {
        known = std::make_shared<CloudState>(id, cell, true);
        island.cloudStates.push_back(known);
    }
    if (known->id.empty()) known->id = id;
    return known;
}

void Cloud::Deactivate() {
    if (!IsCovering()) return;
    // This is set before the fade, so the cell counts as clear at once and a second call returns
    // early.
    state->active = false;
    constexpr float seconds = 0.4f, grown = 1.35f;
    if (const Handle<SpriteRenderer> picture = Get<SpriteRenderer>()) FadeTo(*picture, 0, seconds).Ease(EaseKind::InQuad);
    ScaleTo(Object(), Object().LocalScale() * grown, seconds).Ease(EaseKind::OutQuad).OnEnd([this] { HideAndDestroy(); });
}

void Cloud::SetCovering(bool there) {
    if (state) state->active = there;
    if (!there) HideAndDestroy();
}

// Many clouds may disappear at once, so they are destroyed at random times over a few seconds.
void Cloud::HideAndDestroy() {
    Object().SetActive(false);
    Destroy(Object(), float(Random::Range(4, 8)));
}
