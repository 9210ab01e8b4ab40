/*
 * Leads the main sample scene through a chain of requests in which each answer starts the next
 * step: configuration, update check, login. GetVyrConfig begins the chain, and OnLoginSuccess ends
 * it by showing the user's properties and sending sample data. The listeners for login and errors
 * are added on creation, before the first frame connects the buttons.
 */
#include "debug/samples/backend/MainSampleController.h"

#include "backend/VyrAnalytics.h"
#include "backend/VyrApp.h"
#include "backend/VyrCore.h"
#include "backend/VyrPartners.h"
#include "backend/VyrUser.h"
#include "backend/player/VyrStorage.h"
#include "runtime/base/Preferences.h"
#include "runtime/scene/Scene.h"

REGISTER(MainSampleController)

void MainSampleController::OnCreated() {
    // Values stored by an earlier run are dropped each time the component is created.
    for (const char* counter : {"VyrTotalTimePlay", "is_first_session_time", "VyrSessionTime"}) Preferences::Delete(counter);
    SetVyrEventHandler();
}

void MainSampleController::SetVyrEventHandler() {
    VyrClient::onLoginSuccess->Add(this, &MainSampleController::OnLoginSuccess);
    VyrClient::onApiError->Add(this, &MainSampleController::Instance_OnApiError);
}

void MainSampleController::OnFirstFrame() {
    SetButtonClickEvent();
    VyrPartners::Instance().SetFunctionGetAdjustId([] { return std::string("vyriduser"); });
}

void MainSampleController::SetButtonClickEvent() {
    gameUI->btnAdsInhouse->onClick.Add(this, &MainSampleController::BtnAdsInhouseClick);
    gameUI->btnLeaderboard->onClick.Add(this, &MainSampleController::BtnLeaderboardClick);
    gameUI->btnNotification->onClick.Add(this, &MainSampleController::BtnTestNotificationClick);
}

void MainSampleController::BtnAdsInhouseClick() { Scenes::Load("SampleAdsScene"); }
void MainSampleController::BtnLeaderboardClick() { Scenes::Load("LeaderBoardScene"); }
void MainSampleController::BtnTestNotificationClick() { Scenes::Load("TestNotification"); }

void MainSampleController::GetVyrConfig() {
    // The answer can arrive after the scene has been left, so the callback holds a handle instead
    // of a plain pointer. The environment is set before the handle is checked, because it belongs
    // to the client and not to this scene.
    VyrCore::Instance().GetConfig([self = Handle(this)](const ConfigResponse& config) {
        VyrCore::Instance().SetEnvironment(config.environment);
        if (!self) return;
        self->ShowLoginInfo();
        self->CheckUpdate();
    });
}

void MainSampleController::ShowLoginInfo() {
    const LoginInfo& login = VyrCore::Instance().GetLoginInfo();
    gameUI->txtDeviceId->SetText("DeviceId: " + login.deviceId);
    gameUI->txtOS->SetText("OS: " + std::to_string(login.os));
    gameUI->txtVersion->SetText("Version: " + login.version);
    gameUI->txtPackageName->SetText("PackageName: " + login.pkName);
    gameUI->txtSdkVersion->SetText("SdkVersion: " + login.sdkVersion);
}

void MainSampleController::CheckUpdate() {
    // Every outcome of the update check ends here, so the login follows even after an error. The
    // lambda captures only the text's handle, and InitVyr is static, so neither needs this
    // component to be alive still.
    const auto goOn = [text = gameUI->txtUpdateMessage](const std::string& message) {
        if (text && !message.empty()) text->SetText(message);
        InitVyr();
    };
    VyrApp::GetUpdate(
        "en",
        [goOn](const UpdateInfo& update) {
            // With forceUpdate 1 the text begins with "Force: ", with 0 "Not Force: ". Another
            // value gives an empty message, which leaves the text as it was.
            goOn(update.forceUpdate == 1 ? "Force: " + update.message : update.forceUpdate == 0 ? "Not Force: " + update.message : "");
        },
        [goOn] { goOn("Nothing Update"); },
        [goOn](std::int64_t, const std::string& error) {
            LogError(error);
            goOn("Get Update Error: " + error);
        });
}

void MainSampleController::InitVyr() {
    // The user class is set before Init, which starts the login.
    VyrCore::Instance().Login().SetUserClassify("userA");
    VyrCore::Instance().Init();
}

void MainSampleController::OnLoginSuccess() {
    gameUI->txtLoginStatus->SetText("Vyr Logged");
    VyrUser::GetProperties(
        [text = gameUI->txtIAPRevenue](UserProperties user) {
            // A user without properties leaves the text unchanged.
            if (text && !user.data.empty()) text->SetText(ToJson(user.data));
        },
        [](std::int64_t, const std::string& message) { LogError("VyrUser.GetProperties error: " + message); });

    // The same JSON text, with house 1, leaf 2 and stone 10, goes to both the analytics and the
    // storage.
    const std::string owned = Json(Json::Object{{"house", 1}, {"leaf", 2}, {"stone", 10}}).ToText();
    VyrAnalytics::LogUserData("map_1", owned);
    VyrStorage::SetData(owned);
    VyrStorage::GetDataAll([](const std::string&) {});
}

void MainSampleController::Instance_OnApiError(std::string apiUrl, std::int64_t status, std::string message) {
    LogError("apiUrl: " + apiUrl + " - " + std::to_string(status));
    LogError("error: " + message);
}
