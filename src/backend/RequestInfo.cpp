/*
 * Turns a RequestInfo into the HTTP request that is sent, and into masked text for the log. The
 * setters change body and content type together, because `ToHttpRequest` sends both as they stand
 * and `GetDataString` decides by the type whether the body can be shown.
 */
#include "backend/RequestInfo.h"

#include "backend/VyrUtils.h"
#include "runtime/base/Text.h"

static constexpr const char* jsonType = "application/json";
static constexpr const char* messagePackType = "application/x-msgpack";

// Leaves `method` as it is, unlike `SetForm`, so the caller has to choose one that carries a body.
void RequestInfo::SetMessagePackBody(std::string bytes) {
    bodyRaw = std::move(bytes);
    contentType = messagePackType;
}

void RequestInfo::SetForm(const std::vector<FormPart>& parts) {
    // Each form gets a new boundary, because the separator must not occur inside a part's value.
    const std::string boundary = VyrUtils::NewGuid();
    method = "POST";
    contentType = "multipart/form-data; boundary=" + boundary;
    bodyRaw.clear();
    for (const FormPart& part : parts) {
        bodyRaw += "--" + boundary + "\r\nContent-Disposition: form-data; name=\"" + part.name + "\"";
        if (!part.fileName.empty()) bodyRaw += "; filename=\"" + part.fileName + "\"\r\nContent-Type: application/octet-stream";
        bodyRaw += "\r\n\r\n" + part.value + "\r\n";
    }
    // The two hyphens after the boundary mark the end of the form.
    bodyRaw += "--" + boundary + "--\r\n";
}

HttpRequest RequestInfo::ToHttpRequest(std::string_view accessToken, double timeoutSeconds) const {
    HttpRequest request{.url = uri, .method = method, .body = bodyRaw, .timeoutSeconds = timeoutSeconds};
    // Without a token, the header is left out instead of being sent with an empty credential.
    if (!accessToken.empty()) request.headers.emplace_back("Authorization", "Bearer " + std::string(accessToken));
    request.headers.emplace_back("Content-Type", contentType);
    request.headers.emplace_back("PackageName", VyrUtils::GetPackageName());
    return request;
}

// Names of members that may appear in the log. All others are masked, so new members stay secret until they are added here.
static bool IsHarmless(std::string_view name) {
    static const std::set<std::string_view> names{"appId",     "os",       "platform",           "version", "lang",    "sdkVersion",
                                                  "otherData", "duration", "isFirstSessionTime", "type",    "eventId", "score",
                                                  "level"};
    return names.contains(name);
}

// Masks an object or array: {"os":1,"userId":"x"} becomes {"os":1,"userId":"***"}. Simple items of
// an array have no name to judge them by, so they are masked, while objects and arrays among the
// items are searched further.
static Json Masked(const Json& value) {
    Json::Array items;
    for (const Json& item : value.Items()) items.push_back(item.IsObject() || item.IsArray() ? Masked(item) : Json("***"));
    if (value.IsArray()) return items;
    Json::Object members;
    for (const auto& [name, member] : value.Members()) members.emplace_back(name, IsHarmless(name) ? member : Json("***"));
    return members;
}

std::string RequestInfo::GetDataString() const {
    // Forms and MessagePack bodies give an empty text; a JSON body that cannot be parsed is masked
    // as a whole.
    if (bodyRaw.empty() || contentType != jsonType) return "";
    const auto body = Json::TryParse(bodyRaw);
    return body ? Masked(*body).ToText() : "***";
}

std::string RequestInfo::MaskedUri() const {
    const auto query = uri.find('?');
    std::string masked = uri.substr(0, query);
    // Works on the part before the query, so that a slash in the query is not taken for the start
    // of the last segment.
    if (masksLastSegment) masked = masked.substr(0, masked.rfind('/')) + "/***";
    if (query == std::string::npos) return masked;
    char separator = '?';
    // Keeps the names and masks the values: "?type=1&token=x" becomes "?type=1&token=***".
    for (const std::string& pair : Split(std::string_view(uri).substr(query + 1), '&')) {
        const std::string name = pair.substr(0, pair.find('='));
        masked += separator + (IsHarmless(name) ? pair : name + "=***");
        separator = '&';
    }
    return masked;
}
