#include "backend/VyrUser.h"

#include "backend/DomainHelper.h"

static void Tell(const std::string& query, VyrUser::ErrorAction onError) {
    if (VyrClient* client = VyrClient::GetInstance())
        client->SendRequest<std::string>({.uri = DomainHelper::MainUrl("/api/user/update/" + query)}, nullptr, std::move(onError), true);
}

void VyrUser::UpdateInstallChannel(const std::string& installChannel, const std::string& userClassify, ErrorAction onError) {
    Tell("install-channel?installChannel=" + Http::Encode(installChannel) + "&userClassify=" + Http::Encode(userClassify), std::move(onError));
}

void VyrUser::UpdateUATracking(const std::string& installChannel, const std::string& campaign, const std::string& userClassify, ErrorAction onError) {
    Tell("ua-tracking?installChannel=" + Http::Encode(installChannel) + "&campaign=" + Http::Encode(campaign) + "&userClassify=" + Http::Encode(userClassify), std::move(onError));
}
