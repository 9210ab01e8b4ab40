#include "runtime/base/Json.h"

#include <charconv>
#include <nlohmann/json.hpp>

#include "runtime/base/Text.h"

// Builds Json values from the events of the library's parser.
class JsonBuilder : public nlohmann::json_sax<nlohmann::json> {
public:
    explicit JsonBuilder(const char* const& position) : position(position), start(position) {}

    Json result;
    std::string error;
    std::size_t errorOffset = 0;

    bool null() override { return Put(Json()); }
    bool boolean(bool value) override { return Put(Json(value)); }
    bool number_integer(std::int64_t value) override { return Put(Json(value)); }
    bool number_unsigned(std::uint64_t value) override {
        if (value > std::uint64_t(std::numeric_limits<std::int64_t>::max())) return Put(Json(double(value)));
        return Put(Json(std::int64_t(value)));
    }
    bool number_float(double value, const std::string&) override { return Put(Json(value)); }
    bool string(std::string& value) override { return Put(Json(std::move(value))); }
    bool binary(nlohmann::json::binary_t& value) override { return Put(Json(std::string(value.begin(), value.end()))); }
    bool start_object(std::size_t) override { return Open(Json(Json::Object())); }
    bool start_array(std::size_t) override { return Open(Json(Json::Array())); }
    bool key(std::string& value) override {
        std::get<Json::Object>(open.back()->value).emplace_back(std::move(value), Json());
        return true;
    }
    bool end_object() override { return Close(); }
    bool end_array() override { return Close(); }
    bool parse_error(std::size_t offset, const std::string&, const nlohmann::detail::exception& why) override {
        error = why.what();
        errorOffset = offset ? offset - 1 : 0;
        return false;
    }

private:
    Json* Append(Json&& value) {
        value.offset = std::uint32_t(position - start - 1);  // a number is read up to the character after it
        if (open.empty()) return &(result = std::move(value));
        auto& parent = open.back()->value;
        if (auto* list = std::get_if<Json::Array>(&parent)) return &list->emplace_back(std::move(value));
        Json& member = std::get<Json::Object>(parent).back().second;
        member = std::move(value);
        return &member;
    }
    // Limits depth and size, so that input from outside cannot exhaust the stack or the memory.
    bool HasRoom() {
        constexpr std::size_t deepest = 200, mostValues = 2'000'000;
        if (open.size() > deepest) error = "nested too deeply";
        if (++values > mostValues) error = "too many values";
        return error.empty();
    }
    bool Put(Json&& value) { return HasRoom() && Append(std::move(value)); }
    bool Open(Json&& value) {
        if (!HasRoom()) return false;
        open.push_back(Append(std::move(value)));
        return true;
    }
    bool Close() {
        open.pop_back();
        return true;
    }

    const char* const& position;
    const char* const start;
    std::vector<Json*> open;
    std::size_t values = 0;
};

namespace {
// An iterator that reports how far the library has read.
struct TrackedCharacter {
    using iterator_category = std::input_iterator_tag;
    using value_type = char;
    using difference_type = std::ptrdiff_t;
    using pointer = const char*;
    using reference = const char&;

    const char* at;
    const char** position;
    reference operator*() const { return *at; }
    TrackedCharacter& operator++() {
        *position = ++at;
        return *this;
    }
    TrackedCharacter operator++(int) {
        TrackedCharacter old = *this;
        ++*this;
        return old;
    }
    bool operator==(const TrackedCharacter& other) const { return at == other.at; }
    bool operator!=(const TrackedCharacter& other) const { return at != other.at; }
};

std::int64_t Whole(double number, std::int64_t otherwise) {
    if (!(std::abs(number) < 9.2e18)) return otherwise;
    return std::int64_t(number);
}

nlohmann::json ToLibrary(const Json& json) {
    if (json.IsBool()) return json.AsBool();
    if (json.IsInt()) return json.AsInt();
    if (json.IsNumber()) return json.AsDouble();
    if (json.IsText()) return json.AsText();
    if (json.IsArray()) {
        auto list = nlohmann::json::array();
        for (const Json& item : json.Items()) list.push_back(ToLibrary(item));
        return list;
    }
    if (json.IsObject()) {
        auto object = nlohmann::json::object();
        for (const auto& [name, member] : json.Members()) object[name] = ToLibrary(member);
        return object;
    }
    return nullptr;
}
}

