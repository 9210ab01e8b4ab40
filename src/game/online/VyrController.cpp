#include "game/online/VyrController.h"

#include "backend/VyrCore.h"
#include "backend/VyrTime.h"
#include "backend/player/ValidatorGiftCode.h"
#include "game/catalog/offers/Pack.h"
#include "game/core/JsonHelper.h"
#include "game/core/MessageManager.h"
#include "game/core/TextAssetHolder.h"
#include "game/online/FirebaseServiceController.h"
#include "game/save/DataController.h"
#include "game/save/GameUtils.h"
#include "game/save/PlayerPrefController.h"
#include "game/save/offers/PlayerClassifyController.h"
#include "game/save/player/DataWrapperInfo.h"
#include "runtime/base/Device.h"
#include "runtime/base/Frame.h"
#include "runtime/base/PrivateFiles.h"
#include "runtime/base/Strings.h"
#include "services/Analytics.h"

static PerRun<VyrController> vyrController;

VyrController::VyrController() {
    const std::string order = TextAssetHolder::GetTextAssetContent("funnel_order");
    if (!order.empty()) funnelOrder = JsonHelper::ArrayFromJson<std::string>(order);
}

VyrController* VyrController::Instance() { return &*vyrController; }

static void ReportApiError(const std::string& url, std::int64_t status, const std::string& message) {
    Analytics::Report("API_error", {{"URL", url}, {"status_code", status}, {"error_message", message}});
}

void VyrController::Start() {
    LogFunnelFTUE("open_game");
    VyrClient::onApiError->Add(this, ReportApiError);
    VyrClient::onLoginSuccess->Add(this, &VyrController::CheckReceiveData);
    Frame::OnPause().Add(this, &VyrController::OnPause);
    StartRoutine(StartUp());
}

Routine VyrController::StartUp() {
    const double deadline = Clock::GameSeconds() + 5;
    while (!RemoteSettings::AreActive() && Clock::GameSeconds() < deadline) co_await NextFrame();
    VyrCore::Instance().GetConfig([this](const ConfigResponse& config) { OnConfig(config); });
    MessageManager::AddSubscriber(QenMessageType::OnLevelUp, this);
    MessageManager::AddSubscriber(QenMessageType::OnBuyIAP, this);
}

void VyrController::OnConfig(const ConfigResponse& config) {
    VyrCore& client = VyrCore::Instance();
    client.SetEnvironment(config.environment);
    *GameUtils::isTester = config.environment == Environment::Development;
    client.Login().SetUserClassify(RemoteSettings::GetABTestGroup());
    client.Init();
}

void VyrController::HandleMessage(const Message&) { SetUserProperties(PropertyPreset::userType, GetUserType()); }

void VyrController::SetFCMToken(const std::string& token) {
    constexpr std::string_view lastTokenFile = "FCM_Token";
    if (token == PrivateFiles::Read(lastTokenFile)) return;
    PrivateFiles::Write(lastTokenFile, token);
    SetUserProperties(PropertyPreset::fcmToken, token);
}

bool VyrController::HasInit() const { return !VyrCore::Instance().UserId().empty(); }

std::string VyrController::GetLang() const { return Strings::CurrentLanguage(); }

void VyrController::SetUserProperties(const std::string& activeScene) {
    using enum PropertyPreset;
    const CloudUser user = FirebaseServiceController::Instance()->User().value_or(CloudUser());
    VyrUser::SetUserProperties({{name, PlayerPrefController::PlayerName.Get()},
                                {avatar, std::to_string(int(PlayerPrefController::AvatarIndex))},
                                {facebookId, PlayerPrefController::FBUserID.Get()},
                                {email, user.email},
                                {firebaseId, user.id},
                                {lang, GetLang()},
                                {userType, GetUserType()},
                                {scene, activeScene},
                                {deviceName, Device::Model()}});
}

std::string VyrController::GetUserType() const {
    return DataController::IsLoaded() ? std::to_string(PlayerClassifyController::GetPlayerClassifyLevel()) : "";
}

std::string VyrController::Level() { return DataController::IsLoaded() ? std::to_string(DataWrapperInfo::Level()) : "1"; }

void VyrController::GetServerTime(std::function<void(UtcTime)> then, std::function<void(const std::string&)> onError) {
    VyrTime::GetUTCTime(std::move(then), std::move(onError));
}

void VyrController::GetUpdate(std::function<void(const UpdateInfo&)> forceUpdate, std::function<void()> onNothingUpdate) {
    VyrApp::GetUpdate(
        GetLang(),
        [forceUpdate](const UpdateInfo& info) {
            if (info.forceUpdate == 1 && forceUpdate) forceUpdate(info);
        },
        std::move(onNothingUpdate),
        [](std::int64_t status, const std::string& message) {
            LogError("[VyrController] update check failed: " + std::to_string(status) + " " + message);
        });
}

// The gift is a JSON list of items with amounts, or a pack.
void VyrController::RedeemGiftCode(const std::string& giftCode, std::function<void(const Pack&)> then,
                                   std::function<void(const std::string&, bool)> onError) {
    const auto read = [then = std::move(then)](const std::string& gift) {
        Pack pack;
        if (!Trim(gift).starts_with('[')) pack = JsonHelper::RecordFromJson<Pack>(gift);
        else
            for (const CountObject& item : JsonHelper::ArrayFromJson<CountObject>(gift))
                pack.items.push_back(item.id), pack.amounts.push_back(item.count);
        if (then) then(pack);
    };
    ValidatorGiftCode::RedeemGiftCode(giftCode, read, [onError = std::move(onError)](const std::string& message, bool isRefused) {
        LogWarning("[VyrController] gift code: " + message);
        if (onError) onError(message, isRefused);
    });
}
