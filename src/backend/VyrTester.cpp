/*
 * Posts partner configurations, as JSON, to a check address that ends in the partner's name.
 * Without a client nothing is sent.
 */
#include "backend/VyrTester.h"

#include "backend/DomainHelper.h"
#include "backend/VyrClient.h"

void VyrTester::SendAppInfo(AppInfo info) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    // Replaces whatever package name the caller has set.
    info.packageName = client->GetLoginInfo().pkName;
    Check("appinfo", "SendAppInfo", ToJson(info), {});
}

void VyrTester::Check(const std::string& partner, const std::string& operation, const std::string& body, const Answered& then) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    // Catches only what is thrown while the request is being started, not a later failed answer.
    try {
        client->SendRequest<std::string>({.uri = DomainHelper::MainUrl("/api/tester/check/" + partner), .method = "POST", .bodyRaw = body},
                                         then, {}, true);
    } catch (const std::exception& error) {
        LogError("Lỗi " + operation + ": " + error.what());
    }
}
