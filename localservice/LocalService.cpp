#include "localservice/LocalService.h"

#include "localservice/Operator.h"
#include "localservice/Ticks.h"
#include "localservice/services/Services.h"
#include "localservice/services/accounts/Accounts.h"

static constexpr int keptRequests = 2000, keptReports = 10'000;

LocalService::LocalService(RecordStore& store, bool allowsControl) : store(store) {
    AddBackend(services["/backend"]);
    AddRemoteConfig(services["/remoteconfig"], store);
    AddAnalytics(services["/analytics"]);
    AddAttribution(services["/attribution"]);
    AddMediation(services["/mediation"]);
    notifications.AddRoutes(services["/notifications"]);
    AddMessaging(services["/messaging"]);
    AddTestStore(services["/store"]);
    AddProviders(services["/providers"]);
    AddAuth(services["/auth"]);
    AddDocuments(services["/documents"]);
    AddBundles(services["/bundles"]);
    AddInternet(services["/internet"]);
    if (allowsControl) services["/_control"].Post("/", [this](RecordStore&, const Request& request) { return Control(request); });
}

static bool IsControl(const std::string& path) { return path.starts_with("/_control/"); }

// Credentials and whole saves are not stored in the list of requests.
static bool IsConfidential(const std::string& path) {
    return path.starts_with("/providers/") || path.starts_with("/auth/") || path.starts_with("/documents/");
}

// Ignores exceptions: a full disk or damaged database must not prevent answers that do not need it.
static void IgnoreErrors(const std::function<void()>& work) {
    try {
        work();
    } catch (const std::exception&) {}
}

std::optional<Fault> LocalService::Receive(const Request& request) {
    if (IsControl(request.path)) return std::nullopt;
    std::lock_guard lock(oneAtATime);
    std::optional<Fault> fault;
    IgnoreErrors([&] { Note(request); });
    IgnoreErrors([&] { fault = TakeFault(store, request.path); });
    return fault;
}

void LocalService::Note(const Request& request) {
    Json note{{"method", request.method},        {"path", request.path}, {"query", request.query}, {"contentType", request.contentType},
              {"token", !request.token.empty()}, {"time", request.now}};
    if (!request.body.empty() && !IsConfidential(request.path)) {
        const Json body =
            request.IsMessagePack() ? Json::from_msgpack(request.body, true, false) : Json::parse(request.body, nullptr, false);
        note["body"] = body.is_discarded() ? Json("unreadable") : body;
    }
    store.TransactionWithoutSync([&] {
        store.Append("request", request.path, note);
        store.Trim("request", keptRequests);
        // The whole file is read at each start, while the game waits, so it must not keep growing.
        for (const char* reports : {"event", "impression", "race"}) store.Trim(reports, keptReports);
    });
}

Reply LocalService::Answer(Request request) {
    std::unique_lock lock(oneAtATime);
    IgnoreErrors([&] { request.now += store.Get("setting", "clock").value_or(0).get<int64_t>() * ticksPerSecond; });
    const auto end = request.path.find('/', 1);
    const auto service = services.find(request.path.substr(0, end));
    if (service == services.end() || end == std::string::npos) return Reply::Error(404, "No service answers " + request.path);
    request.path.erase(0, end);
    // Bundles are large and do not need the store. Other requests, such as the one for the time, must not wait for them.
    if (service->first == "/bundles") lock.unlock();
    try {
        return service->second.Find(store, std::move(request));
    } catch (const std::exception& error) {
        return Reply::Error(400, error.what());
    }
}

std::vector<DesktopNotice> LocalService::TakeDueReminders() {
    std::lock_guard lock(oneAtATime);
    std::vector<DesktopNotice> due;
    IgnoreErrors([&] { due = notifications.TakeDue(); });
    return due;
}

// "/_control/fail" with the body ["3", "/backend"] does what `localservice fail 3 /backend` does.
Reply LocalService::Control(const Request& request) {
    std::vector<std::string> words{request.rest};
    if (!request.body.empty())
        for (const Json& word : Json::parse(request.body)) words.push_back(word);
    return {200, ParseCommand(words)(store), "text/plain"};
}
