#include "game/online/FirebaseServiceController.h"

#include "game/core/BuildVersion.h"
#include "game/online/VyrController.h"
#include "game/save/GameUtils.h"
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
    if (Analytics* analytics = Service<Analytics>::Find()) analytics->UserProperty("device_id", Device::Id());
    if (Messaging* messaging = Service<Messaging>::Find()) messaging->Listen(OnTokenReceived, OnMessageReceived);
    if (RemoteConfig* service = Service<RemoteConfig>::Find())
        service->CheckDependencies([this](const std::string& status) { OnDependencies(status); });
    else OnDependencies("missing");
    co_await RealSeconds(5);
    LoadSplash();
}

// The token itself opens the way to the player's device, so the log does not tell it.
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
    RenewConfiguration();
}

void FirebaseServiceController::RenewConfiguration() {
    if (RemoteConfig* service = Service<RemoteConfig>::Find())
        service->Fetch([this](const std::string& fault) { OnFetchCompleted(fault); });
}

void FirebaseServiceController::OnFetchCompleted(const std::string& fault) {
    if (!fault.empty()) return LogError("cant fetch remote config: " + fault);
    Service<RemoteConfig>::Find()->Activate([this] {
        RemoteSettings::Activate();
        onConfigurationActive();
        LoadSplash();
    });
}

void FirebaseServiceController::LoadSplash() {
    if (const auto load = std::exchange(loadSplash, nullptr)) load();
}
