// Runs the game with the real backend and a logged-in player, but without the other services:
//
//     using MailTest = WithBackend<GameTest>;
//     StartGameAt({.level = 6});
//     LogIn();                     // again after each restart
//     Play(6s);                    // events are sent every five seconds
//     AwaitAnswers();
//     backend.Events("counter_log")
#pragma once

#include "backend/DomainHelper.h"
#include "backend/VyrCore.h"
#include "tests/support/GameTest.h"
#include "tests/support/LocalServices.h"

template<class Base>
class WithBackend : public Base {
protected:
    void LogIn() {
        DomainHelper::SetBuiltInHost(backend.Address() + "/backend");
        Preferences::SetText("CountryCode", "VN");
        VyrCore::Create({.appId = "island"});
        VyrCore::Instance().Init();
        this->PlayUntil([] { return VyrCore::Instance().IsLoggedIn(); });
    }
    void AwaitAnswers() {
        this->Play(100ms);
        this->PlayUntil([] { return !Http::IsBusy(); });
    }
    // Answers arrive in real time, so the popup may still be moving in.
    void Press(std::string_view button) {
        this->Await(button);
        this->Play(400ms);
        this->Tap(button);
    }
    void Type(std::string_view field, const std::string& text) {
        this->Press(field);
        Keyboard::onText->Invoke(text);
    }
    // "Mail", "Invite" or "Settings".
    void OpenFromCorner(const std::string& button) {
        if (!this->Exists("Expander/Unfolded")) this->Press("Expander/Expand");
        this->Press("Unfolded/" + button);
        AwaitAnswers();
    }

    LocalServices backend{this->folder / "backend"};
};
