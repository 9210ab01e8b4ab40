// Requests to the outside. The answer arrives on the main thread, on a later frame, exactly once, also when the
// request failed. Plain http is for this machine only; everything else needs TLS with a valid certificate.
#pragma once

#include "runtime/base/Standard.h"

struct HttpRequest {
    std::string url;
    std::string method = "GET";
    std::vector<std::pair<std::string, std::string>> headers;
    std::string body;
    double timeoutSeconds = 10;
    std::size_t sizeLimit = 64u << 20;                          // of the answer
    int silenceSeconds = 0;                                     // for long transfers: it also times out when nothing has come for so long
    std::function<void(std::size_t receivedBytes)> onProgress;  // between frames, whenever more has come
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
    // The answer will not come any more.
    static void Cancel(Id id);
    // While requests are under way, a stepped run goes no faster than real time.
    static bool IsBusy();
    // Moves the transfers on; called once per frame.
    static void Step();
    // When the game ends: waits for what is under way, but no longer than this.
    static void Finish(std::chrono::milliseconds limit);

    // Whether there is a network at all. Who knows is asked anew whenever a request goes out.
    static bool IsReachable();
    static void SetReachable(std::function<bool()> isReachable);

    // Plain http only to this machine, else https.
    static bool MayAsk(const std::string& url);

    // For one value inside an address: everything but letters, digits and -._~ is percent-encoded.
    static std::string Encode(std::string_view value);
};
