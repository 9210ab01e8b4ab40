/*
 * Moves a helper's figure one sorting step back on contact with the scenery and restores order 0
 * afterwards; locked helpers and other colliders are left alone.
 */
#include "game/characters/CZLayerController.h"

#include "game/characters/Character.h"
#include "game/save/player/DataWrapperCharacter.h"
#include "runtime/drawing/Drawable.h"

REGISTER(CZLayerController)

namespace {
void SortHelper(const Collider& collider, int order) {
    const auto helper = collider.Object().GetInParents<Character>();
    if (!helper || !DataWrapperCharacter::IsCharacterUnlocked(helper->Name())) return;
    if (const auto figure = helper->Object().GetInChildren<SortingGroup>()) figure->SetOrder(order);
}
}

void CZLayerController::OnContactBegin(Collider& other) { SortHelper(other, behindScenery); }

void CZLayerController::OnContactEnd(Handle<Collider> other) {
    // The collider may have been destroyed during the contact.
    if (other) SortHelper(*other, 0);
}
