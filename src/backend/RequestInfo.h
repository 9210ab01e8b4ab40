// One request to the backend, before it is sent.
#pragma once

#include "backend/ConfigResponse.h"
#include "runtime/base/Http.h"

// A field of a form, or a file of it when there is a file name.
struct FormPart {
    std::string name;
    std::string value;
    std::string fileName{};
};

struct RequestInfo {
    std::string uri;
    std::string method = "GET";
    std::string bodyRaw;
    std::string contentType = "application/json";
    bool endsInSecret = false;  // the last part of its path, such as an e-mail address

    void SetMessagePackBody(std::string bytes);
    void SetForm(const std::vector<FormPart>& parts);

    HttpRequest ToHttpRequest(std::string_view accessToken, double timeoutSeconds) const;
    // The request for the log: what identifies a player or opens a door is masked.
    std::string GetDataString() const;
    std::string MaskedUri() const;
};

// How the backend words a failure.
struct ErrorMessage {
    int StatusCode = 0;
    std::string Message;
    FIELDS(ErrorMessage, StatusCode, Message)
};
