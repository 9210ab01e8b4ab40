/*
 * Writes an amount as quoted text and reads it back. Reading tries the text as a plain number
 * first, and only text that fails goes through the unscrambling of earlier versions.
 */
#include "game/core/CountObject.h"

#include "game/core/Utils.h"
#include "runtime/base/Log.h"
#include "runtime/base/Text.h"

namespace {
std::optional<int> ParseAmount(std::string_view text) {
    const auto number = ParseInt(text);
    // Checked before the narrowing cast. A number beyond int counts as unparsed, so it takes the
    // fallback instead of being clamped.
    if (!number || *number < std::numeric_limits<int>::min() || *number > std::numeric_limits<int>::max()) return {};
    return int(*number);
}

int AmountOfEarlierVersion(std::string_view text) {
    LogInfo("[CountObject] " + std::string(text));
    const std::string plain = Utils::XOROperator(text);
    // Only the part before the first 'c' is parsed, or all of it if there is none.
    if (const auto amount = ParseAmount(std::string_view(plain).substr(0, plain.find('c')))) return *amount;
    LogError("Can not parse value of " + plain + " after deserializing");
    return 1;
}
}

void WriteJson(std::string& out, const CountObject& record) {
    out += "{\"id\":";
    WriteJson(out, record.id);
    out += ",\"count\":\"";
    WriteJson(out, record.count);
    out += "\"}";
}

void ReadJson(const Json& json, CountObject& record) {
    if (const Json* id = json.Find("id")) ReadJson(*id, record.id);
    if (const Json* count = json.Find("count")) {
        const std::string text = count->AsText("0");
        const auto amount = ParseAmount(text);
        record.count = std::clamp(amount ? *amount : AmountOfEarlierVersion(text), 0, CountObject::largest);
    }
}
