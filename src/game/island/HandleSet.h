// Set of objects, in the order in which they were added. Destroyed objects are skipped.
#pragma once

#include <ranges>

#include "runtime/scene/SceneObject.h"

template<class T>
class HandleSet {
public:
    void Add(T& one) {
        std::erase_if(handles, [](const auto& other) { return !other; });
        if (!Contains(one)) handles.emplace_back(&one);
    }
    void Remove(const T& one) {
        std::erase_if(handles, [&](const auto& other) { return !other || other.Peek() == &one; });
    }
    bool Contains(const T& one) const {
        return std::ranges::any_of(handles, [&](const auto& other) { return other.Peek() == &one; });
    }
    int Count() const {
        return int(std::ranges::count_if(handles, [](const auto& one) { return bool(one); }));
    }
    bool IsEmpty() const {
        return std::ranges::none_of(handles, [](const auto& one) { return bool(one); });
    }
    // For iterating. Use `Copy` if the loop may add or remove objects.
    auto All() const {
        return handles | std::views::filter([](const auto& one) { return bool(one); });
    }
    std::vector<Handle<T>> Copy() const {
        std::vector<Handle<T>> copy;
        for (const Handle<T>& one : All()) copy.push_back(one);
        return copy;
    }

private:
    std::vector<Handle<T>> handles;
};

// The objects on one cell.
using ObjectSet = HandleSet<SceneObject>;
