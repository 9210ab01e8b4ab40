// Tells what players do. Fire and forget, from any thread.
#pragma once

#include "runtime/base/Standard.h"

struct AnalyticsParameter {
    std::string name;
    std::variant<std::string, std::int64_t, double> value;
};

class Analytics {
public:
    virtual ~Analytics() = default;
    virtual void Event(std::string_view name, const std::vector<AnalyticsParameter>& parameters) = 0;
    virtual void UserProperty(std::string_view name, std::string_view value) = 0;
};
