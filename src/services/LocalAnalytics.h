// Analytics through the local service at the given address. Sends events in batches, and keeps them in a file
// while the service does not answer. Beyond a limit, drops the oldest.
#pragma once

#include <mutex>

#include "runtime/base/Json.h"
#include "runtime/base/Routine.h"
#include "services/Analytics.h"

class LocalAnalytics : public Analytics, public RoutineOwner {
public:
    explicit LocalAnalytics(std::string address);

    void Event(std::string_view name, const std::vector<AnalyticsParameter>& parameters) override;
    void UserProperty(std::string_view name, std::string_view value) override;

private:
    Routine SendAll();
    Routine Send(std::string path, std::string body, bool& ok);
    void OnPause(bool paused);
    void Persist();

    struct Waiting {
        std::vector<Json> events;
        std::map<std::string, std::string> properties;
        FIELDS(Waiting, events, properties)
        bool IsEmpty() const { return events.empty() && properties.empty(); }
    };
    std::string address;
    std::filesystem::path file;
    std::mutex guard;
    Waiting waiting;              // not yet confirmed by the service
    bool hasSavedEvents = false;  // whether the file was last written with unsent data
};
