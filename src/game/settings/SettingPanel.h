// The settings: four switches that take effect at once, buttons for language, gift codes, feedback, rating and
// privacy, and the player's account.
#pragma once

#include "game/shell/popups/Popup.h"
#include "runtime/ui/Text.h"

class LogOutPanel;

class SettingPanel : public BasePopup<SettingPanel> {
public:
    void Show();
    // Queues the question for a rating, unless the player has answered it before.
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
    // Uploads the saved game once more and signs out. The saved game stays on the device.
    void LogOut();

private:
    void ShowSwitches();
    void ShowAccount();

    Handle<Text> textId, textVersion;
    Handle<SceneObject> copyNoti, slashMusic, slashSound, slashNoti, slashFx;
    Handle<SceneObject> btnLogin, loginIcon, btnLogout;
    Handle<LogOutPanel> popupLogOut;
    SceneEvent onEffectSwitched;  // makes the HUD show or hide its snow
    DESCRIBE(SettingPanel, Popup, textId, textVersion, copyNoti, slashMusic, slashSound, slashNoti, slashFx, onEffectSwitched, Show,
             OnClickMusic, OnClickSound, OnClickNoti, OnClickFx, OnClickCopy, OnClickFeedBack, OnClickLanguage, OnClickGiftCode,
             OnClickLikeUs, OnClickPrivacy, btnLogin, loginIcon, btnLogout, popupLogOut, OnClickLogin, OnClickLogout, LogOut)
};
