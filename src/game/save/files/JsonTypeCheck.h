// Checks that the values of a saved JSON text have the types of its record: lists, numbers and so on. ReadJson silently skips values of
// another type, so a damaged inventory that reads "7" would become empty and be saved like that.
#pragma once

#include "game/core/CountObject.h"

template<class T>
concept SavedTable = requires { typename T::mapped_type; };
template<class T>
concept SavedList = !SavedTable<T> && !std::same_as<T, std::string> && requires(T list) { list.reserve(1); };

template<class T> bool HasType(const Json& json) {
    if constexpr (std::same_as<T, bool>) return json.AsBool(false) == json.AsBool(true);
    else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) return json.AsDouble(0) == json.AsDouble(1);
    else if constexpr (std::same_as<T, std::string>) return !json.IsArray() && !json.IsObject();
    else if constexpr (SavedList<T>) return json.IsArray();
    else return json.IsObject();
}

// Throws if a value has the wrong type. Missing and null values are accepted, because earlier versions did not have all members.
template<class T> void RequireType(const Json& json, std::string_view name) {
    if (json.IsNull()) return;
    if constexpr (std::same_as<T, Json>) return;
    else if constexpr (requires { typename T::element_type; }) {  // a pointer to a record
        return RequireType<typename T::element_type>(json, name);
    } else {
        if (!HasType<T>(json)) throw WrongValueError(std::string(name) + " has the wrong JSON type");
        if constexpr (SavedTable<T>) {
            for (const auto& [key, value] : json.Members()) RequireType<typename T::mapped_type>(value, key);
        } else if constexpr (SavedList<T>) {
            for (const Json& item : json.Items()) RequireType<typename T::value_type>(item, name);
        } else if constexpr (Described<T> && !std::same_as<T, CountObject>) {  // earlier versions saved its amounts in other forms
            T::VisitMembers([&](std::string_view member, auto pointer) {
                using Member = std::remove_reference_t<decltype(std::declval<T&>().*pointer)>;
                if (const Json* found = json.Find(member)) RequireType<Member>(*found, member);
            });
        }
    }
}
