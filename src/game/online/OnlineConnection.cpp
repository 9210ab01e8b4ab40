#include "game/online/OnlineConnection.h"

#include "backend/DomainHelper.h"
#include "backend/VyrClient.h"
#include "backend/VyrInitialization.h"
#include "backend/player/VyrMailBox.h"
#include "game/core/Constants.h"
#include "game/online/AdjustController.h"
#include "game/online/FirebaseServiceController.h"
#include "game/online/VyrController.h"
#include "game/online/cloud/IGetCloudData.h"
#include "game/online/partners/Partners.h"
#include "game/online/partners/VyrMaxInitialization.h"
#include "runtime/base/Files.h"
#include "runtime/base/Paths.h"
#include "runtime/drawing/Renderer.h"
#include "runtime/scene/Scene.h"
#include "services/LocalAnalytics.h"
#include "services/LocalAttribution.h"
#include "services/LocalBundleHost.h"
#include "services/LocalMediation.h"
#include "services/LocalMessaging.h"
#include "services/LocalNotifications.h"
#include "services/LocalPermission.h"
#include "services/LocalRemoteConfig.h"
#include "services/LocalServiceProcess.h"
#include "services/LocalStore.h"
#include "services/Service.h"
#include "services/account/LocalAuth.h"
#include "services/account/LocalDocuments.h"
#include "services/account/LocalFacebookKit.h"
#include "services/account/LocalGoogleKit.h"

static PerRun<std::string> connected;
static PerRun<std::optional<LocalServiceProcess>> ownProcess;

static std::filesystem::path OwnState() { return Files::DataFolder() / "service"; }

static void StartOwnProcess() {
    ownProcess->emplace(Paths::LocalService(), OwnState(), false, Renderer::HasWindow());
    OnlineConnection::Connect((*ownProcess)->Address());
}

// False after the local service process has ended, because another user's program may listen on its port by then. Also false while the
// file exists that the operator's command "network off" creates.
static bool IsNetworkThere() {
    std::error_code ignored;
    return (!*ownProcess || (*ownProcess)->IsRunning()) && !std::filesystem::exists(OwnState() / "no-network", ignored);
}

void OnlineConnection::RestartLocalService() {
    if (!*ownProcess || (*ownProcess)->IsRunning()) return;
    StartOwnProcess();
    VyrMaxInitialization::InitMaxSDK();
}

void OnlineConnection::Start(const std::string& address) {
    if (address.empty()) StartOwnProcess();
    else Connect(address);
    Http::SetReachable(&IsNetworkThere);
    VyrInitialization::LoadSettings();
    Partners::BeforeFirstScene();
    Scenes::onLoaded->Add(&Routines::PersistentHolder(), [isFirst = true](const std::string& scene) mutable {
        VyrClient::OnSceneLoaded(scene);
        if (!std::exchange(isFirst, false)) return;
        VyrInitialization::OnRuntimeInitialized();
        Partners::AfterFirstScene();
    });
}

void OnlineConnection::Connect(const std::string& address) {
    *connected = address;
    DomainHelper::SetBuiltInHost(address + "/backend");
    VyrLogin::CountryAddress() = address + "/internet/country";
    Service<RemoteConfig>::Use(std::make_unique<LocalRemoteConfig>(address + "/remoteconfig"));
    Service<Analytics>::Use(std::make_unique<LocalAnalytics>(address + "/analytics"));
    Service<Attribution>::Use(std::make_unique<LocalAttribution>(address + "/attribution"));
    Service<BundleHost>::Use(std::make_unique<LocalBundleHost>(address + "/bundles"));
    Service<Mediation>::Use(std::make_unique<LocalMediation>(address + "/mediation"));
    Service<Messaging>::Use(std::make_unique<LocalMessaging>(address + "/messaging"));
    Service<Notifications>::Use(std::make_unique<LocalNotifications>(address + "/notifications"));
    Service<Permission>::Use(std::make_unique<LocalPermission>(OwnState() / "permission.json"));
    Service<Store>::Use(std::make_unique<LocalStore>(address + "/store"));
    Service<Auth>::Use(std::make_unique<LocalAuth>(address + "/auth"));
    Service<Documents>::Use(std::make_unique<LocalDocuments>(address + "/documents"));
    Service<GoogleKit>::Use(std::make_unique<LocalGoogleKit>(address + "/providers"));
    Service<FacebookKit>::Use(std::make_unique<LocalFacebookKit>(address + "/providers"));
    Service<OnlineServices>::Use(std::make_shared<OnlineConnection>());
}

