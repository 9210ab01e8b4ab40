/*
 * Builds the requests that subscribe, unsubscribe, delete or look up an email address, and hands
 * each to PlayerRequest with the caller's callbacks. The four methods share AboutAddress, which
 * puts the email in the last segment of the path, and keep no state between calls.
 */
#include "backend/player/VyrSendy.h"

#include "backend/DomainHelper.h"

static RequestInfo AboutAddress(const std::string& call, std::string_view email) {
    // Encoding keeps a '/' or '?' in the email from splitting the path.
    return {.uri = DomainHelper::MainUrl("/api/sendy/" + call + "/" + Http::Encode(email)), .masksLastSegment = true};
}

void VyrSendy::Subscribe(std::string_view email, std::string_view name,
                         const std::optional<std::map<std::string, std::string>>& customFields, Action onSuccess, ErrorAction onFail) {
    RequestInfo request = AboutAddress("subscribe", email);
    request.method = "POST";
    // AboutAddress adds no query, so the name can start one with '?'.
    if (!name.empty()) request.uri += "?name=" + Http::Encode(name);
    if (customFields) request.bodyRaw = ToJson(*customFields);
    PlayerRequest::Confirm(std::move(request), std::move(onSuccess), std::move(onFail));
}

void VyrSendy::UnSubscribe(std::string_view email, Action onSuccess, ErrorAction onFail) {
    PlayerRequest::Confirm(AboutAddress("unsubscribe", email), std::move(onSuccess), std::move(onFail));
}

void VyrSendy::Delete(std::string_view email, Action onSuccess, ErrorAction onFail) {
    PlayerRequest::Confirm(AboutAddress("subscribers/delete", email), std::move(onSuccess), std::move(onFail));
}

void VyrSendy::CheckSubscribeStatus(std::string_view email, std::function<void(SendySubscribedStatus)> onComplete, ErrorAction onFail) {
    // An answer of "1" becomes Subscribed. Text that is not a number makes value() throw, so it
    // cannot pass for None.
    const auto read = [](const std::string& answer) { return SendySubscribedStatus(ParseInt(Trim(answer)).value()); };
    PlayerRequest::Ask(AboutAddress("subscribers/status", email), read, std::move(onComplete), std::move(onFail));
}
