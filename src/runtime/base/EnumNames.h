// Lists the names of an enumeration, which scenes and templates use; without a list, they use numbers. JSON contains the
// numbers, so saved values must keep theirs. The list stands directly below the enumeration, so that all code sees it:
//     enum class Side { Left, Right };
//     ENUM_NAMES(Side, Left, Right)
#pragma once

#include "runtime/base/Describe.h"

template<class T> struct EnumNames;
#define ENUM_NAMES(Enum, ...)                                                                  \
    template<> struct EnumNames<Enum> {                                                        \
        template<class Visit> static void Each(Visit&& visit) { ENUM_EACH(Enum, __VA_ARGS__) } \
    };
#define ENUM_EACH(Enum, ...) __VA_OPT__(DESCRIBE_EXPAND(ENUM_STEP(Enum, __VA_ARGS__)))
#define ENUM_STEP(Enum, name, ...)              \
    visit(std::string_view(#name), Enum::name); \
    __VA_OPT__(ENUM_AGAIN DESCRIBE_PARENTHESES(Enum, __VA_ARGS__))
#define ENUM_AGAIN() ENUM_STEP

// Returns the name of a value; empty if it is not listed.
template<class T> std::string_view NameOfValue(T value) {
    std::string_view found;
    EnumNames<T>::Each([&](std::string_view name, T candidate) {
        if (candidate == value) found = name;
    });
    return found;
}
