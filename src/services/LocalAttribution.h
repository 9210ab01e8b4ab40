// Attribution through the local service at the given address. Keeps up to 500 unconfirmed events in
// the preferences, and drops later ones.
#pragma once

#include "runtime/base/Json.h"
#include "runtime/base/Routine.h"
#include "services/Attribution.h"

// Events can be queued before Start. They are sent only after it, because the requests need values
// from `config`.
class LocalAttribution : public Attribution, public RoutineOwner {
public:
    explicit LocalAttribution(std::string address);

    void Start(Config config) override;
    void Event(std::string_view token, const std::map<std::string, std::string>& parameters) override;
    void TrackAdRevenue(const AdRevenue& record) override;
    void AddGlobalCallbackParameter(const std::string& key, const std::string& value) override { globalParameters[key] = value; }
    void GetDeviceId(std::function<void(const std::string&)> then) override;
    void GetVersion(std::function<void(const std::string&)> then) override;

private:
    // Adds the global parameters as they are at this moment; later changes do not affect queued
    // events.
    void Queue(std::string_view name, Json parameters, std::map<std::string, std::string> callbackParameters = {});
    void Persist() const;
    Routine SendAll();
    // `answer` must outlive the routine, and holds a value when it returns.
    Routine Post(std::string path, Json::Object body, std::optional<Json>& answer);
    void PassReceipts(const std::vector<AttributionReceipt>& receipts) const;

    std::string address;
    Config config;
    // Set by the first Start, and tested by later ones.
    RoutineHandle sender;
    std::map<std::string, std::string> globalParameters;
    // In order of arrival. Events being sent remain here, and count towards the limit, until they
    // are confirmed.
    std::vector<Json> waiting;
};
