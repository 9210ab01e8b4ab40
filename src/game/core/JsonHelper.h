// Reads JSON texts that must contain a record or a list. Anything else throws JsonError, as invalid JSON does.
#pragma once

#include "runtime/base/Json.h"

class JsonHelper {
public:
    // Reads a plain list or {"Items": [...]}.
    template<class T> static std::vector<T> ArrayFromJson(std::string_view json) {
        const Json parsed = Json::Parse(json);
        const Json& list = parsed.IsObject() ? parsed["Items"] : parsed;
        if (!list.IsArray()) throw JsonError(Json::LineAt(json, list.offset), "expected a list");
        if constexpr (Described<T>)
            for (const Json& item : list.Items()) ExpectRecord(json, item);
        std::vector<T> items;
        ReadJson(list, items);
        return items;
    }
    template<class T> static T RecordFromJson(std::string_view json) {
        const Json parsed = Json::Parse(json);
        ExpectRecord(json, parsed);
        T record{};
        ReadJson(parsed, record);
        return record;
    }
    // Writes a plain list.
    template<class T> static std::string ArrayToJsonString(const std::vector<T>& items) { return ToJson(items); }
    // Write and read {"Items": [...]}.
    template<class T> static std::string ArrayToJsonString(const std::vector<T>& items, bool prettyPrint) {
        const std::string wrapped = "{\"Items\":" + ToJson(items) + "}";
        return prettyPrint ? Json::Parse(wrapped).ToIndentedText() : wrapped;
    }
    template<class T> static std::vector<T> FromJsonString(std::string_view json) {
        ExpectRecord(json, Json::Parse(json));
        return ArrayFromJson<T>(json);
    }

private:
    static void ExpectRecord(std::string_view text, const Json& json) {
        if (!json.IsObject()) throw JsonError(Json::LineAt(text, json.offset), "expected a record");
    }
};
