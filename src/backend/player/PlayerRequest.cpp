/*
 * Sends requests through the shared client and adapts its callbacks: Confirm checks for an
 * accepted answer, Guarded turns exceptions into errors, and SendAndWait lets a coroutine wait for
 * the outcome.
 */
#include "backend/player/PlayerRequest.h"

void PlayerRequest::Send(RequestInfo request, TextAction then, ErrorAction onError) {
    if (VyrClient* client = VyrClient::GetInstance())
        client->SendRequest<std::string>(std::move(request), std::move(then), std::move(onError), true);
}

void PlayerRequest::Confirm(RequestInfo request, std::function<void()> then, ErrorAction onError, std::string refusal) {
    const auto onAnswer = [then = std::move(then), onError, refusal = std::move(refusal)](const std::string& answer) {
        // Whitespace around the answer is ignored, so "1\n" also confirms. A refusal arrives as a
        // successful answer, which is why onError is needed both here and in Send.
        if (Trim(answer) != "1") {
            if (onError) onError(200, refusal);
        } else if (then) then();
    };
    Send(std::move(request), onAnswer, onError);
}

PlayerRequest::TextAction PlayerRequest::Guarded(TextAction action, ErrorAction onError, std::int64_t status, std::string prefix) {
    return [=](const std::string& answer) {
        try {
            action(answer);
        } catch (const std::exception& error) {
            if (onError) onError(status, prefix + error.what());
        }
    };
}

Routine PlayerRequest::SendAndWait(RequestInfo request) {
    // Shared, because the callbacks and the waiting coroutine all hold the flag. Failure sets it
    // too, so an error also ends the wait.
    const auto answered = std::make_shared<bool>(false);
    Send(
        std::move(request), [answered](const std::string&) { *answered = true; },
        [answered](std::int64_t, const std::string&) { *answered = true; });
    co_await Until([answered] { return *answered; });
}

std::string PlayerRequest::ListOf(const std::vector<std::string>& names) {
    std::string list;
    // Encoding each name before joining keeps the separating commas distinct from the names' own
    // characters.
    for (const std::string& name : names) list += (list.empty() ? "" : ",") + Http::Encode(name);
    return list;
}
