// Converts lists from JSON, and to the backend's form: {"Items": [...]}.
#pragma once

#include "runtime/base/Json.h"

class VyrJsonHelper {
public:
    // Reads a bare list; "null" gives an empty one.
    template<class T> static std::vector<T> ArrayFromJson(std::string_view json) {
        return FromJson<Wrapper<T>>("{\"Items\": " + std::string(json) + "}").Items;
    }
    template<class T> static std::string ArrayToJsonString(const std::vector<T>& items) { return ToJson(Wrapper<T>{items}); }

private:
    template<class T> struct Wrapper {
        std::vector<T> Items;
        FIELDS(Wrapper, Items)
    };
};
