// How the local account services are spoken to: a record goes there, and a record or a fault comes back.
#pragma once

#include "runtime/base/Json.h"

struct JsonReply {
    int status = 0;
    std::string fault;  // empty: `body` is the answer
    Json body;
};

void CallWithJson(std::string url, const Json& body, const std::string& token, std::function<void(const JsonReply&)> then);
