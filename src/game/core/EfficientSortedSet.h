// A sorted set of things that may rank equal, for who asks it for ranges and for members; who only ever wants the smallest,
// like the path search, is faster with a heap. Largest first, so that the smallest is at hand at the end. Remove an element
// before changing what it is ranked by.
#pragma once

#include "runtime/base/Error.h"

// `Compare(stored, other)` is negative, 0 or positive; T has equality and a hash.
template<class T, class Compare>
class EfficientSortedSet {
public:
    explicit EfficientSortedSet(std::size_t capacity = 0) {
        sortedList.reserve(capacity);
        hashSet.reserve(capacity);
    }

    bool Add(const T& item) {
        if (!hashSet.insert(item).second) return false;
        sortedList.insert(sortedList.begin() + PlaceOf(BinarySearchDescending(item)), item);
        return true;
    }
    bool Contains(const T& item) const { return hashSet.contains(item); }
    bool Remove(const T& item) {
        if (!hashSet.erase(item)) return false;
        const auto found = std::find(sortedList.rbegin(), sortedList.rend(), item);
        sortedList.erase(std::next(found).base());
        return true;
    }
    void Clear() {
        sortedList.clear();
        hashSet.clear();
    }

    const T& Min() const { return Checked().back(); }
    const T& Max() const { return Checked().front(); }
    int Count() const { return int(sortedList.size()); }

    // Of an element that ranks equal, or -1.
    int IndexOf(const T& item) const { return std::max(BinarySearchDescending(item), -1); }
    // What ranks between both bounds, largest first.
    std::vector<T> GetRange(const T& lowerBound, const T& upperBound) const {
        const auto [start, end] = RangeOf(lowerBound, upperBound);
        if (end < start) return {};
        return {sortedList.begin() + start, sortedList.begin() + end + 1};
    }
    int CountInRange(const T& lowerBound, const T& upperBound) const {
        const auto [start, end] = RangeOf(lowerBound, upperBound);
        return std::max(end - start + 1, 0);
    }

    auto begin() const { return sortedList.begin(); }
    auto end() const { return sortedList.end(); }

private:
    // Where an equal element is, or the complement of where the item belongs.
    int BinarySearchDescending(const T& item) const {
        int low = 0;
        int high = Count() - 1;
        while (low <= high) {
            const int middle = (low + high) / 2;
            const auto order = Compare()(sortedList[std::size_t(middle)], item);
            if (order == 0) return middle;
            if (order < 0) high = middle - 1;
            else low = middle + 1;
        }
        return ~low;
    }
    static int PlaceOf(int found) { return found >= 0 ? found : ~found; }
    std::pair<int, int> RangeOf(const T& lowerBound, const T& upperBound) const {
        const int last = BinarySearchDescending(upperBound);
        return {PlaceOf(BinarySearchDescending(lowerBound)), last >= 0 ? last : ~last - 1};
    }
    const std::vector<T>& Checked() const {
        if (sortedList.empty()) throw WrongValueError("Set is empty");
        return sortedList;
    }

    std::vector<T> sortedList;
    std::unordered_set<T> hashSet;
};
