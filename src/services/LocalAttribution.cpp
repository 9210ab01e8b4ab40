/*
 * Queues attribution events and delivers them to the service in order, with a session request
 * first. Events and ad revenue both pass through Queue, which saves the list after each addition,
 * so they survive a restart. Start launches SendAll, which reports the attribution, then posts the
 * whole queue whenever it is not empty and hands the receipts to the callbacks of `config`. Post
 * does not return before it has a usable answer, so one failing request holds back those after it.
 */
#include "services/LocalAttribution.h"

#include "runtime/base/Awaited.h"
#include "runtime/base/Device.h"
#include "runtime/base/Preferences.h"
#include "services/HttpHelpers.h"

namespace {
constexpr std::string_view waitingAttributionKey = "attribution_waiting";
constexpr std::size_t mostWaitingAttributions = 500;

std::string AttributionId() { return "adid-" + Device::Id(); }
}

LocalAttribution::LocalAttribution(std::string address) : address(std::move(address)) {
    // Events from an earlier run wait here until Start is called. Text that does not parse leaves
    // the queue empty.
    if (const auto kept = Json::TryParse(Preferences::GetText(waitingAttributionKey))) waiting = kept->Items();
}

void LocalAttribution::Start(Config chosen) {
    config = std::move(chosen);
    // A further call replaces the configuration, but does not start a second routine that would
    // send the same queue again.
    if (!sender) sender = StartRoutine(SendAll());
}

void LocalAttribution::Event(std::string_view token, const std::map<std::string, std::string>& parameters) {
    // Queue takes a Json value, so the map is converted by way of its text.
    Queue(token, Json::Parse(ToJson(parameters)));
}

void LocalAttribution::TrackAdRevenue(const AdRevenue& record) {
    Json parameters = Json::Object{{"source", record.source},
                                   {"revenue", record.revenue},
                                   {"currency", record.currency},
                                   {"network", record.network},
                                   {"unit", record.unit}};
    if (record.placement) parameters.Set("placement", *record.placement);
    Queue("ad_revenue", std::move(parameters), record.callbackParameters);
}

void LocalAttribution::GetDeviceId(std::function<void(const std::string&)> then) {
    DelayInvoke([then] { then(AttributionId()); });
}

void LocalAttribution::GetVersion(std::function<void(const std::string&)> then) {
    DelayInvoke([then] { then("1.0.0"); });
}

void LocalAttribution::Queue(std::string_view name, Json parameters, std::map<std::string, std::string> callbackParameters) {
    if (waiting.size() >= mostWaitingAttributions) return;
    // Since `insert` leaves existing keys alone, a parameter of the event itself wins over a
    // global one with the same key.
    callbackParameters.insert(globalParameters.begin(), globalParameters.end());
    waiting.push_back(Json::Object{
        {"name", name}, {"parameters", std::move(parameters)}, {"callbackParameters", Json::Parse(ToJson(callbackParameters))}});
    Persist();
}

void LocalAttribution::Persist() const { Preferences::SetText(waitingAttributionKey, ToJson(waiting)); }

Routine LocalAttribution::SendAll() {
    std::optional<Json> answer;
    co_await Post("/session", {}, answer);
    // Post returns only with a parsed answer, so `answer` can be dereferenced here and below.
    if (const Json* origin = answer->Find("attribution"); origin && config.onAttributionChanged) {
        AttributionData data;
        ReadJson(*origin, data);
        config.onAttributionChanged(data);
    }
    while (true) {
        co_await Until([this] { return !waiting.empty(); });
        // Queue can append during the request. If 3 events are sent and 2 arrive meanwhile, the
        // first 3 are erased and the 2 go out in the next round.
        const std::size_t sent = waiting.size();
        co_await Post("/events", {{"events", waiting}}, answer);
        waiting.erase(waiting.begin(), waiting.begin() + std::ptrdiff_t(sent));
        // The shortened queue is saved before the callbacks run, so confirmed events are not sent
        // again after a restart.
        Persist();
        std::vector<AttributionReceipt> receipts;
        ReadJson(*answer, receipts);
        PassReceipts(receipts);
    }
}

// Repeats the request until it is answered.
Routine LocalAttribution::Post(std::string path, Json::Object body, std::optional<Json>& answer) {
    body.emplace_back("adid", AttributionId());
    body.emplace_back("appToken", config.appToken);
    body.emplace_back("environment", config.environment == AttributionEnvironment::Sandbox ? "sandbox" : "production");
    // The request is built once, so a repetition sends the same body even if Start has changed
    // `config` since.
    const HttpRequest request = JsonPost(address + path, Json(body).ToText());
    while (true) {
        const Awaited<HttpAnswer> arrived;
        Http::Send(request, arrived.Callback());
        co_await arrived.Arrival();
        // A successful status with a body that is not JSON counts as no answer, and the request is
        // repeated after 10 seconds.
        answer = arrived->IsSuccess() ? Json::TryParse(arrived->body) : std::nullopt;
        if (config.verbose) LogInfo("[LocalAttribution] " + path + ": " + std::to_string(arrived->status));
        if (answer) co_return;
        co_await RealSeconds(10);
    }
}

// `accepted` selects one of the two callbacks; a receipt whose callback was not set is skipped.
void LocalAttribution::PassReceipts(const std::vector<AttributionReceipt>& receipts) const {
    for (const AttributionReceipt& receipt : receipts)
        if (const auto& handler = receipt.accepted ? config.onEventSuccess : config.onEventFailure) handler(receipt);
}
