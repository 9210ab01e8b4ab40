/*
 * Turns the saved avatar number into the one to show and draws it, on the first frame and after
 * each change message.
 */
#include "game/account/avatar/SetAvatar.h"

#include "game/account/avatar/PanelAvatar.h"
#include "game/core/MessageManager.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(SetAvatar)

int SetAvatar::ShownIndex() {
    // A saved 0 gives 0 with a picture and 1 without; a saved 4 stays 4.
    return PlayerPrefController::AvatarIndex == 0 && !*accountPicture ? 1 : int(PlayerPrefController::AvatarIndex);
}

void SetAvatar::SetAvatarImage(Handle<Image> avatarImage) {
    // ShownIndex returns 0 only if the account picture exists, so the other branch has a sprite to
    // set.
    if (const int index = ShownIndex()) SpriteController::ShowIcon(avatarImage, "avatar_" + std::to_string(index));
    else avatarImage->SetSprite(*accountPicture);
}

void SetAvatar::OnFirstFrame() {
    MessageManager::AddSubscriber(QenMessageType::OnChangeAvatar, this);
    UpdateAvatar();
}

void SetAvatar::OnClickOpenAvatarPanel() { PanelAvatar::Instance()->Show(); }