Json Json::Parse(std::string_view text) {
    if (text.starts_with("\xEF\xBB\xBF")) text.remove_prefix(3);
    const std::string clean = RepairJsonText(text);
    const char* position = clean.data();
    JsonBuilder builder(position);
    const TrackedCharacter begin{clean.data(), &position};
    const TrackedCharacter end{clean.data() + clean.size(), &position};
    if (!nlohmann::json::sax_parse(begin, end, &builder)) {
        const std::size_t offset = builder.errorOffset ? builder.errorOffset : std::size_t(position - clean.data());
        throw JsonError(LineAt(clean, std::uint32_t(offset)), builder.error);
    }
    return std::move(builder.result);
}

std::optional<Json> Json::TryParse(std::string_view text) {
    try {
        return Parse(text);
    } catch (const GameError&) {
        return {};
    }
}

Json Json::ParseMessagePack(std::string_view bytes) {
    const char* position = bytes.data();
    JsonBuilder builder(position);
    if (!nlohmann::json::sax_parse(bytes.begin(), bytes.end(), &builder, nlohmann::json::input_format_t::msgpack))
        throw JsonError(1, builder.error);
    return std::move(builder.result);
}

std::string Json::ToText() const { return ToJson(*this); }

std::string Json::ToIndentedText() const {
    std::string inside;
    for (const Json& item : Items()) inside += ",\n" + item.ToIndentedText();
    for (const auto& [name, member] : Members()) inside += ",\n" + ToJson(name) + ": " + member.ToIndentedText();
    if (inside.empty()) return ToText();
    return (IsArray() ? "[" : "{") + ReplaceAll(inside.substr(1), "\n", "\n    ") + (IsArray() ? "\n]" : "\n}");
}

std::string Json::ToMessagePack() const {
    const std::vector<std::uint8_t> bytes = nlohmann::json::to_msgpack(ToLibrary(*this));
    return {bytes.begin(), bytes.end()};
}

bool Json::AsBool(bool otherwise) const {
    if (const bool* flag = std::get_if<bool>(&value)) return *flag;
    if (IsNumber()) return AsDouble() != 0;
    if (const std::string* text = std::get_if<std::string>(&value)) {
        if (*text == "true" || *text == "1") return true;
        if (*text == "false" || *text == "0") return false;
    }
    return otherwise;
}

std::int64_t Json::AsInt(std::int64_t otherwise) const {
    if (const std::int64_t* number = std::get_if<std::int64_t>(&value)) return *number;
    if (const double* number = std::get_if<double>(&value)) return Whole(*number, otherwise);
    if (const bool* flag = std::get_if<bool>(&value)) return *flag;
    if (const std::string* text = std::get_if<std::string>(&value)) {
        if (const auto number = ParseInt(*text)) return *number;
        if (const auto number = ParseDouble(*text)) return Whole(*number, otherwise);
    }
    return otherwise;
}

double Json::AsDouble(double otherwise) const {
    if (const double* number = std::get_if<double>(&value)) return *number;
    if (const std::string* text = std::get_if<std::string>(&value)) return ParseDouble(*text).value_or(otherwise);
    if (IsNull() || IsArray() || IsObject()) return otherwise;
    return double(AsInt());
}

std::string Json::AsText(std::string_view otherwise) const {
    if (const std::string* text = std::get_if<std::string>(&value)) return *text;
    if (IsNull() || IsArray() || IsObject()) return std::string(otherwise);
    return ToText();
}

const Json::Array& Json::Items() const& {
    static const Array none;
    const Array* items = std::get_if<Array>(&value);
    return items ? *items : none;
}

const Json::Object& Json::Members() const& {
    static const Object none;
    const Object* members = std::get_if<Object>(&value);
    return members ? *members : none;
}

const Json* Json::Find(std::string_view name) const {
    for (const auto& [key, member] : Members())
        if (key == name) return &member;
    return nullptr;
}

const Json& Json::operator[](std::string_view name) const {
    static const Json none;
    const Json* member = Find(name);
    return member ? *member : none;
}

void Json::Set(std::string_view name, Json member) {
    if (!IsObject()) value = Object();
    Object& members = std::get<Object>(value);
    const auto found = std::find_if(members.begin(), members.end(), [&](const auto& entry) { return entry.first == name; });
    if (found != members.end()) found->second = std::move(member);
    else members.emplace_back(name, std::move(member));
}

