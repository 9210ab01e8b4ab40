// Sends the configuration of the partner SDKs to the backend, which checks it. Needs a login. Failures are only
// reported by `VyrClient::onApiError`.
#pragma once

#include "backend/PartnerInfo.h"

class VyrTester {
public:
    using Answered = std::function<void(std::string)>;

    static void SendAppInfo(AppInfo info);
    static void SendAdjustInfo(const AdjustInfo& info, Answered then = {}) { Check("adjust", "SendAdjustInfo", ToJson(info), then); }
    static void SendMaxInfo(const MAXInfo& info, Answered then = {}) { Check("max", "SendMaxInfo", ToJson(info), then); }
    static void SendAdmobInfo(const AdmobInfo& info, Answered then = {}) { Check("admob", "SendAdmobInfo", ToJson(info), then); }
    static void SendIronsourceInfo(const IronSourceInfo& info, Answered then = {}) {
        Check("ironsource", "SendIronsourceInfo", ToJson(info), then);
    }
    static void SendFacebookInfo(const FacebookInfo& info, Answered then = {}) {
        Check("facebook", "SendFacebookInfo", ToJson(info), then);
    }

private:
    static void Check(const std::string& partner, const std::string& operation, const std::string& body, const Answered& then);
};
