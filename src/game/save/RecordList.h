// Saved records have an identity: lists, look-ups, listeners and messages all hold the same object. Copy the list
// before doing anything that may send a message while you go through it.
#pragma once

#include "runtime/base/Json.h"

template<class T> using RecordList = std::vector<std::shared_ptr<T>>;

// A saved record that was looked up, or none. Using none throws.
template<class T>
class Record : public std::shared_ptr<T> {
public:
    using std::shared_ptr<T>::shared_ptr;
    Record(std::shared_ptr<T> record) : std::shared_ptr<T>(std::move(record)) {}
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (!*this) throw DeadHandleError("there is no such " + NameOf(typeid(T)));
        return *this->get();
    }
};

// Skips empty places that a damaged file may have.
template<class T> void ReadJson(const Json& json, RecordList<T>& list) {
    if (!json.IsArray() && !json.IsNull()) return;
    list.clear();
    list.reserve(json.Items().size());
    for (const Json& item : json.Items()) {
        if (!item.IsObject()) continue;
        list.push_back(std::make_shared<T>());
        ReadJson(item, *list.back());
    }
}

// The first record for which the test holds, or null.
template<class T, class Test> Record<T> FindRecord(const RecordList<T>& list, Test test) {
    const auto found = std::find_if(list.begin(), list.end(), [&](const auto& record) { return test(*record); });
    return found == list.end() ? Record<T>() : *found;
}
template<class T> Record<T> FindById(const RecordList<T>& list, std::string_view id) {
    return FindRecord(list, [&](const T& record) { return record.id == id; });
}
// A counter of that name; a new one begins with 0.
template<class Counter> Record<Counter> CounterIn(RecordList<Counter>& list, std::string_view id) {
    if (const auto known = FindById(list, id)) return known;
    list.push_back(std::make_shared<Counter>(id, 0));
    return list.back();
}
