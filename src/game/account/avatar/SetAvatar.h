// Shows the picture that the player has chosen, and leads to choosing another. Number 0 is the picture of the account that
// is signed in, every other one the icon "avatar_<number>".
#pragma once

#include "game/core/IMessageHandle.h"
#include "runtime/ui/Image.h"

class SetAvatar : public Component, public IMessageHandle {
public:
    // Only in memory; the sign-in puts it here.
    static inline PerRun<Sprite> accountPicture;

    // Number 1 stands in for the account's picture while that is on its way, and when nobody is signed in any more.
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
