// Small settings of this device by key. Changes are visible at once, and written to the disk within seconds.
#pragma once

#include "runtime/base/Standard.h"

class Preferences {
public:
    static std::int64_t GetInt(std::string_view key, std::int64_t otherwise = 0);
    static double GetDouble(std::string_view key, double otherwise = 0);
    static std::string GetText(std::string_view key, std::string_view otherwise = "");
    static void SetInt(std::string_view key, std::int64_t value);
    static void SetDouble(std::string_view key, double value);
    static void SetText(std::string_view key, std::string_view value);
    static bool Has(std::string_view key);
    static void Delete(std::string_view key);
    static void DeleteAll();

    // Passes the current state to the worker if anything has changed. The runtime calls this every few seconds, at a
    // pause and at the end. To wait until a change is on the disk, call Save and then Worker::Finish. A failed write is
    // only logged; the next change writes everything again.
    static void Save();
};
