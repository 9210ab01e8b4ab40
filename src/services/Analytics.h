// Interface to the analytics service. It can be called from any thread, and reports no errors.
#pragma once

#include "services/Service.h"

struct AnalyticsParameter {
    std::string name;
    std::variant<std::string, std::int64_t, double> value;
};

class Analytics {
public:
    // These two call the adapter of this run, and do nothing if there is none.
    static void Report(std::string_view name, const std::vector<AnalyticsParameter>& parameters = {});
    static void SetProperty(std::string_view name, std::string_view value);

    virtual ~Analytics() = default;
    virtual void Event(std::string_view name, const std::vector<AnalyticsParameter>& parameters) = 0;
    virtual void UserProperty(std::string_view name, std::string_view value) = 0;
};

inline void Analytics::Report(std::string_view name, const std::vector<AnalyticsParameter>& parameters) {
    if (Analytics* service = Service<Analytics>::Find()) service->Event(name, parameters);
}
inline void Analytics::SetProperty(std::string_view name, std::string_view value) {
    if (Analytics* service = Service<Analytics>::Find()) service->UserProperty(name, value);
}
