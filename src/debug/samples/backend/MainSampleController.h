// Controls the scene "MainSampleScene": requests the configuration, checks for updates and logs in, step by step. Its buttons open the
// other samples.
#pragma once

#include "debug/samples/backend/MainGameUI.h"

class MainSampleController : public Component {
public:
    void GetVyrConfig();

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    void SetVyrEventHandler();
    void SetButtonClickEvent();
    void BtnAdsInhouseClick();
    void BtnLeaderboardClick();
    void BtnTestNotificationClick();
    void ShowLoginInfo();
    void CheckUpdate();
    static void InitVyr();
    void OnLoginSuccess();
    void Instance_OnApiError(std::string apiUrl, std::int64_t status, std::string message);

    Handle<MainGameUI> gameUI;
    DESCRIBE(MainSampleController, Component, gameUI, GetVyrConfig)
};
