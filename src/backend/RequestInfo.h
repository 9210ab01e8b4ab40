// One request to the backend.
#pragma once

#include "backend/ConfigResponse.h"
#include "runtime/base/Http.h"

// One field of a multipart form; a file if it has a file name.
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
    bool masksLastSegment = false;  // masks the last part of the path in the log, such as an e-mail address
    // Called with the answer's body if the request succeeds. Only VyrClient::SendRequestAsync calls it.
    std::function<void(const std::string&)> callback{};

    void SetMessagePackBody(std::string bytes);
    void SetForm(const std::vector<FormPart>& parts);

    HttpRequest ToHttpRequest(std::string_view accessToken, double timeoutSeconds) const;
    // Return the body and the URL for the log. Personal data and credentials are masked.
    std::string GetDataString() const;
    std::string MaskedUri() const;
};

// The backend's error response.
struct ErrorMessage {
    int StatusCode = 0;
    std::string Message;
    FIELDS(ErrorMessage, StatusCode, Message)
};
