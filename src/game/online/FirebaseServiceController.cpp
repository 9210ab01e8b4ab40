#include "game/online/FirebaseServiceController.h"

#include "game/catalog/events/ConfigEventSetting.h"
#include "game/core/BuildVersion.h"
#include "game/core/Utils.h"
#include "game/online/VyrController.h"
#include "game/save/GameUtils.h"
#include "game/save/TimeManager.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Device.h"
#include "runtime/base/Log.h"
#include "runtime/base/Preferences.h"
#include "services/Analytics.h"
#include "services/Messaging.h"
#include "services/RemoteConfig.h"
#include "services/Service.h"

static constexpr const char* resetVersionKey = "firebase_cache_ver";

static PerRun<FirebaseServiceController> instance;

FirebaseServiceController* FirebaseServiceController::Instance() { return &*instance; }

bool FirebaseServiceController::IsTester() { return *GameUtils::isTester; }

void FirebaseServiceController::Start(std::function<void()> load) {
    loadSplash = std::move(load);
    StartRoutine(StartUp());
}

Routine FirebaseServiceController::StartUp() {
    co_await RealSeconds(1);
    Analytics::SetProperty("device_id", Device::Id());
    if (Messaging* messaging = Service<Messaging>::Find()) messaging->Listen(OnTokenReceived, OnMessageReceived);
    if (RemoteConfig* service = Service<RemoteConfig>::Find())
        service->CheckDependencies([this](const std::string& status) { OnDependencies(status); });
    else OnDependencies("missing");
    co_await RealSeconds(5);
    LoadSplash();
}

// The token is not logged: anyone who knows it could send messages to this device.
void FirebaseServiceController::OnTokenReceived(const std::string& token) {
    LogInfo("Mirel: Received a new token");
    VyrController::Instance()->SetFCMToken(token);
}

void FirebaseServiceController::OnMessageReceived(const std::string& sender) { LogInfo("Mirel: Received a new message from: " + sender); }

void FirebaseServiceController::OnDependencies(const std::string& status) {
    if (status == "available") {
        StartRoutine(InitRemoteConfig());
        StartAccount();
        return;
    }
    LogError("Could not resolve all Firebase dependencies: " + status);
    LoadSplash();
}

Routine FirebaseServiceController::InitRemoteConfig() {
    co_await RealSeconds(0.3);
    RemoteConfig* service = Service<RemoteConfig>::Find();
    const std::string version = BuildVersion();
    if (Preferences::GetText(resetVersionKey, "null") != version) {
        Preferences::SetText(resetVersionKey, version);
        const auto done = std::make_shared<bool>(false);
        service->SetDefaults({}, [done] { *done = true; });
        co_await Until([done] { return *done; });
    }
    FetchRemoteConfig();
    StartRoutine(KeepRemoteConfig());
}

void FirebaseServiceController::FetchRemoteConfig() {
    Service<RemoteConfig>::Find()->Fetch([this](const std::string& fault) { OnFetchCompleted(fault); });
}

// Returns the earliest end among the running and planned events. By then, the next ones have usually been published.
static std::int64_t NextEndInCalendar() {
    std::int64_t next = std::numeric_limits<std::int64_t>::max();
    for (const auto& window : RemoteSettings::GetConfigEventSettings<ConfigEventSetting>())
        if (window.timeEnd >= TimeManager::UnixTimeNow()) next = std::min(next, window.timeEnd);
    return next;
}

// Fetches the configuration again for players who never restart the game: once a day, or when an event of the
// calendar has ended, but at most once an hour.
Routine FirebaseServiceController::KeepRemoteConfig() {
    constexpr double aMinute = 60, anHour = 60 * aMinute;
    double askedAt = Clock::SteadySeconds();
    int readRevision = 0;
    std::int64_t calendarEnds = 0;
    while (true) {
        co_await RealSeconds(aMinute);
        if (readRevision != Revision()) {
            readRevision = Revision();
            calendarEnds = NextEndInCalendar();
        }
        const double since = Clock::SteadySeconds() - askedAt;
        if (since < anHour || (since < Utils::secondsADay && calendarEnds >= TimeManager::UnixTimeNow())) continue;
        askedAt = Clock::SteadySeconds();
        FetchRemoteConfig();
    }
}

void FirebaseServiceController::OnFetchCompleted(const std::string& fault) {
    if (!fault.empty()) return LogError("cant fetch remote config: " + fault);
    Service<RemoteConfig>::Find()->Activate([this] {
        RemoteSettings::Activate();
        LoadSplash();
    });
}

void FirebaseServiceController::LoadSplash() {
    if (const auto load = std::exchange(loadSplash, nullptr)) load();
}
