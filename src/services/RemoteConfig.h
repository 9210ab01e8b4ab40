// Interface to the remote configuration: texts by key that change the game without an update. Fetched values
// take effect after Activate, and are kept across restarts. Callbacks run later, never inside the call.
#pragma once

#include "runtime/base/Standard.h"

class RemoteConfig {
public:
    virtual ~RemoteConfig() = default;

    // Passes "available", or the name of what is missing on this device.
    virtual void CheckDependencies(std::function<void(const std::string& status)> then) = 0;
    // Sets the values of keys that the service does not have.
    virtual void SetDefaults(std::map<std::string, std::string> values, std::function<void()> then) = 0;
    // `fault` is empty on success.
    virtual void Fetch(std::function<void(const std::string& fault)> then) = 0;
    virtual void Activate(std::function<void()> then) = 0;

    // Returns the active value, else the default; empty for an unknown key.
    virtual std::string Text(const std::string& key) const = 0;
};
