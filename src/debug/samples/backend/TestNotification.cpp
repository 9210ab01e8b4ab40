/*
 * Adds both listeners before Start, so that messages sent during the start are shown too. Each
 * message replaces the last.
 */
#include "debug/samples/backend/TestNotification.h"

#include "game/online/NotificationManager.h"

REGISTER(TestNotification)

void TestNotification::OnFirstFrame() {
    const auto show = [this](std::string line) { txtLog->SetText(line); };
    NotificationManager::onLog->Add(this, show);
    NotificationManager::onException->Add(this, show);
    NotificationManager::Start();
}
