/*
 * Affects the texts found at the moment of the call; texts added later are not changed.
 */
#include "game/shell/interface/DisableTextRaycast.h"

#include "runtime/ui/Text.h"

REGISTER(DisableTextRaycast)

void DisableTextRaycast::DisableRaycastTarget() {
    for (const Handle<Text>& text : Object().GetAllInChildren<Text>()) text->SetCatchesTouches(false);
}
