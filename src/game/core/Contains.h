// Returns whether a list contains a value.
#pragma once

#include "runtime/base/Standard.h"

template<class List, class T> bool Contains(const List& list, const T& value) {
    return std::find(std::begin(list), std::end(list), value) != std::end(list);
}
