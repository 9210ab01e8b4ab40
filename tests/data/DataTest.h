// Fixture for the player's data without any scene. Uses the texts of tests/data/content, real save files and a stepped clock.
#pragma once

#include "game/core/Managers.h"
#include "game/core/MessageManager.h"
#include "game/save/DataController.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/TimeManager.h"
#include "game/save/player/DataWrapperInfo.h"
#include "game/save/player/DataWrapperItem.h"
#include "tests/support/RunTest.h"

// Starts the data managers, as the start-up scene does.
inline void StartData(bool isTester = true) {
    Content::SetFolders({"tests/data/content"});
    PlayerPrefController::SkipTutorial = isTester;
    TimeManager::Instance().Start();
    Managers::Start({{{"MessageManager"}}, {{"ConfigController"}}, {{"DataController"}}});
    while (!Managers::HasInit()) {
        if (!Managers::Failure().empty()) throw GameError(Managers::Failure());
        Frame::Step(1.0 / 60);
    }
}

class DataTest : public RunTest {
protected:
    DataTest() { StartData(); }

    void Restart() {
        RunTest::Restart();
        StartData();
    }
    void Kill() {
        RunTest::Kill();
        StartData();
    }
    // Closes the game and starts it again after this time. A negative time sets the clock back.
    void CloseFor(std::chrono::seconds time) {
        const UtcTime then = Clock::UtcNow() + time;
        RunTest::Restart();
        Clock::SetUtc(then);
        StartData();
    }

    static int Owned(std::string_view id) { return DataWrapperItem::GetItem(id); }
};
