#include "services/LocalBundleHost.h"

#include "services/HttpHelpers.h"

// A slow download may take an hour, but one without data for 20 seconds fails.
void LocalBundleHost::Fetch(Request request, std::function<void(const std::string&, const std::string&)> then) {
    Http::Send({.url = address + "/" + Http::Encode(request.tag) + "?version=" + Http::Encode(request.version),
                .timeoutSeconds = 3600,
                .sizeLimit = request.bytes,
                .silenceSeconds = 20,
                .onProgress = std::move(request.onProgress)},
               [then = std::move(then)](const HttpAnswer& answer) {
                   if (answer.IsSuccess()) then(answer.body, "");
                   else then("", ErrorText(answer));
               });
}
