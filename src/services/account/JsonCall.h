// Calls to the local account services: posts a JSON object, and returns a JSON object or a fault.
#pragma once

#include "runtime/base/Json.h"

struct JsonReply {
    int status = 0;
    std::string fault;  // empty on success
    Json body;
};

void CallWithJson(std::string url, const Json& body, const std::string& token, std::function<void(const JsonReply&)> then);
