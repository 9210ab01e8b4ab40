// Reports the partner SDKs to the backend after the login: their configuration and versions, and the id that the
// attribution service has given to this device.
#pragma once

#include "backend/PartnerInfo.h"
#include "runtime/base/Routine.h"

class VyrPartners : public RoutineOwner, public RunSingleton<VyrPartners> {
public:
    // These wait up to three minutes for the login.
    static void SetAdjustInfo(const AdjustInfo& info, const Json& details = Json::Object{});
    static void SetIronSourceInfo(const IronSourceInfo& info, const Json& details = Json::Object{});
    static void SetMAXInfo(const MAXInfo& info, const Json& details = Json::Object{});
    static void SetAdmobInfo(const AdmobInfo& info, const std::string& version, const Json& details = Json::Object{});
    static void SetFacebookInfo(const FacebookInfo& info, const std::string& version, const Json& details = Json::Object{});
    static void SetFirebaseInfo(const std::string& version, const Json& details = Json::Object{});

    // Set the function that returns the attribution id. It is called every 30 seconds, at most six times, until there is one.
    using IdAction = std::function<void(const std::string&)>;
    void SetFunctionGetAdjustId(std::function<std::string()> getter);
    void SetFunctionGetAdjustId(std::function<void(IdAction)> getter);
    std::string GetAdjustId() const;
    std::string GetVyrId() const { return vyrId.empty() ? GetAdjustId() : vyrId; }

private:
    void InvokeGetAdjustId();
    void PlanAttempt();
    void TryAgain();

    std::function<std::string()> getAdjustIdFunc;
    std::function<void(IdAction)> getAdjustIdFunc2;
    int retryAdjustCount = 0;
    std::string vyrId;
};
