// Interface to Apple's sign-in. Only Apple's own devices support it; elsewhere there is no adapter.
#pragma once

#include "runtime/base/Standard.h"

struct AppleCredential {
    bool isAppleId = true;  // false for a password from the key chain
    std::string userId, identityToken, authorizationCode;
};

class AppleKit {
public:
    enum class CredentialState { Revoked, Authorized, NotFound, Transferred };
    using OnCredential = std::function<void(const AppleCredential&)>;
    using OnError = std::function<void(const std::string& code, const std::string& text)>;

    virtual ~AppleKit() = default;
    virtual void GetCredentialState(const std::string& userId, std::function<void(CredentialState)> then, OnError onError) = 0;
    virtual void LoginWithAppleId(const std::string& nonce, OnCredential then, OnError onError) = 0;
    virtual void QuickLogin(const std::string& nonce, OnCredential then, OnError onError) = 0;
    // Must be called every frame; all callbacks run inside this call.
    virtual void Update() = 0;
};
