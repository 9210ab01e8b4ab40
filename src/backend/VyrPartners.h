// What the client tells the backend about the partners' services: their set-up and versions, as soon as somebody is logged
// in, and the id under which the attribution service knows this device.
#pragma once

#include "backend/PartnerInfo.h"
#include "runtime/base/Routine.h"

class VyrPartners : public RoutineOwner {
public:
    static VyrPartners& Instance();

    // Each waits three minutes for a login, at most.
    static void SetAdjustInfo(const AdjustInfo& info, const Json& details = Json::Object{});
    static void SetIronSourceInfo(const IronSourceInfo& info, const Json& details = Json::Object{});
    static void SetMAXInfo(const MAXInfo& info, const Json& details = Json::Object{});
    static void SetAdmobInfo(const AdmobInfo& info, const std::string& version, const Json& details = Json::Object{});
    static void SetFacebookInfo(const FacebookInfo& info, const std::string& version, const Json& details = Json::Object{});
    static void SetFirebaseInfo(const std::string& version, const Json& details = Json::Object{});

    // Where the attribution id comes from. It is asked for every half minute, six times at most.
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
