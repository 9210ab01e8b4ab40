// Saved records are shared: lists, look-ups, listeners and messages all hold the same object. Copy a list before iterating over it if the
// loop may send a message, because a listener may change the list.
#pragma once

#include "runtime/base/Json.h"

template<class T> using RecordList = std::vector<std::shared_ptr<T>>;

// The result of a look-up: a saved record, or nothing. Using an empty one throws.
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

// Skips entries that are not objects, which a damaged file may contain.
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

// Returns the first record that passes the test, or an empty one.
template<class T, class Test> Record<T> FindRecord(const RecordList<T>& list, Test test) {
    const auto found = std::find_if(list.begin(), list.end(), [&](const auto& record) { return test(*record); });
    return found == list.end() ? Record<T>() : *found;
}
template<class T> Record<T> FindById(const RecordList<T>& list, std::string_view id) {
    return FindRecord(list, [&](const T& record) { return record.id == id; });
}
// Returns the counter with this id. Adds it with the value 0 if there is none.
template<class Counter> Record<Counter> CounterIn(RecordList<Counter>& list, std::string_view id) {
    if (const auto known = FindById(list, id)) return known;
    list.push_back(std::make_shared<Counter>(id, 0));
    return list.back();
}
