/*
 * Builds the avatar cells and turns a tap into a saved number, a message to the views and a user
 * property. Show reads the first cell, so Initialize must have run.
 */
#include "game/account/avatar/PanelAvatar.h"

#include "game/core/MessageManager.h"
#include "game/online/VyrController.h"
#include "game/save/PlayerPrefController.h"

REGISTER(PanelAvatar)

void PanelAvatar::Initialize() {
    // Includes both ends: with `pictures` at 3 there are four cells, 0 to 3.
    for (int number = 0; number <= pictures; ++number) {
        elements.push_back(Instantiate(element, &*holder)->Get<AvatarElement>());
        elements.back()->Object().name = "Avatar" + std::to_string(number);
        elements.back()->Init(number, SelectAvatar);
    }
}

void PanelAvatar::Show() {
    elements.front()->Init(0, SelectAvatar);  // the account's picture may have arrived since
    Open();
}

void PanelAvatar::SelectAvatar(int index) {
    // Saved before the message goes out, because the receivers read the number from here.
    PlayerPrefController::AvatarIndex = index;
    MessageManager::SendMessage({QenMessageType::OnChangeAvatar});
    VyrController::Instance()->SetUserProperties(PropertyPreset::avatar, std::to_string(index));
}
