// An item id with an amount: a possession, price, reward or counter.
#pragma once

#include "runtime/base/Json.h"

struct CountObject {
    // Amounts read from JSON are limited to 0 to `largest`, so that no price pays the player and sums do not overflow.
    static constexpr int largest = 99'999'999;

    std::string id;
    int count = 0;

    CountObject() = default;
    CountObject(std::string_view id, int count) : id(id), count(count) {}
    // The empty reward.
    static CountObject Zero() { return {"ss_004", 0}; }
    // False without an id, which means no price or no reward.
    explicit operator bool() const { return !id.empty(); }

    bool operator==(const CountObject&) const = default;
    FIELDS(CountObject, id, count)
};

// In JSON, the amount is a text. Early versions scrambled it.
void WriteJson(std::string& out, const CountObject& record);
void ReadJson(const Json& json, CountObject& record);
