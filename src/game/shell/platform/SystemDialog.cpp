/*
 * Builds a persistent window from a template and plays the popup animations on its Sheet child.
 * Close locks the input first and destroys the object at the end of the animation.
 */
#include "game/shell/platform/SystemDialog.h"

#include "game/shell/popups/PopupAnimation.h"
#include "runtime/scene/Scene.h"
#include "runtime/scene/Template.h"
#include "runtime/ui/CanvasGroup.h"

REGISTER(SystemDialog)

SceneObject& SystemDialog::Make(std::string_view templateKey) {
    SceneObject& window = *Instantiate(Template::Load(templateKey));
    Scenes::MakePersistent(window);
    PlayPopupAppearAnimation(window.Find("Sheet"), window.Get<CanvasGroup>());
    return window;
}

bool SystemDialog::Close() {
    // Input is switched off only by closing here, so a group that takes none means that Close has
    // already run.
    const Handle<CanvasGroup> group = Get<CanvasGroup>();
    if (!group->IsInteractable()) return false;
    group->SetInteractable(false);
    PlayPopupDisappearAnimation(Object().Find("Sheet"), group, [this] { Destroy(Object()); });
    return true;
}
