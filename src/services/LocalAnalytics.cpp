/*
 * Collects events and user properties in `waiting`, and posts them as JSON from a routine that
 * runs as long as the object does. Callers on any thread add to `waiting` under `guard`. SendAll
 * copies it, sends the copy without holding the lock, and then removes what the service confirmed.
 * After a failed round, on a pause and on quitting, the rest goes to a file, from which the next
 * run starts.
 */
#include "services/LocalAnalytics.h"

#include "runtime/base/Awaited.h"
#include "runtime/base/Files.h"
#include "runtime/base/Frame.h"
#include "runtime/base/Worker.h"
#include "services/HttpHelpers.h"

// Limits the file, which is rewritten after every failure.
static constexpr std::size_t mostEvents = 2000;

LocalAnalytics::LocalAnalytics(std::string address) : address(std::move(address)), file(Files::DataFolder() / "Analytics.json") {
    try {
        // This comes before SendAll starts, so events left by the last run precede new ones. If
        // the text cannot be read as JSON, `waiting` stays empty.
        if (const auto text = Files::Read(file)) waiting = FromJson<Waiting>(*text);
    } catch (const std::exception& error) {
        LogWarning(std::string("[LocalAnalytics] unsent events were lost: ") + error.what());
    }
    hasSavedEvents = !waiting.IsEmpty();
    Frame::OnPause().Add(this, &LocalAnalytics::OnPause);
    Frame::OnQuit().Add(this, &LocalAnalytics::Persist);
    StartRoutine(SendAll());
}

void LocalAnalytics::Event(std::string_view name, const std::vector<AnalyticsParameter>& parameters) {
    Json values = Json::Object{};
    for (const AnalyticsParameter& parameter : parameters)
        std::visit([&](const auto& value) { values.Set(parameter.name, value); }, parameter.value);
    std::lock_guard lock(guard);
    waiting.events.push_back(Json::Object{{"name", name}, {"parameters", std::move(values)}});
}

void LocalAnalytics::UserProperty(std::string_view name, std::string_view value) {
    std::lock_guard lock(guard);
    waiting.properties.insert_or_assign(std::string(name), value);
}

Routine LocalAnalytics::SendAll() {
    constexpr double afterSuccess = 1, afterFailure = 10;
    while (true) {
        Waiting batch;
        {
            std::lock_guard lock(guard);
            batch = waiting;
        }
        bool ok = true;
        if (!batch.events.empty()) {
            co_await Send("/events", ToJson(batch.events), ok);
            std::lock_guard lock(guard);
            // After a failure, 2003 waiting events give a surplus of 3, and 1500 give 0. After a
            // success, the sent events are still the first ones, because Event appends at the end;
            // those added during the request stay.
            const std::size_t surplus = waiting.events.size() - std::min(waiting.events.size(), mostEvents);
            const auto oldest = waiting.events.begin();
            waiting.events.erase(oldest, oldest + std::ptrdiff_t(ok ? batch.events.size() : surplus));
        }
        if (ok && !batch.properties.empty()) co_await Send("/properties", ToJson(batch.properties), ok);
        if (ok) {
            std::lock_guard lock(guard);
            // A property that was set to another value during the request no longer equals the
            // copy, so it stays for the next round.
            std::erase_if(waiting.properties, [&](const auto& entry) {
                return batch.properties.contains(entry.first) && batch.properties[entry.first] == entry.second;
            });
        }
        // A success also needs a write while the file holds unsent data, or the next run would
        // send it again.
        if (!ok || hasSavedEvents) Persist();
        co_await RealSeconds(ok ? afterSuccess : afterFailure);
    }
}

Routine LocalAnalytics::Send(std::string path, std::string body, bool& ok) {
    const Awaited<HttpAnswer> answer;
    Http::Send(JsonPost(address + path, std::move(body)), answer.Callback());
    co_await answer.Arrival();
    ok = answer->IsSuccess();
}

void LocalAnalytics::OnPause(bool paused) {
    if (paused) Persist();
}

void LocalAnalytics::Persist() {
    std::lock_guard lock(guard);
    hasSavedEvents = !waiting.IsEmpty();
    Worker::Do([file = file, text = ToJson(waiting)] { Files::Write(file, text); });
}
