// Analytics for the service at the given address: sent in batches, and kept in a file while nobody answers. Of
// too many the oldest are dropped.
#pragma once

#include <mutex>

#include "runtime/base/Json.h"
#include "runtime/base/Routine.h"
#include "services/Analytics.h"

class LocalAnalytics : public Analytics, public RoutineOwner {
public:
    // What waits is kept in a file of the data folder.
    explicit LocalAnalytics(std::string address);

    void Event(std::string_view name, const std::vector<AnalyticsParameter>& parameters) override;
    void UserProperty(std::string_view name, std::string_view value) override;

private:
    Routine SendAll();
    Routine Send(std::string path, std::string body, bool& ok);
    void OnPause(bool paused);
    void Keep();

    struct Waiting {
        std::vector<Json> events;
        std::map<std::string, std::string> properties;
        FIELDS(Waiting, events, properties)
        bool IsEmpty() const { return events.empty() && properties.empty(); }
    };
    std::string address;
    std::filesystem::path file;
    std::mutex guard;
    Waiting waiting;      // until the service has confirmed it
    bool isKept = false;  // the file holds something that waits, or waited
};
