// The result of a look-up in the catalogues: a record, or nothing. Using an empty one throws.
#pragma once

#include "runtime/base/Error.h"

template<class T>
class Found {
public:
    Found() = default;
    Found(std::nullptr_t) {}
    explicit Found(T record) : record(std::make_shared<const T>(std::move(record))) {}
    template<class U>
        requires(!std::same_as<U, T> && std::derived_from<U, T>)
    Found(const Found<U>& other) : record(other.record) {}

    explicit operator bool() const { return record != nullptr; }
    const T* operator->() const { return &Get(); }
    const T& operator*() const { return Get(); }

private:
    template<class U> friend class Found;
    const T& Get() const {
        if (!record) throw WrongValueError("the catalogues have no such " + NameOf(typeid(T)));
        return *record;
    }
    std::shared_ptr<const T> record;
};
