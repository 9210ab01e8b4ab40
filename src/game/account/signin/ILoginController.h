// Interface of the sign-in providers. Their components are children of the AccountTransactionController's object.
#pragma once

class ILoginController {
public:
    virtual ~ILoginController() = default;
    virtual bool IsLoggedIn() const = 0;
    // Signs out of the provider and of the cloud, and deletes the stored credentials.
    virtual void LogOut() = 0;
};
