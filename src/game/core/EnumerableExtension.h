// Functions that choose elements from lists.
#pragma once

#include "runtime/base/Random.h"

class EnumerableExtension {
public:
    // Returns the element with the largest or smallest value, the first if there are several; nothing for an empty list.
    template<class T, class Selector> static std::optional<T> MaxBy(const std::vector<T>& list, Selector valueOf) {
        return Best(list, [&](const T& a, const T& b) { return valueOf(a) > valueOf(b); });
    }
    template<class T, class Selector> static std::optional<T> MinBy(const std::vector<T>& list, Selector valueOf) {
        return Best(list, [&](const T& a, const T& b) { return valueOf(a) < valueOf(b); });
    }
    // Returns up to `count` different elements in random order.
    template<class T> static std::vector<T> PickRandom(std::vector<T> list, int count) {
        Random::Shuffle(list);
        list.resize(std::min(list.size(), std::size_t(std::max(count, 0))));
        return list;
    }

private:
    template<class T, class Better> static std::optional<T> Best(const std::vector<T>& list, Better isBetter) {
        if (list.empty()) return {};
        const T* best = &list.front();
        for (const T& item : list)
            if (isBetter(item, *best)) best = &item;
        return *best;
    }
};
