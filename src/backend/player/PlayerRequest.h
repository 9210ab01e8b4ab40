// Helpers for requests that need a login. Without a client, they send nothing and call no callback. All callbacks are optional.
#pragma once

#include "backend/VyrClient.h"

class PlayerRequest {
public:
    using ErrorAction = VyrClient::ErrorAction;
    using TextAction = std::function<void(const std::string&)>;

    static RequestInfo Post(std::string uri, std::string body = "") { return {std::move(uri), "POST", std::move(body)}; }

    static void Send(RequestInfo request, TextAction then = {}, ErrorAction onError = {});
    // Sends a request, and passes `read(answer)` to `then`.
    template<class T, class Read> static void Ask(RequestInfo request, Read read, std::function<void(T)> then, ErrorAction onError) {
        Send(std::move(request), Reading(std::move(read), std::move(then)), std::move(onError));
    }
    // Sends a request that the backend confirms with "1". Any other answer is an error with status 200 and the message `refusal`.
    static void Confirm(RequestInfo request, std::function<void()> then, ErrorAction onError, std::string refusal = "");

    // Returns a callback that passes `read(answer)` to `then`.
    template<class T, class Read> static TextAction Reading(Read read, std::function<void(T)> then) {
        return [read = std::move(read), then = std::move(then)](const std::string& answer) {
            auto value = read(answer);
            if (then) then(std::move(value));
        };
    }
    // Returns a callback that runs `action`. If it throws, `onError` gets this status in place of 512.
    static TextAction Guarded(TextAction action, ErrorAction onError, std::int64_t status = 200, std::string prefix = "");

    static bool CanSend(const VyrClient& client) { return client.IsLoggedIn() && Http::IsReachable(); }
    // Sends a queued request and waits for its answer or failure.
    static Routine SendAndWait(RequestInfo request);
    // Returns "a,b", with each name URL-encoded.
    static std::string ListOf(const std::vector<std::string>& names);
};
