// Lets a routine wait for the answer that a service passes to a callback:
//
//     Awaited<Document> read;
//     documents.Get(path, read.Callback());
//     co_await read.Arrival();
#pragma once

#include "runtime/base/Routine.h"

template<class T>
class Awaited {
public:
    std::function<void(const T&)> Callback() const {
        return [answer = answer](const T& received) { *answer = received; };
    }
    Wait Arrival() const {
        return Until([answer = answer] { return answer->has_value(); });
    }
    const T& operator*() const { return answer->value(); }
    const T* operator->() const { return &answer->value(); }

private:
    std::shared_ptr<std::optional<T>> answer = std::make_shared<std::optional<T>>();
};
