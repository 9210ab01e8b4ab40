// Lets the backend check that the partners' services are set up rightly. Needs a login; a failure is told to nobody but
// `VyrClient::onApiError`.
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
