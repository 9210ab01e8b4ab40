// Interface to the attribution service, which identifies the advertisement that led to this installation, and reports
// the player's progress to the ad networks. Callbacks run on a later frame, never inside the call.
#pragma once

#include "runtime/base/Describe.h"

enum class AttributionEnvironment { Sandbox = 0, Production = 1 };

// Where this installation came from.
struct AttributionData {
    std::string network, adgroup, campaign, creative, clickLabel, trackerName, trackerToken, costType;
    std::optional<double> costAmount;
    std::string costCurrency, fbInstallReferrer;
    FIELDS(AttributionData, network, adgroup, campaign, creative, clickLabel, trackerName, trackerToken, costType, costAmount, costCurrency,
           fbInstallReferrer)
};

// The service's response to one event.
struct AttributionReceipt {
    bool accepted = false;
    std::string adid, message, timestamp, eventToken, callbackId;
    FIELDS(AttributionReceipt, accepted, adid, message, timestamp, eventToken, callbackId)
};

struct AdRevenue {
    std::string source;
    double revenue = 0;
    std::string currency, network, unit;
    std::optional<std::string> placement;
    std::map<std::string, std::string> callbackParameters;
};

class Attribution {
public:
    struct Config {
        std::string appToken;
        AttributionEnvironment environment = AttributionEnvironment::Production;
        bool verbose = false;
        std::function<void(const AttributionData&)> onAttributionChanged;
        std::function<void(const AttributionReceipt&)> onEventSuccess, onEventFailure;
    };

    virtual ~Attribution() = default;
    // Earlier events are queued until this call.
    virtual void Start(Config config) = 0;
    // `token` identifies the kind of event; the service issues the tokens.
    virtual void Event(std::string_view token, const std::map<std::string, std::string>& parameters) = 0;
    virtual void TrackAdRevenue(const AdRevenue& record) = 0;
    // Adds a parameter to every later event.
    virtual void AddGlobalCallbackParameter(const std::string& key, const std::string& value) = 0;

    virtual void GetDeviceId(std::function<void(const std::string&)> then) = 0;
    virtual void GetVersion(std::function<void(const std::string&)> then) = 0;
};
