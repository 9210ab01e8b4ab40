#include "services/account/TestProvider.h"

#include "runtime/base/PrivateFiles.h"

static constexpr int grantRevoked = 401;

TestProvider::TestProvider(const std::string& address, std::string name) : address(address), name(std::move(name)) {
    ReadJson(Json::TryParse(PrivateFiles::ReadEncrypted(this->name + "_login")).value_or(Json()), login);
}

void TestProvider::Choose(Answer then) {
    const auto onChosen = [self = Handle(this), then](const std::string& id) {
        if (!self || id.empty()) then(SignInOutcome::Cancelled, "");
        else self->AskForToken(Json::Object{{"account", id}}, then);
    };
    CallWithJson(address + "/accounts", Json::Object{{"provider", name}}, "", [name = name, then, onChosen](const JsonReply& reply) {
        if (!reply.fault.empty()) return then(SignInOutcome::Faulted, reply.fault);
        if (!*chooser) return onChosen("");
        std::vector<CloudUser> accounts;
        ReadJson(reply.body["accounts"], accounts);
        (*chooser)(name, accounts, onChosen);
    });
}

void TestProvider::Renew(Answer then) { AskForToken(Json::Object{{"grant", login.grant}}, std::move(then)); }

void TestProvider::AskForToken(Json request, Answer then) {
    request.Set("provider", name);
    request.Set("clientId", clientId);
    CallWithJson(address + "/token", request, "", [self = Handle(this), thisAttempt = ++attempt, then](const JsonReply& reply) {
        if (!self || self->attempt != thisAttempt) return then(SignInOutcome::Cancelled, "");
        if (reply.status == grantRevoked) self->Forget();
        if (!reply.fault.empty()) return then(SignInOutcome::Faulted, reply.fault);
        ReadJson(reply.body, self->login);
        PrivateFiles::WriteEncrypted(self->name + "_login", ToJson(self->login));
        then(SignInOutcome::Succeeded, self->login.token);
    });
}

void TestProvider::Forget() {
    ++attempt;
    login = {};
    PrivateFiles::Remove(name + "_login");
}
