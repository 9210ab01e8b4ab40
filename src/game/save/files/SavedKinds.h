// Whether a saved text has lists where its record has lists, numbers where it has numbers, and so on. Reading skips what is of
// another kind without a word, so a storehouse that reads "7" would be empty, and be saved like that.
#pragma once

#include "game/core/CountObject.h"

template<class T>
concept SavedTable = requires { typename T::mapped_type; };
template<class T>
concept SavedList = !SavedTable<T> && !std::same_as<T, std::string> && requires(T list) { list.reserve(1); };

// What an earlier version did not know may be absent or null.
template<class T> bool HasKind(const Json& json) {
    if constexpr (std::same_as<T, bool>) return json.AsBool(false) == json.AsBool(true);
    else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) return json.AsDouble(0) == json.AsDouble(1);
    else if constexpr (std::same_as<T, std::string>) return !json.IsArray() && !json.IsObject();
    else if constexpr (SavedList<T>) return json.IsArray();
    else return json.IsObject();
}

template<class T> void RequireKind(const Json& json, std::string_view name) {
    if (json.IsNull()) return;
    if constexpr (std::same_as<T, Json>) return;
    else if constexpr (requires { typename T::element_type; }) {  // a pointer to a record
        return RequireKind<typename T::element_type>(json, name);
    } else {
        if (!HasKind<T>(json)) throw WrongValueError(std::string(name) + " is of the wrong kind");
        if constexpr (SavedTable<T>) {
            for (const auto& [key, value] : json.Members()) RequireKind<typename T::mapped_type>(value, key);
        } else if constexpr (SavedList<T>) {
            for (const Json& item : json.Items()) RequireKind<typename T::value_type>(item, name);
        } else if constexpr (Described<T> && !std::same_as<T, CountObject>) {  // whose amounts have had several forms
            T::VisitMembers([&](std::string_view member, auto pointer) {
                using Member = std::remove_reference_t<decltype(std::declval<T&>().*pointer)>;
                if (const Json* found = json.Find(member)) RequireKind<Member>(*found, member);
            });
        }
    }
}
