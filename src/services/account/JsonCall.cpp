/*
 * Sends a request, with the token as a bearer header if there is one, and reduces each outcome to
 * a single reply that callers can judge by its fault.
 */
#include "services/account/JsonCall.h"

#include "services/HttpHelpers.h"

static JsonReply ReplyOf(const HttpAnswer& answer) {
    JsonReply reply{answer.status, answer.error, Json::TryParse(answer.body).value_or(Json())};
    // A transport error keeps its own text. Otherwise the service's "fault" is used, or a text
    // with the status, such as "The service answered 500."
    if (reply.fault.empty() && !(answer.IsSuccess() && reply.body.IsObject()))
        reply.fault = reply.body["fault"].AsText("The service answered " + std::to_string(answer.status) + ".");
    return reply;
}

void CallWithJson(std::string url, const Json& body, const std::string& token, std::function<void(const JsonReply&)> then) {
    HttpRequest request = JsonPost(std::move(url), body.ToText());
    if (!token.empty()) request.headers.emplace_back("Authorization", "Bearer " + token);
    Http::Send(std::move(request), [then = std::move(then)](const HttpAnswer& answer) { then(ReplyOf(answer)); });
}
