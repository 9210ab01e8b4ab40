// Downloads bundles from the local service at the given address.
#pragma once

#include "services/BundleHost.h"

class LocalBundleHost : public BundleHost {
public:
    explicit LocalBundleHost(std::string address) : address(std::move(address)) {}
    void Fetch(Request request, std::function<void(const std::string& bytes, const std::string& fault)> then) override;

private:
    std::string address;
};
