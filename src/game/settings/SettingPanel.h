// The settings: four switches that work at once, the ways to language, gift codes, feedback, rating and privacy, and who
// the player is.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Text.h"

class LogOutPanel;

class SettingPanel : public BasePopup<SettingPanel> {
public:
    void Show();
    // Asks for a rating when its turn comes, unless the player has answered that before.
    static void ShowOutsidePanel(const std::string& triggerQuest);

    void OnClickMusic();
    void OnClickSound();
    void OnClickNoti();
    void OnClickFx();
    void OnClickCopy();
    void OnClickFeedBack();
    void OnClickLanguage();
    void OnClickGiftCode();
    void OnClickLikeUs();
    void OnClickPrivacy();
    void OnClickLogin();
    void OnClickLogout();
    // The game is posted a last time, and stays on the device.
    void LogOut();

private:
    void ShowSwitches();
    void ShowAccount();

    Handle<Text> textId, textVersion;
    Handle<SceneObject> copyNoti, slashMusic, slashSound, slashNoti, slashFx;
    Handle<SceneObject> btnLogin, loginIcon, btnLogout;
    Handle<LogOutPanel> popupLogOut;
    SceneEvent onEffectSwitched;  // the HUD shows or hides its snow
    DESCRIBE(SettingPanel, Popup, textId, textVersion, copyNoti, slashMusic, slashSound, slashNoti, slashFx, onEffectSwitched, Show,
             OnClickMusic, OnClickSound, OnClickNoti, OnClickFx, OnClickCopy, OnClickFeedBack, OnClickLanguage, OnClickGiftCode,
             OnClickLikeUs, OnClickPrivacy, btnLogin, loginIcon, btnLogout, popupLogOut, OnClickLogin, OnClickLogout, LogOut)
};
