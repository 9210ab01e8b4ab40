// Shows the player's avatar, and opens the popup for choosing another. Avatar 0 is the picture of the player's Facebook
// account, every other one is the icon "avatar_<number>".
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/ui/Image.h"

class SetAvatar : public Component, public IMessageHandle {
public:
    // Set after a sign-in; not saved.
    static inline PerRun<Sprite> accountPicture;

    // Returns the avatar to show. If the player has chosen the account's picture and there is none, this is avatar 1.
    static int ShownIndex();
    static void SetAvatarImage(Handle<Image> avatarImage);
    void UpdateAvatar() { SetAvatarImage(avatarIcon); }
    void OnClickOpenAvatarPanel();

    void HandleMessage(const Message&) override { UpdateAvatar(); }
    void OnFirstFrame() override;

private:
    Handle<Image> avatarIcon;
    DESCRIBE(SetAvatar, Component, avatarIcon, OnClickOpenAvatarPanel)
};
