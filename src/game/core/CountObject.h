// So many of one thing: what the player owns, pays, gets or has counted.
#pragma once

#include "runtime/base/Json.h"

struct CountObject {
    // What is read from a text lies between 0 and this: no cost pays the player, and sums do not overflow.
    static constexpr int largest = 99'999'999;

    std::string id;
    int count = 0;

    CountObject() = default;
    CountObject(std::string_view id, int count) : id(id), count(count) {}
    // The empty reward.
    static CountObject Zero() { return {"ss_004", 0}; }
    // Without an id it is nothing: no cost, no reward.
    explicit operator bool() const { return !id.empty(); }

    bool operator==(const CountObject&) const = default;
    FIELDS(CountObject, id, count)
};

// Files hold the amount as a text; early versions scrambled it.
void WriteJson(std::string& out, const CountObject& record);
void ReadJson(const Json& json, CountObject& record);
