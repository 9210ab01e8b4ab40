// Fixture that starts the game with the real local services, up to the scene "Splash".
#pragma once

#include "backend/VyrCore.h"
#include "backend/VyrInitialization.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/NotificationManager.h"
#include "game/online/OnlineConnection.h"
#include "game/online/VyrController.h"
#include "tests/support/LocalServices.h"
#include "tests/support/RunTest.h"

class OnlineTest : public RunTest {
protected:
    OnlineTest() { Connect(); }

    void Connect() {
        OnlineConnection::Connect(service.Address());
        VyrInitialization::LoadSettings();
    }
    void Start() {
        splashAt.clear();
        FirebaseServiceController::Instance()->Start([this] { splashAt.push_back(Clock::RealSeconds()); });
        VyrController::Instance()->Start();
        NotificationManager::Start();
    }
    void RestartGame() {
        Restart();
        Connect();
        Start();
    }

    LocalServices service{folder / "service"};
    std::vector<double> splashAt;  // times at which the scene "Splash" was requested
};
