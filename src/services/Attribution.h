// Knows which advertisement brought a player, and tells the networks that advertise the game which of their players come
// far. Answers come on a later frame.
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

// What the service made of an event.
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
    // What was told before waits for this.
    virtual void Start(Config config) = 0;
    // An event has a token, given out by the service, in place of a name.
    virtual void Event(std::string_view token, const std::map<std::string, std::string>& parameters) = 0;
    virtual void TrackAdRevenue(const AdRevenue& record) = 0;
    // Goes with every later event.
    virtual void AddGlobalCallbackParameter(const std::string& key, const std::string& value) = 0;

    virtual void GetDeviceId(std::function<void(const std::string&)> then) = 0;
    virtual void GetVersion(std::function<void(const std::string&)> then) = 0;
};
