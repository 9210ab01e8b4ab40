// VyrClient's requests: sending them and handling the answers.
#include "backend/VyrClient.h"
#include "runtime/base/Awaited.h"

void VyrClient::Send(RequestInfo request, BytesAction then, ErrorAction onError, bool forceAuthen, double timeoutSeconds) {
    // These two failures call `onError` before Send returns; the others arrive with the answer.
    if (!Http::IsReachable()) return Fail(request, 504, "Network is not available", onError);
    if (forceAuthen && !IsLoggedIn()) return Fail(request, 403, "Vyr is not Init", onError);
    // Built before `request` is moved into the callback below. A timeout of 0 selects the one from
    // the settings.
    const HttpRequest http = request.ToHttpRequest(login.AccessToken(), timeoutSeconds > 0 ? timeoutSeconds : settings.requestTimeOut);
    // Keeps the token that was sent, since a new login may replace the current one before the
    // answer arrives.
    Http::Send(http, [self = Handle(this), token = login.AccessToken(), request = std::move(request), then = std::move(then),
                      onError = std::move(onError)](const HttpAnswer& answer) {
        // The client may be gone by now, for example a decoy that Create has replaced.
        if (!self) return;
        self->TakeAnswer(request, answer, then, onError);
        // Runs after `onError`. Clearing the token makes VyrLogin's routine log in again.
        if (answer.status == 401) self->login.DiscardToken(token);
    });
}

void VyrClient::TakeAnswer(const RequestInfo& request, const HttpAnswer& answer, const BytesAction& then, const ErrorAction& onError) {
    LogRequestInfo(request, answer.status);
    try {
        // The callback from SendRequest deserializes the body before it calls the caller's
        // function, so an unreadable answer throws here and is reported as 512.
        if (answer.IsSuccess()) then(answer.body);
        else if (answer.status == 0) Fail(request, 502, "Connection Error", onError);
        else HandleRefusal(request, answer, onError);
    } catch (const std::exception& error) {
        Fail(request, 512, error.what(), onError);
        LogException("VyrClient");
    }
}

// Returns the backend's own error message; nothing if the answer is not JSON.
static std::optional<std::string> MessageIn(const HttpAnswer& answer) {
    const auto body = Json::TryParse(answer.body);
    if (!body) return {};
    ErrorMessage error;
    ReadJson(*body, error);
    return error.Message;
}

void VyrClient::HandleRefusal(const RequestInfo& request, const HttpAnswer& answer, const ErrorAction& onError) {
    if (answer.status == 401) return Fail(request, 401, "Unauthorized", onError);
    if (answer.status != 600) return FailWithServerMessage(request, answer, onError);
    const std::string message = MessageIn(answer).value_or("");
    // Passing the current token makes the comparison in DiscardToken succeed, so the login is
    // dropped whichever token this request carried.
    login.DiscardToken(login.AccessToken());
    // Listeners learn of the maintenance before the request itself is reported as failed.
    onMaintain->Invoke(message);
    Fail(request, 600, message, onError);
}

void VyrClient::FailWithServerMessage(const RequestInfo& request, const HttpAnswer& answer, const ErrorAction& onError) const {
    // Prefers the backend's text. A 503 with an HTML page gives "HTTP/1.1 503"; status 0, which
    // only SendForm passes on to here, gives the transport error.
    const std::string message = MessageIn(answer).value_or(answer.status ? "HTTP/1.1 " + std::to_string(answer.status) : answer.error);
    LogError("[VyrClient] " + request.MaskedUri() + ": " + message);
    Fail(request, answer.status, message, onError);
}

void VyrClient::SendForm(const std::vector<FormPart>& form, RequestInfo request, bool forceAuthen, BytesAction then, ErrorAction onError) {
    if (!Http::IsReachable()) return Fail(request, 504, "Network is not available", onError);
    if (forceAuthen && !IsLoggedIn()) return Fail(request, 403, "Not Logged", onError);
    // Must precede ToHttpRequest, which turns the request into what is sent. `form` is only read
    // before this method returns, so the caller need not keep it.
    request.SetForm(form);
    const HttpRequest http = request.ToHttpRequest(login.AccessToken(), settings.requestTimeOut);
    Http::Send(http, [self = Handle(this), token = login.AccessToken(), request = std::move(request), then = std::move(then),
                      onError = std::move(onError)](const HttpAnswer& answer) {
        if (!self) return;
        try {
            // Success and refusal are decided here instead of in TakeAnswer, so a 401 reaches no
            // listener and a 600 is treated like other server errors, without onMaintain.
            if (answer.IsSuccess()) then(answer.body);
            else if (answer.status != 401) self->FailWithServerMessage(request, answer, onError);
            else self->login.DiscardToken(token);
        } catch (const std::exception& error) {
            self->Fail(request, 500, error.what(), onError);
        }
    });
}

void VyrClient::Fail(const RequestInfo& request, std::int64_t status, const std::string& message, const ErrorAction& onError) const {
    // Also reached by requests that were never sent, such as those without a network, so listeners
    // see these too.
    onApiError->Invoke(request.uri, status, message);
    if (onError) onError(status, message);
}

Routine VyrClient::SendRequestAsync(RequestInfo request, bool forceLogin, SendResult& result) {
    // Filled in advance, so that each early return leaves a valid result: 502 without a network,
    // then 401 without a login, both unanswered. The caller must keep `result` alive until the
    // routine ends.
    result = {false, 502, false};
    if (!Http::IsReachable()) co_return;
    result.status = 401;
    if (forceLogin && !IsLoggedIn()) co_return;
    // A copy, because the login may change while the routine waits.
    const std::string token = login.AccessToken();
    const Awaited<HttpAnswer> answer;
    Http::Send(request.ToHttpRequest(token, settings.requestTimeOut), answer.Callback());
    co_await answer.Arrival();
    LogRequestInfo(request, answer->status);
    // No answer gives status 500 with `answered` false, which tells it apart from a real 500 of
    // the server.
    result = {answer->IsSuccess(), answer->status ? answer->status : 500, answer->status != 0};
    if (result.ok && request.callback) request.callback(answer->body);
    // Asks for a login only if the refused token is still the current one. A late 401 for an older
    // token is just logged.
    if (answer->status == 401 && token == login.AccessToken()) login.RequestLogin();
    else if (answer->status && !answer->IsSuccess()) LogError("[VyrClient] " + request.MaskedUri() + ": " + std::to_string(answer->status));
}

void VyrClient::LogRequestInfo(const RequestInfo& request, int status) const {
    if (!settings.logRuntime) return;
    LogInfo("[VyrClient] " + request.MaskedUri() + ": " + std::to_string(status) + " send " + std::to_string(request.bodyRaw.size()) +
            " bytes \n" + request.GetDataString());
}
