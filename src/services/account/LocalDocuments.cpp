#include "services/account/LocalDocuments.h"

#include <random>

#include "runtime/base/Frame.h"
#include "runtime/base/Http.h"
#include "services/Service.h"
#include "services/account/Auth.h"

namespace {
constexpr int mostAttempts = 5;
constexpr int documentChanged = 409;
constexpr std::chrono::seconds maxWaitAtQuit{3};

std::string CurrentToken() {
    const Auth* auth = Service<Auth>::Find();
    return auth ? auth->SessionToken() : "";
}

// A document is missing only if the service says so explicitly, because the game then uploads its own.
Document DocumentOf(const JsonReply& reply) {
    if (!reply.fault.empty()) return {.fault = reply.fault};
    if (!reply.body["exists"].IsBool()) return {.fault = "The response is not a document."};
    return {"", reply.body["exists"].AsBool(), reply.body["fields"]};
}

std::string FaultOfWrite(const JsonReply& reply) {
    return reply.fault.empty() && !reply.body["written"].AsBool() ? "The response does not confirm the write." : reply.fault;
}
}

LocalDocuments::LocalDocuments(std::string address) : address(std::move(address)), sender(std::to_string(std::random_device()())) {
    Frame::OnQuit().Add(this, &LocalDocuments::Flush);
}

void LocalDocuments::Get(const DocumentPath& path, std::function<void(const Document&)> then) {
    Enqueue({"get", CurrentToken(), path, {}, {}, [then](const JsonReply& reply) { then(DocumentOf(reply)); }});
}

void LocalDocuments::Commit(std::vector<DocumentWrite> writes, Done then) {
    Enqueue({"commit", CurrentToken(), {}, {}, std::move(writes), [then](const JsonReply& reply) { then(FaultOfWrite(reply)); }});
}

void LocalDocuments::RemoveAllOfUser(Done then) {
    Enqueue({"erase", CurrentToken(), {}, {}, {}, [then](const JsonReply& reply) { then(FaultOfWrite(reply)); }});
}

void LocalDocuments::Transaction(const DocumentPath& path, Body body, Done then) {
    Attempt(path, CurrentToken(), std::move(body), std::move(then), mostAttempts);
}

void LocalDocuments::Attempt(const DocumentPath& path, const std::string& token, Body body, Done then, int attemptsLeft) {
    const auto afterWrite = [=, this](const JsonReply& reply) {
        if (reply.status == documentChanged && attemptsLeft > 1) Attempt(path, token, body, then, attemptsLeft - 1);
        else then(FaultOfWrite(reply));
    };
    const auto afterRead = [=, this](const JsonReply& reply) {
        const Document document = DocumentOf(reply);
        if (!document.fault.empty()) return then(document.fault);
        try {
            Enqueue({"commit", token, path, reply.body["version"].AsInt(), body(document), afterWrite});
        } catch (const std::exception& error) {
            then(error.what());
        }
    };
    Enqueue({"get", token, path, {}, {}, afterRead});
}

bool LocalDocuments::Call::OnlySets() const {
    return operation == "commit" && !version &&
           std::ranges::all_of(writes, [](const DocumentWrite& write) { return write.kind == DocumentWrite::Kind::Set; });
}

void LocalDocuments::Enqueue(Call call) {
    if (calls.size() > 1 && calls.back().token == call.token && calls.back().OnlySets() && call.OnlySets()) {
        for (DocumentWrite& older : calls.back().writes)
            if (std::ranges::count(call.writes, older.path, &DocumentWrite::path) == 0) call.writes.push_back(std::move(older));
        call.then = [first = calls.back().then, second = call.then](const JsonReply& reply) {
            first(reply);
            second(reply);
        };
        calls.pop_back();
    }
    calls.push_back(std::move(call));
    if (calls.size() == 1) SendFirst();
}

void LocalDocuments::SendFirst() {
    const Call& call = calls.front();
    Json body = Json::Object{{"sender", sender}, {"number", ++sent}, {"path", Json::Array(call.path.begin(), call.path.end())}};
    if (call.version) body.Set("version", *call.version);
    Json::Array writes;
    for (const DocumentWrite& write : call.writes)
        writes.push_back(
            Json::Object{{"path", Json::Array(write.path.begin(), write.path.end())}, {"fields", write.fields}, {"kind", int(write.kind)}});
    body.Set("writes", std::move(writes));

    CallWithJson(address + "/" + call.operation, body, call.token, [self = Handle(this)](const JsonReply& reply) {
        if (!self) return;
        const auto then = std::move(self->calls.front().then);
        self->calls.pop_front();
        if (!self->calls.empty()) self->SendFirst();
        then(reply);
    });
}

void LocalDocuments::Flush() {
    if (!calls.empty()) Http::Finish(maxWaitAtQuit);
}
