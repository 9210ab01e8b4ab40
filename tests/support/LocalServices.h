// Runs the real local services for one test, and sends them operator commands.
#pragma once

#include <curl/curl.h>
#include <netinet/in.h>
#include <unistd.h>

#include "runtime/base/Json.h"
#include "runtime/base/Paths.h"
#include "services/LocalServiceProcess.h"

// Occupies the port of a stopped service without answering. A free port could be given to the service of another test, which would answer.
class SilentPort {
public:
    explicit SilentPort(const std::string& address) {
        const auto port = std::uint16_t(*ParseInt(address.substr(address.rfind(':') + 1)));
        const sockaddr_in place{.sin_family = AF_INET, .sin_port = htons(port), .sin_addr = {htonl(INADDR_LOOPBACK)}};
        bind(door, reinterpret_cast<const sockaddr*>(&place), sizeof place);  // may fail for a minute while old connections are closing
    }
    ~SilentPort() { close(door); }
    SilentPort(const SilentPort&) = delete;

private:
    const int door = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
};

class LocalServices {
public:
    explicit LocalServices(const std::filesystem::path& state) : state(state) { Start(); }

    void Start() {
        process = std::make_unique<LocalServiceProcess>(Paths::LocalService(), state, true);
        address = process->Address();
    }
    void Stop() {
        process.reset();
        silentPort = std::make_unique<SilentPort>(address);
    }
    // Stays the same after Stop(), when nothing answers there.
    const std::string& Address() const { return address; }

    // Runs a command as `localservice COMMAND ...` does: Operate("fail", "3", "/backend"). Returns its output. Throws if it is refused.
    template<class... Words> std::string Operate(const std::string& command, Words... words) const {
        const auto [isDone, answer] = Order(command, {words...});
        if (!isDone) throw std::runtime_error(command + " is refused: " + answer);
        return answer;
    }
    // Runs a command and returns the reason for its refusal. Empty if it succeeded.
    template<class... Words> std::string Refusal(const std::string& command, Words... words) const {
        const auto [isDone, answer] = Order(command, {words...});
        return isDone ? "" : answer;
    }

    // Returns the lines of a command that prints a list, such as "orders".
    std::vector<Json> List(const std::string& command) const { return Lines(Operate(command)); }
    // Returns the events of this name that the game has reported, or all events if the name is empty.
    std::vector<Json> Events(const std::string& name = "") const { return Lines(Operate("events", name)); }
    // Returns all requests whose path begins like this. To check that there were none, pass a short one: a misspelt path never matches.
    std::vector<Json> Requests(const std::string& path) const { return Lines(Operate("requests", path)); }

private:
    std::pair<bool, std::string> Order(const std::string& command, const std::vector<std::string>& words) const {
        const std::string body = ToJson(words);
        std::string answer;
        CURL* request = curl_easy_init();
        curl_easy_setopt(request, CURLOPT_URL, (Address() + "/_control/" + command).c_str());
        curl_easy_setopt(request, CURLOPT_POSTFIELDS, body.c_str());
        curl_easy_setopt(request, CURLOPT_TIMEOUT, 60L);
        // Without a content type, curl declares the body to be a form, and the server refuses forms of more than 8 KB.
        curl_slist* headers = curl_slist_append(nullptr, "Content-Type: application/json");
        curl_easy_setopt(request, CURLOPT_HTTPHEADER, headers);
        curl_easy_setopt(request, CURLOPT_WRITEDATA, &answer);
        curl_easy_setopt(
            request, CURLOPT_WRITEFUNCTION, +[](char* bytes, std::size_t, std::size_t count, void* target) {
                static_cast<std::string*>(target)->append(bytes, count);
                return count;
            });
        const CURLcode result = curl_easy_perform(request);
        long status = 0;
        curl_easy_getinfo(request, CURLINFO_RESPONSE_CODE, &status);
        curl_easy_cleanup(request);
        curl_slist_free_all(headers);
        if (result != CURLE_OK) throw std::runtime_error("the local service does not answer");
        return {status == 200, answer};
    }
    static std::vector<Json> Lines(const std::string& text) {
        std::vector<Json> lines;
        for (std::size_t start = 0, end; (end = text.find('\n', start)) != std::string::npos; start = end + 1)
            lines.push_back(Json::Parse(std::string_view(text).substr(start, end - start)));
        return lines;
    }

    std::filesystem::path state;
    std::unique_ptr<LocalServiceProcess> process;
    std::unique_ptr<SilentPort> silentPort;
    std::string address;
};
