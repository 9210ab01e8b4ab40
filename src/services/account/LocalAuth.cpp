/*
 * Keeps the signed-in user and token in memory and in an encrypted file, which SignIn and SignOut
 * change together and the constructor reads back. The token alone decides whether there is a
 * current user.
 */
#include "services/account/LocalAuth.h"

#include "runtime/base/PrivateFiles.h"
#include "services/account/JsonCall.h"

static constexpr std::string_view sessionFile = "cloud_session";

LocalAuth::LocalAuth(std::string address) : address(std::move(address)) {
    ReadJson(Json::TryParse(PrivateFiles::ReadEncrypted(sessionFile)).value_or(Json()), session);
}

std::optional<CloudUser> LocalAuth::CurrentUser() const { return session.token.empty() ? std::nullopt : std::optional(session.user); }

void LocalAuth::SignIn(const Credential& credential, std::function<void(SignInOutcome, const std::string&)> then) {
    // SignIn and SignOut both raise `attempt`. If a second sign-in starts while the first is under
    // way, the first reply finds 2 instead of its own 1 and is reported as cancelled, even if it
    // succeeded.
    const auto take = [self = Handle(this), thisAttempt = ++attempt, then](const JsonReply& reply) {
        if (!self || self->attempt != thisAttempt || reply.body["cancelled"].AsBool()) return then(SignInOutcome::Cancelled, "");
        if (!reply.fault.empty()) return then(SignInOutcome::Faulted, reply.fault);
        // Read into a separate session first, so an incomplete reply leaves the current one
        // unchanged.
        Session newSession;
        ReadJson(reply.body, newSession);
        if (newSession.token.empty() || newSession.user.id.empty()) return then(SignInOutcome::Faulted, "The response contains no user.");
        self->session = newSession;
        PrivateFiles::WriteEncrypted(sessionFile, ToJson(newSession));
        then(SignInOutcome::Succeeded, "");
    };
    CallWithJson(address + "/signin", Json::Parse(ToJson(credential)), "", take);
}

// Does not end the session on the service: requests of this user may still be under way.
void LocalAuth::SignOut() {
    // Keeps a pending sign-in from restoring a session after the player has signed out.
    ++attempt;
    session = {};
    PrivateFiles::Remove(sessionFile);
}
