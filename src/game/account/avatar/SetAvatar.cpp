#include "game/account/avatar/SetAvatar.h"

#include "game/account/avatar/PanelAvatar.h"
#include "game/core/MessageManager.h"
#include "game/save/PlayerPrefController.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(SetAvatar)

void SetAvatar::SetAvatarImage(Handle<Image> avatarImage) {
    if (PlayerPrefController::AvatarIndex == 0) {
        if (*accountPicture) return avatarImage->SetSprite(*accountPicture);
        PlayerPrefController::AvatarIndex = 1;
    }
    SpriteController::ShowIcon(avatarImage, "avatar_" + std::to_string(std::int64_t(PlayerPrefController::AvatarIndex)));
}

void SetAvatar::OnFirstFrame() {
    MessageManager::AddSubscriber(QenMessageType::OnChangeAvatar, this);
    UpdateAvatar();
}

void SetAvatar::OnClickOpenAvatarPanel() { PanelAvatar::Instance()->Show(); }
