/*
 * Clears the preferences on the first frame, then leaves login and events to two separate methods,
 * so that they can be called in either order.
 */
#include "debug/samples/backend/TestEventBatch.h"

#include "backend/VyrAnalytics.h"
#include "debug/samples/backend/SampleLogin.h"
#include "runtime/base/Preferences.h"

REGISTER(TestEventBatch)

void TestEventBatch::OnFirstFrame() { Preferences::DeleteAll(); }

void TestEventBatch::Login() { SampleLogin::LogIn(); }

void TestEventBatch::SendEvent() {
    // One call sends two events for the same level, start before win.
    for (const auto status : {LevelTrackingStatus::start, LevelTrackingStatus::win}) VyrAnalytics::LevelLog("1_1_1", status, "A", "2", "");
}
