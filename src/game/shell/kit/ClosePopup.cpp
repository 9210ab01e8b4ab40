#include "game/shell/kit/ClosePopup.h"

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Button.h"

REGISTER(ClosePopup)

void ClosePopup::OnCreated() { Get<Button>()->onClick.Bind(Object().GetInParents<Popup>(), "OnClickClose"); }
