// Attribution for the service at the given address.
#pragma once

#include "services/Attribution.h"
#include "services/LocalAnalytics.h"

class LocalAttribution : public Attribution {
public:
    explicit LocalAttribution(std::string address) : sender(std::move(address), "Attribution.json") {}
    void Event(std::string_view token, const std::map<std::string, std::string>& parameters) override {
        std::vector<AnalyticsParameter> sent;
        for (const auto& [name, value] : parameters) sent.push_back({name, value});
        sender.Event(token, sent);
    }

private:
    LocalAnalytics sender;
};
