// HTTP requests. The callback is called later, exactly once and on the main thread, also if the request fails, but not
// if the game ends first. Plain http is allowed for this machine only; everything else needs https with a valid certificate.
#pragma once

#include "runtime/base/Standard.h"

struct HttpRequest {
    std::string url;
    std::string method = "GET";
    std::vector<std::pair<std::string, std::string>> headers;
    std::string body;
    double timeoutSeconds = 10;
    std::size_t sizeLimit = 64u << 20;  // of the answer, in bytes
    // For long transfers: also times out after this long without new data. 0 = never.
    int silenceSeconds = 0;
    std::function<void(std::size_t receivedBytes)> onProgress;  // called when more data has arrived, at most once per frame
};

struct HttpAnswer {
    int status = 0;  // 0: no answer
    std::string body;
    std::string error;  // why there is no answer
    bool timedOut = false;
    bool IsSuccess() const { return status >= 200 && status < 300; }
};

class Http {
public:
    using Id = std::uint64_t;
    static Id Send(HttpRequest request, std::function<void(const HttpAnswer&)> then);
    // The callback will not be called any more.
    static void Cancel(Id id);
    // True while there are open requests. A stepped run then goes no faster than real time.
    static bool IsBusy();
    // Continues all transfers; called once per frame.
    static void Step();
    // Waits for open requests when the game ends, but no longer than this.
    static void Finish(std::chrono::milliseconds limit);

    // True if there is a network connection; without one, requests fail. The function given to SetReachable decides this for
    // each request.
    static bool IsReachable();
    static void SetReachable(std::function<bool()> isReachable);

    // True for https, and for plain http to this machine.
    static bool IsAllowed(const std::string& url);

    // Encodes a value for use in a URL: everything but letters, digits and -._~ is percent-encoded.
    static std::string Encode(std::string_view value);
};
