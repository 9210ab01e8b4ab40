// Runs the whole game with all local services. Their configuration selects the development environment, which makes the player a tester:
//
//     using CheatTest = AsTester<GameTest>;
//     Begin({.level = 6});
//     OpenCheats("Story");
#pragma once

#include "backend/VyrCore.h"
#include "game/online/OnlineConnection.h"
#include "game/online/VyrController.h"
#include "tests/support/GameTest.h"
#include "tests/support/LocalServices.h"

template<class Base>
class AsTester : public Base {
protected:
    AsTester() { service.Operate("answer", "config", R"({"environment":1})"); }

    void Begin(const Progress& progress) {
        Connect();
        this->StartGameAt(progress);
        AwaitLogin();
    }
    void Restart() {
        RunTest::Restart();
        Strings::Select("en");
        Connect();
        this->StartGame();
        this->AwaitGone("Curtain");
        AwaitLogin();
    }
    void OpenCheats(const std::string& tab) {
        if (!this->Exists("CheatPanel")) this->Press("CheatBar/Open");
        this->Press("CheatPanel/Panel/Tabs/" + tab);
    }

    void Connect() {
        OnlineConnection::Start(service.Address());
        VyrController::Instance()->Start();
    }
    void AwaitLogin() {
        this->PlayUntil([] { return VyrCore::Instance().IsLoggedIn(); });
        this->Play(100ms);
    }

    LocalServices service{this->folder / "service"};
};
