#include "backend/VyrAppflyers.h"

#include "backend/VyrAnalytics.h"
#include "backend/VyrClient.h"

void VyrAppflyers::LogConversionDataSuccess(const std::string& conversionData) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    try {
        if (!Json::Parse(conversionData).IsObject()) throw WrongValueError("the conversion data is not a JSON object");
        auto data = FromJson<AppflyersConvertData>(conversionData);
        if (!data.is_first_launch) return;
        if (data.af_channel.empty()) data.af_channel = "Organic";
        if (data.media_source.empty()) data.media_source = "Organic";
        client->Login().SetUATracking(data.campaign.empty() ? data.media_source : data.media_source + "_" + data.campaign, data.campaign);
        VyrAnalytics::LogEvent("appflyer_conversion_data_log", {{"af_channel", data.af_channel},
                                                                {"media_source", data.media_source},
                                                                {"campaign", data.campaign},
                                                                {"install_time", data.install_time},
                                                                {"af_status", data.af_status},
                                                                {"data", conversionData}});
    } catch (const std::exception& error) {
        LogConversionDataFail(error.what());
    }
}

void VyrAppflyers::LogConversionDataFail(const std::string& error) {
    if (VyrClient::GetInstance()) VyrAnalytics::LogEvent("appflyer_conversion_data_log_error", {{"error", error}});
}
