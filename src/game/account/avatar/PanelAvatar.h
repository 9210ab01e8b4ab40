// Popup for choosing an avatar. A tap selects it at once.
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
    int pictures = 0;                             // number of the game's own avatars
    std::vector<Handle<AvatarElement>> elements;  // by number
    DESCRIBE(PanelAvatar, Popup, element, holder, pictures)
};
