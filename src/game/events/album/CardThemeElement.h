// A theme of the album: its picture, how many of its cards the player has, and the reward for all of them. Template: album/Theme.
#pragma once

#include "game/shell/kit/ProgressBar.h"
#include "runtime/scene/Component.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"

class CardThemeElement : public Component {
public:
    void InitTheme(int theme);  // `theme` starts at 1
    void CheckNotiActive();
    void OnClickShowCard();

private:
    static bool HasNewCard(int theme);

    Handle<Image> avatarImage, rewardImage;
    Handle<Text> nameText, rewardText;
    Handle<ProgressBar> progressBar;
    Handle<SceneObject> newBadge, checkmark;
    int index = 0;
    DESCRIBE(CardThemeElement, Component, avatarImage, rewardImage, nameText, rewardText, progressBar, newBadge, checkmark, OnClickShowCard)
};
