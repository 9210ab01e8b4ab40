/*
 * Reports partner SDKs once the player is logged in, and looks for the attribution id by repeated
 * attempts. Each SDK setter passes its version, details and usually a configuration check to one
 * helper that waits for the login. Separately, setting an id getter plans an attempt, which either
 * finds an id and ends the search or plans another.
 */
#include "backend/VyrPartners.h"

#include "backend/VyrTester.h"
#include "backend/VyrUser.h"

namespace {
constexpr int retryAdjustNum = 5;
constexpr double adjustInvokeTime = 30;

// If the login does not come within 180 seconds, nothing is sent, since no time-out action is
// given.
void ReportPartner(const std::string& sdk, const std::string& version, const Json& details, std::function<void()> check = {}) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    // Captures by value: the report runs after this function has returned and its reference
    // parameters are gone.
    const auto report = [=] {
        if (check) check();
        client->SendSdkInfo(sdk, version, details);
    };
    client->StartRoutine(client->Login().WaitForLogin(report, 180));
}
}

void VyrPartners::SetAdjustInfo(const AdjustInfo& info, const Json& details) {
    ReportPartner("adjustSdk", info.sdkVersion, details, [info] { VyrTester::SendAdjustInfo(info); });
}
void VyrPartners::SetIronSourceInfo(const IronSourceInfo& info, const Json& details) {
    ReportPartner("ironSourceSdk", info.sdkVersion, details, [info] { VyrTester::SendIronsourceInfo(info); });
}
void VyrPartners::SetMAXInfo(const MAXInfo& info, const Json& details) {
    ReportPartner("maxSdk", info.sdkVersion, details, [info] { VyrTester::SendMaxInfo(info); });
}
void VyrPartners::SetAdmobInfo(const AdmobInfo& info, const std::string& version, const Json& details) {
    ReportPartner("admobSdk", version, details, [info] { VyrTester::SendAdmobInfo(info); });
}
void VyrPartners::SetFacebookInfo(const FacebookInfo& info, const std::string& version, const Json& details) {
    ReportPartner("facebookSdk", version, details, [info] { VyrTester::SendFacebookInfo(info); });
}
void VyrPartners::SetFirebaseInfo(const std::string& version, const Json& details) { ReportPartner("firebaseSdk", version, details); }

// --- Attribution id ---

void VyrPartners::SetFunctionGetAdjustId(std::function<std::string()> getter) {
    getAdjustIdFunc = std::move(getter);
    PlanAttempt();
}

void VyrPartners::SetFunctionGetAdjustId(std::function<void(IdAction)> getter) {
    getAdjustIdFunc2 = std::move(getter);
    PlanAttempt();
}

std::string VyrPartners::GetAdjustId() const {
    try {
        return getAdjustIdFunc ? getAdjustIdFunc() : "";
    } catch (const std::exception&) {
        // A getter that throws counts as having no id yet, so the attempts continue.
        return "";
    }
}

void VyrPartners::PlanAttempt() {
    InvokeUnique("InvokeGetAdjustId", adjustInvokeTime, [this] { InvokeGetAdjustId(); });
}

void VyrPartners::TryAgain() {
    // Counts retries, not attempts: the first attempt plus retries 1 to 5 make six. Setting
    // another getter does not reset the count.
    if (++retryAdjustCount <= retryAdjustNum) PlanAttempt();
}

void VyrPartners::InvokeGetAdjustId() {
    if (const std::string id = GetVyrId(); !id.empty()) {
        const VyrClient* client = VyrClient::GetInstance();
        if (client && client->IsLoggedIn()) VyrUser::SetUserProperties({{PropertyPreset::vyrid, id}});
        return;
    }
    if (!getAdjustIdFunc2) return TryAgain();
    getAdjustIdFunc2(IfAlive(this, [this](const std::string& id) {
        // Only stores the id. The attempt planned next finds it through GetVyrId and sends it.
        vyrId = id;
        TryAgain();
    }));
}
