/*
 * Compares the player's level with `unlockLevel` whenever the object is enabled and on each
 * level-up message, and switches the image on or off.
 */
#include "game/shell/interface/ActivateInvisibleUIOnLevelUp.h"

#include "game/core/MessageManager.h"
#include "game/save/player/DataWrapperInfo.h"

REGISTER(ActivateInvisibleUIOnLevelUp)

void ActivateInvisibleUIOnLevelUp::OnEnabled() {
    MessageManager::SubscribeWhileEnabled(QenMessageType::OnLevelUp, this);
    ShowIfReached();
}
void ActivateInvisibleUIOnLevelUp::ShowIfReached() { image->SetEnabled(DataWrapperInfo::Level() >= unlockLevel); }
