// What all requests of a player who is logged in have in common. Without a client they do nothing and call nothing; every
// action may be left out.
#pragma once

#include "backend/VyrClient.h"

class PlayerRequest {
public:
    using ErrorAction = VyrClient::ErrorAction;
    using TextAction = std::function<void(const std::string&)>;

    static RequestInfo Post(std::string uri, std::string body = "") { return {std::move(uri), "POST", std::move(body)}; }

    static void Send(RequestInfo request, TextAction then = {}, ErrorAction onError = {});
    // The answer as whatever `read` makes of it.
    template<class T, class Read> static void Ask(RequestInfo request, Read read, std::function<void(T)> then, ErrorAction onError) {
        Send(std::move(request), Reading(std::move(read), std::move(then)), std::move(onError));
    }
    // The backend agrees with "1"; anything else is an error of status 200 with that message.
    static void Confirm(RequestInfo request, std::function<void()> then, ErrorAction onError, std::string refusal = "");

    template<class T, class Read> static TextAction Reading(Read read, std::function<void(T)> then) {
        return [read = std::move(read), then = std::move(then)](const std::string& answer) {
            auto value = read(answer);
            if (then) then(std::move(value));
        };
    }
    // What it throws reaches the caller with this status, in place of 512.
    static TextAction Guarded(TextAction action, ErrorAction onError, std::int64_t status = 200, std::string prefix = "");

    // Logged in, and there is a network.
    static bool CanSend(const VyrClient& client) { return client.IsLoggedIn() && Http::IsReachable(); }
    // For writes that have waited: sends, and ends with the answer, whatever it is.
    static Routine SendAndWait(RequestInfo request);
    // "a,b", each encoded.
    static std::string ListOf(const std::vector<std::string>& names);
};
