#include "runtime/base/Http.h"

#include <curl/curl.h>

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/base/Run.h"
#include "runtime/base/Ticks.h"

namespace {

// Returns one part of a URL; empty if the URL is not valid.
std::string PartOf(const std::string& url, CURLUPart part) {
    std::string text;
    CURLU* parts = curl_url();
    char* found = nullptr;
    if (curl_url_set(parts, CURLUPART_URL, url.c_str(), 0) == CURLUE_OK && curl_url_get(parts, part, &found, 0) == CURLUE_OK) text = found;
    curl_free(found);
    curl_url_cleanup(parts);
    return text;
}

bool IsOnThisMachine(const std::string& url) {
    const std::string host = PartOf(url, CURLUPART_HOST);
    return host == "127.0.0.1" || host == "localhost" || host == "[::1]";
}

// Returns why requests to this URL are refused; empty if they are allowed.
std::string Refusal(const std::string& url) {
    const std::string scheme = PartOf(url, CURLUPART_SCHEME);
    if (scheme == "https" || (scheme == "http" && IsOnThisMachine(url))) return "";
    return scheme == "http" ? "http is only allowed for this machine, use https" : "not a web address: " + url;
}

using Duration = std::chrono::duration<double>;

struct Transfer {
    HttpRequest request;
    HttpAnswer answer;
    std::function<void(const HttpAnswer&)> then;
    CURL* handle = nullptr;
    curl_slist* headers = nullptr;
    std::size_t reportedBytes = 0;
    bool hasBegun = false;
    Duration waited{};

    ~Transfer() {
        curl_slist_free_all(headers);
        if (handle) curl_easy_cleanup(handle);
    }
};

std::size_t Receive(char* bytes, std::size_t, std::size_t count, void* target) {
    auto& transfer = *static_cast<Transfer*>(target);
    if (transfer.answer.body.size() + count > transfer.request.sizeLimit) {
        transfer.answer.error = "the response is too large";
        return 0;
    }
    transfer.answer.body.append(bytes, count);
    return count;
}

class Transfers {
public:
    Transfers() {
        static const CURLcode once = curl_global_init(CURL_GLOBAL_DEFAULT);
        if (once != CURLE_OK) throw std::runtime_error("cannot initialize libcurl");
        multi = curl_multi_init();
    }
    ~Transfers() {
        for (auto& [id, transfer] : running) Detach(*transfer);
        running.clear();
        curl_multi_cleanup(multi);
    }
    Transfers(const Transfers&) = delete;
    Transfers& operator=(const Transfers&) = delete;

    Http::Id Start(HttpRequest request, std::function<void(const HttpAnswer&)> then) {
        auto transfer = std::make_unique<Transfer>();
        transfer->request = std::move(request);
        transfer->then = std::move(then);
        if (running.empty()) lastCheck = std::chrono::steady_clock::now();
        running.emplace(++lastId, std::move(transfer));
        return lastId;
    }

    void Cancel(Http::Id id) {
        const auto found = running.find(id);
        if (found == running.end()) return;
        Detach(*found->second);
        running.erase(found);
    }

    void Step(int waitMilliseconds) {
        if (running.empty()) return;
        BeginNext();
        if (waitMilliseconds > 0) curl_multi_poll(multi, nullptr, 0, waitMilliseconds, nullptr);
        int alive = 0;
        // The first call opens new connections, the second one uses them. If that waited for the next frame, a server
        // might close the idle connection.
        curl_multi_perform(multi, &alive);
        curl_multi_perform(multi, &alive);
        ReportProgress();
        int left = 0;
        while (CURLMsg* message = curl_multi_info_read(multi, &left))
            if (message->msg == CURLMSG_DONE) Close(message->easy_handle, message->data.result);
        EndOverdue(waitMilliseconds);
        Deliver();
    }

    bool IsBusy() const { return !running.empty(); }

    std::function<bool()> isReachable = [] { return true; };

private:
    // A server may use one thread per connection and let further requests wait. They wait here instead, where their
    // timeout has not started yet.
    void BeginNext() {
        constexpr std::ptrdiff_t mostAtOnce = 16;
        std::ptrdiff_t open = std::ranges::count_if(running, [](const auto& entry) { return entry.second->handle != nullptr; });
        for (auto& [id, transfer] : running) {
            if (open >= mostAtOnce) return;
            if (std::exchange(transfer->hasBegun, true)) continue;
            transfer->answer.error = isReachable() ? Refusal(transfer->request.url) : "no network";
            if (transfer->answer.error.empty()) Open(*transfer), ++open;
        }
    }

    void Open(Transfer& transfer) {
        const HttpRequest& request = transfer.request;
        const bool here = IsOnThisMachine(request.url);
        CURL* handle = transfer.handle = curl_easy_init();
        curl_easy_setopt(handle, CURLOPT_URL, request.url.c_str());
        curl_easy_setopt(handle, CURLOPT_NOSIGNAL, 1L);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_LIMIT, 1L);
        curl_easy_setopt(handle, CURLOPT_LOW_SPEED_TIME, long(request.silenceSeconds));
        curl_easy_setopt(handle, CURLOPT_FOLLOWLOCATION, 1L);
        curl_easy_setopt(handle, CURLOPT_MAXREDIRS, 5L);
        curl_easy_setopt(handle, CURLOPT_REDIR_PROTOCOLS_STR, "https");
        curl_easy_setopt(handle, CURLOPT_WRITEFUNCTION, Receive);
        curl_easy_setopt(handle, CURLOPT_WRITEDATA, &transfer);
        if (here) curl_easy_setopt(handle, CURLOPT_PROXY, "");
        if (request.method == "HEAD") curl_easy_setopt(handle, CURLOPT_NOBODY, 1L);
        else if (request.method != "GET") AddBody(handle, request);
        AddHeaders(transfer, here);
        curl_multi_add_handle(multi, handle);
    }

