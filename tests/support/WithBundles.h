// Runs the game with island bundles that are downloaded from the local service, and without any other service. All other tests read the
// bundles from the build folder.
#pragma once

#include "services/LocalBundleHost.h"
#include "services/Service.h"
#include "tests/support/GameTest.h"
#include "tests/support/LocalServices.h"
#include "tests/support/SideQuests.h"

template<class Base>
class WithBundles : public Base {
protected:
    WithBundles() { Connect(); }

    void StartWithTheReefOpen() {
        this->StartGameAt({.level = 8, .quests = {"q_2_12"}, .changeSave = [](GameData& data) { data.dialogs.push_back("d_island_3"); }});
        KeepSideQuestsQuiet(3);
    }
    // Closes the game and starts it again. Returns before its first frame.
    void BeginAgain() {
        const std::string language = Strings::CurrentLanguage();
        RunTest::Restart();
        Strings::Select(language);
        Connect();
        SceneController::Instance().LoadSceneInstantly("Splash");
    }
    void Restart() {
        BeginAgain();
        this->PlayUntilScene("MAP_1");
        this->AwaitGone("Curtain");
    }
    // Starts a game in which the reef is unlocked but could not be downloaded so far. The next download has this speed.
    void BeginWithASlowLine(int bytesPerSecond) {
        services.Operate("fail", "1", "/bundles");
        StartWithTheReefOpen();
        services.Operate("slow", std::to_string(bytesPerSecond), "1", "/bundles");
        BeginAgain();
    }

    LocalServices services{this->folder / "service"};

private:
    void Connect() { Service<BundleHost>::Use(std::make_unique<LocalBundleHost>(services.Address() + "/bundles")); }
};
