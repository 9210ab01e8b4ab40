/*
 * Sends the requests about in-house advertisements and turns the answers into records. They all go
 * through `AskAdsHost`, which hands them to VyrClient; answers that should be JSON objects are
 * read by `ReadAdsAnswer`. `GetConfig` and `GetAdSource` replace a failure with a default value,
 * while the campaign requests and `ActionAds` leave it to the caller's error action.
 */
#include "backend/VyrAds.h"

#include "backend/DomainHelper.h"
#include "runtime/base/Files.h"
#include "runtime/base/Text.h"

namespace {

void AskAdsHost(const RequestInfo& request, std::function<void(std::string)> then, VyrAds::ErrorAction onError, double timeoutSeconds = 0) {
    if (VyrClient* client = VyrClient::GetInstance())
        client->SendRequest<std::string>(request, std::move(then), std::move(onError), true, timeoutSeconds);
}

// Returns nothing for an answer that is not a JSON object. An empty answer is accepted silently,
// and other unusable ones are logged.
template<class T> std::optional<T> ReadAdsAnswer(const std::string& answer) {
    std::optional<T> record;
    if (const auto json = Json::TryParse(answer); json && json->IsObject()) ReadJson(*json, record);
    else if (!answer.empty()) LogWarning("[VyrAds] invalid response");
    return record;
}

void AskForCampaign(const std::string& path, const VyrAds::CampaignAction& then, VyrAds::ErrorAction onError) {
    // The lambda holds a copy of `then`, because the answer can arrive after this function has
    // returned.
    AskAdsHost(
        {.uri = DomainHelper::AdsUrl(path)}, [then](const std::string& answer) { then(ReadAdsAnswer<Campaign>(answer)); },
        std::move(onError));
}

}

bool AdsItem::HasPlainName() const {
    // As `unsigned char`, the bytes of letters beyond ASCII are above ' '. As signed values they
    // would be negative and refused.
    const auto isPlain = [](unsigned char letter) { return letter >= ' ' && letter != '/' && letter != '\\'; };
    // Without separators and a leading dot, the name cannot lead out of the folder: "a/b.png" and
    // ".." fail, "icon.png" passes.
    return !name.empty() && name.size() <= 200 && name.front() != '.' && std::ranges::all_of(name, isPlain);
}

std::filesystem::path AdsItem::GetAdsPath() const { return HasPlainName() ? Files::DataFolder() / name : ""; }

bool AdsItem::IsAdsAvaiable() const {
    std::error_code ignored;
    // A refused name gives an empty path, which is not a regular file, so the result is false.
    return std::filesystem::is_regular_file(GetAdsPath(), ignored);
}

void VyrAds::GetConfig(std::function<void(const std::optional<AdsConfig>&)> callBack) {
    AskAdsHost(
        {.uri = DomainHelper::AdsUrl("/api/ads/config")},
        [callBack](const std::string& answer) {
            try {
                callBack(ReadAdsAnswer<AdsConfig>(answer));
            } catch (const std::exception&) {
                // Exceptions from `callBack` end here too, so a callback that throws is called a
                // second time, with the defaults.
                callBack(AdsConfig());
            }
        },
        [callBack](std::int64_t, const std::string&) { callBack(AdsConfig()); });
}

void VyrAds::LoadAds(VyrAdsType type, CampaignAction onComplete, ErrorAction errorCallback) {
    AskForCampaign("/api/ads/load?type=" + std::to_string(int(type)), onComplete, std::move(errorCallback));
}

void VyrAds::RequestAdsCampaign(CampaignAction onComplete, ErrorAction errorCallback) {
    AskForCampaign("/api/ads/request", onComplete, std::move(errorCallback));
}

void VyrAds::ActionAds(ActionAdsData::AdsActionType act, VyrAdsType type, const std::string& campaignId, std::function<void()> onComplete,
                       ErrorAction errorCallback) {
    AskAdsHost(
        {.uri = DomainHelper::AdsUrl("/api/ads/interact"), .method = "POST", .bodyRaw = ToJson(ActionAdsData{campaignId, act, type})},
        [onComplete](const std::string&) {
            // The callback is optional, and calling an empty std::function would throw.
            if (onComplete) onComplete();
        },
        std::move(errorCallback));
}

void VyrAds::GetAdSource(VyrAdsType type, std::function<void(AdSourceType)> onComplete) {
    // If the callback throws, the request counts as failed, and the error action must not call it again.
    const auto answerOnce = [waiting = std::make_shared<decltype(onComplete)>(std::move(onComplete))](AdSourceType source) {
        // The exchange empties the shared function before the call, so both lambdas see that it
        // has been used, even if it throws.
        if (const auto then = std::exchange(*waiting, nullptr)) then(source);
    };
    AskAdsHost(
        {.uri = DomainHelper::AdsUrl("/api/ads/getAdSource?type=" + std::to_string(int(type)))},
        [answerOnce](const std::string& answer) {
            std::string_view digits = Trim(answer);
            if (digits.starts_with('+')) digits.remove_prefix(1);
            const auto number = ParseInt(digits);
            // "0" gives InHouse and " +1 " gives OutHouse. Text that is no number, or a number
            // outside the range of int, counts as OutHouse.
            answerOnce(number && std::in_range<int>(*number) ? AdSourceType(*number) : AdSourceType::OutHouse);
        },
        [answerOnce](std::int64_t, const std::string&) { answerOnce(AdSourceType::OutHouse); }, 1);
}
