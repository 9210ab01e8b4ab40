// What the calls to all local services have in common.
#pragma once

#include "runtime/base/Http.h"

inline HttpRequest JsonPost(std::string url, std::string body) {
    return {std::move(url), "POST", {{"Content-Type", "application/json"}}, std::move(body)};
}

// Why an answer is of no use, for the log.
inline std::string FaultOf(const HttpAnswer& answer) {
    return answer.error.empty() ? "status " + std::to_string(answer.status) : answer.error;
}
