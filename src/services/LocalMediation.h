// Test ad network with the advertisements of the local service at the given address.
#pragma once

#include "runtime/base/Json.h"
#include "services/TestNetwork.h"

class LocalMediation : public TestNetwork {
public:
    explicit LocalMediation(std::string address) : address(std::move(address)) {}

    // Retries every 30 seconds until the service answers.
    void Initialize(std::function<void(const SdkConfiguration&)> then) override;
    void SetExtraParameter(const std::string& unit, const std::string& key, const std::string& value) override;

private:
    void Fetch(AdFormat format, const std::string& unit, std::function<void(std::optional<TestAd>)> then) override;
    void CountImpression(const AdInfo& info) override;
    void Post(std::string_view path, const Json& body) const;

    std::string address;
};
