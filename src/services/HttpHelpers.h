// Helpers for HTTP calls to the local service.
#pragma once

#include "runtime/base/Http.h"

inline HttpRequest JsonPost(std::string url, std::string body) {
    return {std::move(url), "POST", {{"Content-Type", "application/json"}}, std::move(body)};
}

// Returns why a request failed, for the log.
inline std::string ErrorText(const HttpAnswer& answer) {
    return answer.error.empty() ? "status " + std::to_string(answer.status) : answer.error;
}
