/*
 * Asks the backend for its UTC time, which arrives as plain text holding a number of ticks.
 * Without a client, neither callback is called.
 */
#include "backend/VyrTime.h"

#include "backend/DomainHelper.h"
#include "backend/VyrClient.h"
#include "runtime/base/Text.h"

void VyrTime::GetUTCTime(std::function<void(UtcTime)> then, std::function<void(const std::string&)> onError) {
    VyrClient* client = VyrClient::GetInstance();
    if (!client) return;
    client->SendRequest<std::string>(
        {.uri = DomainHelper::MainUrl("/api/time/utctime")},
        [then](const std::string& answer) {
            if (const auto ticks = ParseInt(answer); ticks && then) then(TimeOfTicks(*ticks));
        },
        [onError](std::int64_t, const std::string& message) {
            // The status code is dropped; the caller gets only the message.
            if (onError) onError(message);
        },
        false, 1);
}
