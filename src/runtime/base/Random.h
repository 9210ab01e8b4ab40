// Random numbers. Each run has one generator, and a seed makes it repeatable.
#pragma once

#include "runtime/base/Standard.h"

class Random {
public:
    static void Seed(std::uint64_t seed);

    // Returns a whole number from `from` up to, but not including, `to`; `from` if the range is empty.
    static std::int64_t Below(std::int64_t from, std::int64_t to);
    static int Range(int from, int to) { return int(Below(from, to)); }
    static float Range(float from, float to);  // both ends included

    template<class T> static void Shuffle(std::vector<T>& list) {
        for (std::size_t i = list.size(); i > 1; --i) std::swap(list[i - 1], list[std::size_t(Below(0, std::int64_t(i)))]);
    }
    // The list must not be empty.
    template<class List> static auto& Pick(List& list) { return list[std::size_t(Below(0, std::int64_t(list.size())))]; }

    // Bytes for secrets, which nobody can predict, and the same in hexadecimal.
    static std::vector<std::uint8_t> SecureBytes(std::size_t count);
    static std::string Secret(std::size_t bytes = 32);
};