void Json::Add(Json item) {
    if (!IsArray()) value = Array();
    std::get<Array>(value).push_back(std::move(item));
}

int Json::LineAt(std::string_view text, std::uint32_t offset) {
    return 1 + int(std::count(text.begin(), text.begin() + std::min<std::ptrdiff_t>(offset, std::ptrdiff_t(text.size())), '\n'));
}

void WriteJson(std::string& out, const Json& json) {
    if (json.IsBool()) WriteJson(out, json.AsBool());
    else if (json.IsInt()) WriteJson(out, json.AsInt());
    else if (json.IsNumber()) WriteJson(out, json.AsDouble());
    else if (json.IsText()) WriteJson(out, json.AsText());
    else if (json.IsArray()) WriteJson(out, json.Items());
    else if (json.IsObject()) WriteMembers(out, json.Members());
    else out += "null";
}

void WriteJson(std::string& out, std::string_view text) {
    constexpr char digits[] = "0123456789abcdef";
    out += '"';
    for (const char c : text) {
        switch (c) {
            case '"': out += "\\\""; break;
            case '\\': out += "\\\\"; break;
            case '\n': out += "\\n"; break;
            case '\r': out += "\\r"; break;
            case '\t': out += "\\t"; break;
            default:
                if (std::uint8_t(c) < 0x20) {
                    out += "\\u00";
                    out += digits[c >> 4];
                    out += digits[c & 15];
                } else out += c;
        }
    }
    out += '"';
}

void WriteJson(std::string& out, std::int64_t number) {
    char buffer[24];
    out.append(buffer, std::to_chars(buffer, std::end(buffer), number).ptr);
}

namespace {
template<class T> void WriteReal(std::string& out, T number) {
    if (!std::isfinite(number)) number = 0;
    char buffer[40];
    const std::string_view text(buffer, std::size_t(std::to_chars(buffer, std::end(buffer), number).ptr - buffer));
    out += text;
    if (text.find_first_of(".e") == std::string_view::npos) out += ".0";
}
}

void WriteJson(std::string& out, double number) { WriteReal(out, number); }
void WriteJson(std::string& out, float number) { WriteReal(out, number); }

// --- Points and rotations ---

namespace {
template<class Number> struct Coordinate {
    const char* name;
    Number& value;
};

template<class Number, std::size_t count> void WriteCoordinates(std::string& out, const Coordinate<Number> (&coordinates)[count]) {
    char separator = '{';
    for (const auto& coordinate : coordinates) {
        out += separator;
        WriteJson(out, coordinate.name);
        out += ':';
        WriteJson(out, coordinate.value);
        separator = ',';
    }
    out += '}';
}

template<class Number, std::size_t count> void ReadCoordinates(const Json& json, const Coordinate<Number> (&coordinates)[count]) {
    for (const auto& coordinate : coordinates) ReadJson(json[coordinate.name], coordinate.value);
}
}

void WriteJson(std::string& out, Vector2Int cell) { WriteCoordinates<int>(out, {{"x", cell.x}, {"y", cell.y}}); }
void WriteJson(std::string& out, Vector2 point) { WriteCoordinates<float>(out, {{"x", point.x}, {"y", point.y}}); }
void WriteJson(std::string& out, Vector3 point) { WriteCoordinates<float>(out, {{"x", point.x}, {"y", point.y}, {"z", point.z}}); }
void WriteJson(std::string& out, const Quaternion& turn) {
    WriteCoordinates<const float>(out, {{"x", turn.x}, {"y", turn.y}, {"z", turn.z}, {"w", turn.w}});
}

void ReadJson(const Json& json, Vector2Int& cell) { ReadCoordinates<int>(json, {{"x", cell.x}, {"y", cell.y}}); }
void ReadJson(const Json& json, Vector2& point) { ReadCoordinates<float>(json, {{"x", point.x}, {"y", point.y}}); }
void ReadJson(const Json& json, Vector3& point) { ReadCoordinates<float>(json, {{"x", point.x}, {"y", point.y}, {"z", point.z}}); }
void ReadJson(const Json& json, Quaternion& turn) {
    ReadCoordinates<float>(json, {{"x", turn.x}, {"y", turn.y}, {"z", turn.z}, {"w", turn.w}});
}
