// A sorted set for queries of ranges and members; elements may compare equal. Unused so far: if only the smallest element is needed, as in
// path finding, a heap is faster. The order is descending, so that the smallest element is at the end, where it is cheap to remove. Remove
// an element before changing a value that its order depends on.
#pragma once

#include "runtime/base/Error.h"

// `Compare(stored, other)` returns a negative number, 0 or a positive number. T needs operator== and std::hash.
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

    // Returns the index of an element that compares equal, or -1.
    int IndexOf(const T& item) const { return std::max(BinarySearchDescending(item), -1); }
    // Returns the elements from `lowerBound` to `upperBound`, both included. The order is descending, so `lowerBound` is the larger one.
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
    // Returns the index of an equal element, or else the bitwise complement of the index at which to insert the item.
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
