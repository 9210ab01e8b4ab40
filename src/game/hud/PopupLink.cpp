/*
 * Asks the popup of a template to instantiate itself, then calls the operation on the first popup
 * under the UI holder that has the same type.
 */
#include "game/hud/PopupLink.h"

#include "game/shell/popups/Popup.h"
#include "game/shell/popups/UIHolder.h"

void CallPopup(const Template& popup, std::string_view operation, std::string_view argument) {
    const Handle<Popup> original = popup.Original().Get<Popup>();
    if (!original) throw ContentError(popup.Key() + " is no popup");
    original->SelfInstantiate();
    for (const Handle<Popup>& made : UIHolder::Instance()->Object().GetAllInChildren<Popup>(true))
        if (&made->Type() == &original->Type()) return CallOperation(*made, operation, argument);
}