std::vector<std::string> OnlineConnection::ConnectivityAddresses() {
    std::vector<std::string> addresses;
    for (int i = 1; i <= 7; ++i) addresses.push_back(*connected + "/internet/generate_204?" + std::to_string(i));
    return addresses;
}

// --- Server time, updates and connection ---

void OnlineConnection::GetServerTime(std::function<void(UtcTime)> onSuccess, std::function<void(std::string)> onError) {
    VyrController::Instance()->GetServerTime(std::move(onSuccess), std::move(onError));
}
void OnlineConnection::GetUpdate(std::function<void(UpdateInfo)> onForcedUpdate, std::function<void()> onNothingUpdate) {
    VyrController::Instance()->GetUpdate(std::move(onForcedUpdate), std::move(onNothingUpdate));
}
bool OnlineConnection::HasNetwork() { return Http::IsReachable(); }
void OnlineConnection::LogConnectionError() { Analytics::Report("connection_error"); }

// --- Copies in the cloud ---

void OnlineConnection::PostData(bool pushAllMap) { FirebaseServiceController::Instance()->PostData(pushAllMap); }

void OnlineConnection::FetchMinigameData() {
    for (const auto& keeper : Scenes::FindAll<IGetCloudData>(true)) keeper->GetDataFromCloud();
}

// --- Analytics ---

void OnlineConnection::LogLevelStart() { FirebaseServiceController::Instance()->LogLevelStart(); }
void OnlineConnection::TrackLevelComplete() { VyrController::Instance()->TrackLevelComplete(); }
void OnlineConnection::OnLevelUp(int level) {
    Analytics::SetProperty("Level", std::to_string(level));
    AdjustController::LogUserStartLevel();
    VyrController::Instance()->TrackLevel();
    LogLevelStart();
}
void OnlineConnection::LogFunnelFTUE(std::string_view action) { VyrController::Instance()->LogFunnelFTUE(std::string(action)); }
void OnlineConnection::LogTutorialComplete(int index) { VyrController::Instance()->LogTutorialComplete(index); }
void OnlineConnection::StartTask(std::string_view taskName, int priority) {
    VyrController::Instance()->TrackTask(std::string(taskName), priority, TaskQuestStatus::start);
}

void OnlineConnection::LogCurrencyEarn(std::string_view currencyId, int mapId, std::string_view source, int amount,
                                       std::string_view group) {
    VyrController& reports = *VyrController::Instance();
    const std::string from(source), how(group);
    if (currencyId == Constants::ID::GEM_ID) reports.LogEarnGem(mapId, from, amount, how);
    if (currencyId == Constants::ID::ENERGY_ID) reports.LogEarnEnergy(mapId, from, amount, how);
    if (currencyId == Constants::ID::COIN_ID) reports.LogEarnCoin(mapId, from, amount, how);
    if (currencyId == Constants::ID::TICKET_ADS_ID) reports.LogEarnTicket(mapId, from, amount, how);
}

void OnlineConnection::LogCurrencySpend(std::string_view currencyId, int mapId, std::string_view source, int amount) {
    VyrController& reports = *VyrController::Instance();
    const std::string on(source);
    if (currencyId == Constants::ID::GEM_ID) reports.LogSpendGem(mapId, on, amount);
    if (currencyId == Constants::ID::ENERGY_ID) reports.LogSpendEnergy(mapId, on, amount);
    if (currencyId == Constants::ID::COIN_ID) reports.LogSpendCoin(mapId, on, amount);
    if (currencyId == Constants::ID::TICKET_ADS_ID) reports.LogSpendTicket(mapId, on, amount);
}

void OnlineConnection::SetLanguage(std::string_view code) {
    VyrController::Instance()->SetUserProperties(PropertyPreset::lang, std::string(code));
}

void OnlineConnection::ActivatedTriggerPoint(std::string_view triggerPoint) { VyrMailBox::ActivatedTriggerPoint(triggerPoint); }
