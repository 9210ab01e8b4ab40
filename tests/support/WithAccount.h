// Plays on several devices, one after the other, with the same local services:
//
//     using CloudTest = WithAccount<GameTest>;
//     Begin({.level = 6});
//     SignIn();                    // as Ana, with Google
//     GoTo("tablet");              // closes the game here
//     Begin({.level = 2});
#pragma once

#include "game/online/FirebaseServiceController.h"
#include "game/online/OnlineConnection.h"
#include "tests/support/WithBackend.h"

template<class Base>
class WithAccount : public WithBackend<Base> {
protected:
    static FirebaseServiceController& Cloud() { return *FirebaseServiceController::Instance(); }

    // First start on a device.
    void Begin(const Progress& progress) {
        Connect();
        this->StartGameAt(progress);
    }
    // Closes the game. The next start is on this device. The first device is called "data".
    void GoTo(const std::string& next) {
        const std::string language = Strings::CurrentLanguage();
        RunTest::Restart();
        Files::SetDataFolder(this->folder / (device = next));
        Strings::Select(language);
    }
    void Resume() {
        Connect();
        this->StartGame();
        this->AwaitAnswers();
    }
    void Restart() {
        GoTo(device);
        Resume();
    }

    void OpenChooser(const std::string& provider = "Google") {
        if (!this->Exists("SettingPanel")) this->OpenFromCorner("Settings");
        this->Press("Account/SignIn");
        this->Press("Providers/" + provider);
    }
    void SignIn(const std::string& provider = "Google", const std::string& account = "ana") {
        OpenChooser(provider);
        this->Press("Accounts/" + account);
        this->AwaitAnswers();
        this->AwaitAnswers();
    }
    void SignOut() {
        this->OpenFromCorner("Settings");
        this->Press("Account/SignOut");
        this->Press("Question/Confirm");
        this->Await("Account/SignIn");
        this->AwaitAnswers();
    }
    void TapOverlayAway() {
        this->AwaitGone("Card/Ring");
        this->AwaitGone("AccountChooser");
        this->Tap("Transaction/Card");
        this->Tap("Transaction/Card");
        this->Step();
        EXPECT_FALSE(this->Exists("Transaction"));
    }
    void AwaitIslandAnew() {
        this->PlayUntil([] { return bool(Scenes::Find("Reset")); });
        this->PlayUntil([] { return bool(Scenes::Find("LOADING")); });
        this->PlayUntilScene("MAP_1");
    }

    std::string device = "data";

private:
    void Connect() {
        OnlineConnection::Connect(this->backend.Address());
        Service<OnlineServices>::Use(std::make_shared<CloudOnly>());
        Cloud().StartAccount();
    }

    // Connects only the cloud saves. The game uses the device's clock, and reports nothing.
    struct CloudOnly : OnlineServices::Absent {
        void PostData(bool pushAllMap) override { OnlineConnection().PostData(pushAllMap); }
        void FetchMinigameData() override { OnlineConnection().FetchMinigameData(); }
    };
};
