/*
 * Binds a cell to an avatar number and marks it while that avatar is the one shown. Init has to
 * run before a tap, because `onClick` is empty until then.
 */
#include "game/account/avatar/AvatarElement.h"

#include "game/account/avatar/SetAvatar.h"
#include "game/core/MessageManager.h"
#include "game/shell/sprites/SpriteController.h"

REGISTER(AvatarElement)

void AvatarElement::Init(int number, std::function<void(int)> onSelected) {
    index = number;
    onClick = std::move(onSelected);
    Object().SetActive(index > 0 || *SetAvatar::accountPicture);
    if (index > 0) SpriteController::ShowIcon(icon, "avatar_" + std::to_string(index));
    else icon->SetSprite(*SetAvatar::accountPicture);
}

void AvatarElement::UpdateAvatar() {
    // Compares with the avatar shown, not the saved number: if 0 is saved without an account
    // picture, cell 1 is marked.
    const bool isShown = SetAvatar::ShownIndex() == index;
    highlight->SetActive(isShown);
    tick->SetActive(isShown);
}

void AvatarElement::OnEnabled() {
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnChangeAvatar, this);
    // Catches up on changes made while the cell was disabled and not subscribed.
    UpdateAvatar();
}
