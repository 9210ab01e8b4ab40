// One way to sign in. They stand below the AccountTransactionController.
#pragma once

class ILoginController {
public:
    virtual ~ILoginController() = default;
    virtual bool IsLoggedIn() const = 0;
    // Out of the provider and out of the cloud; nothing that it has stored opens the account any more.
    virtual void LogOut() = 0;
};
