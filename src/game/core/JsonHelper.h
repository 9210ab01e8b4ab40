// JSON texts that hold a whole list. Some of them wrap it: {"Items": [...]}.
#pragma once

#include "runtime/base/Json.h"

class JsonHelper {
public:
    // Reads both forms. Throws JsonError.
    template<class T> static std::vector<T> ArrayFromJson(std::string_view json) {
        const Json parsed = Json::Parse(json);
        std::vector<T> items;
        ReadJson(parsed.IsObject() ? parsed["Items"] : parsed, items);
        return items;
    }
    // The bare list.
    template<class T> static std::string ArrayToJsonString(const std::vector<T>& items) { return ToJson(items); }
};
