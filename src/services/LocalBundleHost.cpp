#include "services/LocalBundleHost.h"

#include "services/HttpHelpers.h"

// A slow download may take an hour, but one without data for 20 seconds fails.
void LocalBundleHost::Fetch(Wish wish, std::function<void(const std::string&, const std::string&)> then) {
    Http::Send({.url = address + "/" + Http::Encode(wish.tag) + "?version=" + Http::Encode(wish.version),
                .timeoutSeconds = 3600,
                .sizeLimit = wish.bytes,
                .silenceSeconds = 20,
                .onProgress = std::move(wish.onProgress)},
               [then = std::move(then)](const HttpAnswer& answer) {
                   if (answer.IsSuccess()) then(answer.body, "");
                   else then("", ErrorText(answer));
               });
}