    static void AddBody(CURL* handle, const HttpRequest& request) {
        curl_easy_setopt(handle, CURLOPT_CUSTOMREQUEST, request.method.c_str());
        curl_easy_setopt(handle, CURLOPT_POSTFIELDSIZE_LARGE, curl_off_t(request.body.size()));
        curl_easy_setopt(handle, CURLOPT_POSTFIELDS, request.body.data());
    }

    static void AddHeaders(Transfer& transfer, bool here) {
        const auto add = [&](const std::string& line) { transfer.headers = curl_slist_append(transfer.headers, line.c_str()); };
        for (const auto& [name, value] : transfer.request.headers) add(name + ": " + value);
        // Avoids a round trip in which curl asks whether the server accepts the body.
        add("Expect:");
        // The local services use the clock of the run that calls them.
        if (here) add("Run-Clock: " + std::to_string(TicksOf(Clock::UtcNow())));
        curl_easy_setopt(transfer.handle, CURLOPT_HTTPHEADER, transfer.headers);
    }

    void Close(CURL* handle, CURLcode result) {
        for (auto& [id, transfer] : running) {
            if (transfer->handle != handle) continue;
            HttpAnswer& answer = transfer->answer;
            answer.timedOut = result == CURLE_OPERATION_TIMEDOUT;
            if (result != CURLE_OK) {
                if (answer.error.empty()) answer.error = curl_easy_strerror(result);
                answer.body.clear();
            } else {
                long status = 0;
                curl_easy_getinfo(handle, CURLINFO_RESPONSE_CODE, &status);
                answer.status = int(status);
            }
            Detach(*transfer);
            return;
        }
    }

    // Transfers make progress only during Step, so a long frame counts as 100 ms at most. If Step itself waits for
    // them, no more than the intended time counts: a busy machine slows down the local service as well.
    void EndOverdue(int waitMilliseconds) {
        const std::chrono::milliseconds longestFrame(waitMilliseconds > 0 ? waitMilliseconds : 100);
        const auto now = std::chrono::steady_clock::now();
        const Duration passed = std::min<Duration>(now - std::exchange(lastCheck, now), longestFrame);
        for (auto& [id, transfer] : running)
            if (transfer->handle && (transfer->waited += passed) > Duration(transfer->request.timeoutSeconds))
                Close(transfer->handle, CURLE_OPERATION_TIMEDOUT);
    }

    void Detach(Transfer& transfer) {
        if (!transfer.handle) return;
        curl_multi_remove_handle(multi, transfer.handle);
        curl_easy_cleanup(std::exchange(transfer.handle, nullptr));
    }

    // A listener may send or cancel requests, so the next one is looked up after each call.
    void ReportProgress() {
        for (auto next = running.begin(); next != running.end();) {
            const Http::Id id = next->first;
            Transfer& transfer = *next->second;
            const std::size_t received = transfer.answer.body.size();
            if (transfer.request.onProgress && std::exchange(transfer.reportedBytes, received) != received)
                TryOrLog("Http", [received, listener = transfer.request.onProgress] { listener(received); });
            next = running.upper_bound(id);
        }
    }

    // A callback may send or cancel requests, so the finished ones are collected first and then looked up one by one.
    void Deliver() {
        std::vector<Http::Id> finished;
        for (const auto& [id, transfer] : running)
            if (transfer->hasBegun && !transfer->handle) finished.push_back(id);
        for (const Http::Id id : finished) {
            const auto found = running.find(id);
            if (found == running.end()) continue;
            const std::unique_ptr<Transfer> transfer = std::move(found->second);
            running.erase(found);
            if (transfer->then) TryOrLog("Http", [&] { transfer->then(transfer->answer); });
        }
    }

    CURLM* multi = nullptr;
    std::map<Http::Id, std::unique_ptr<Transfer>> running;
    Http::Id lastId = 0;
    std::chrono::steady_clock::time_point lastCheck;
};

PerRun<Transfers> transfers;

}  // namespace

Http::Id Http::Send(HttpRequest request, std::function<void(const HttpAnswer&)> then) {
    return transfers->Start(std::move(request), std::move(then));
}
void Http::Cancel(Id id) { transfers->Cancel(id); }
bool Http::IsBusy() { return transfers->IsBusy(); }
// Servers answer in real time, so a stepped run waits for them as long as its frame lasts.
void Http::Step() { transfers->Step(Clock::IsStepped() ? int(Clock::RealFrameSeconds() * 1000) : 0); }

void Http::Finish(std::chrono::milliseconds limit) {
    const auto end = std::chrono::steady_clock::now() + limit;
    while (IsBusy() && std::chrono::steady_clock::now() < end) transfers->Step(10);
}

bool Http::IsReachable() { return transfers->isReachable(); }
bool Http::IsAllowed(const std::string& url) { return Refusal(url).empty(); }
void Http::SetReachable(std::function<bool()> isReachable) { transfers->isReachable = std::move(isReachable); }

std::string Http::Encode(std::string_view value) {
    if (value.empty()) return "";  // curl takes the length 0 for an unknown one
    const std::unique_ptr<char, decltype(&curl_free)> text(curl_easy_escape(nullptr, value.data(), int(value.size())), curl_free);
    return text.get();
}
