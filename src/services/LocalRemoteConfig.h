// Remote configuration from the local service at the given address, saved in a file.
#pragma once

#include "runtime/base/Json.h"
#include "services/RemoteConfig.h"

// The usual order is SetDefaults, Fetch, Activate; Text can be called at any point, and uses what
// is there.
class LocalRemoteConfig : public RemoteConfig {
public:
    explicit LocalRemoteConfig(std::string address);

    void CheckDependencies(std::function<void(const std::string& status)> then) override;
    void SetDefaults(std::map<std::string, std::string> values, std::function<void()> then) override;
    void Fetch(std::function<void(const std::string& fault)> then) override;
    void Activate(std::function<void()> then) override;
    std::string Text(const std::string& key) const override;

private:
    using Values = std::map<std::string, std::string>;
    // The content of the file. Keeping `fetched` apart from `active` prevents values from changing
    // in the middle of use.
    struct Kept {
        Values defaults;
        Values fetched;
        Values active;
        FIELDS(Kept, defaults, fetched, active)
    };
    void Persist() const;

    std::string address;
    // Shared with the requests under way, which may outlive this object. It is never null.
    std::shared_ptr<Kept> kept = std::make_shared<Kept>();
};
