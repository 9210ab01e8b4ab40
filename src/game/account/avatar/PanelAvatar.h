// All pictures that the player can be seen as. A tap chooses at once.
#pragma once

#include "game/account/avatar/AvatarElement.h"
#include "game/shell/popups/Popup.h"

class PanelAvatar : public BasePopup<PanelAvatar> {
public:
    void Initialize() override;
    void Show();
    static void SelectAvatar(int index);

private:
    Template element;
    Handle<SceneObject> holder;
    int pictures = 0;                             // of the game's own
    std::vector<Handle<AvatarElement>> elements;  // by number
    DESCRIBE(PanelAvatar, Popup, element, holder, pictures)
};
