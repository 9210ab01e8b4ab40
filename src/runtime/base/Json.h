// JSON and MessagePack. `Json` is a parsed document. Records are read and written directly, by their lists of fields:
//
//     std::string text = ToJson(state);
//     CloudState state = FromJson<CloudState>(text);
//
// Unknown members are ignored. Absent ones keep the default value of the struct. A record may have a method `AfterRead`,
// which is called after reading, to check or convert the values.
#pragma once

#include "runtime/base/Describe.h"
#include "runtime/base/Error.h"
#include "runtime/base/Math.h"

// Holds parsed documents as a tree of Json values and converts C++ values to and from JSON by
// overload resolution on their static type. Writing appends straight to one string and needs no
// tree, unless the value is itself a Json. Reading has two steps: Json::Parse builds the whole
// tree, then ReadJson walks it and fills a value that already exists. The overloads for records,
// lists, maps, optionals and pointers call WriteJson or ReadJson again for their contents, so
// nested types need no code of their own.
struct JsonError : GameError {
    JsonError(int line, const std::string& what) : GameError("line " + std::to_string(line) + ": " + what), line(line) {}
    int line;
};

class Json {
public:
    using Array = std::vector<Json>;
    using Object = std::vector<std::pair<std::string, Json>>;

    Json() = default;
    Json(std::nullptr_t) {}
    Json(bool value) : value(value) {}
    // Without this template an int would be ambiguous between the bool and double constructors.
    template<std::integral T>
        requires(!std::is_same_v<T, bool>)
    Json(T number) : value(std::int64_t(number)) {}
    Json(double number) : value(number) {}
    // Without this overload a literal would become a bool, because pointer to bool beats a
    // conversion to std::string_view. The pointer must not be null.
    Json(const char* text) : value(std::string(text)) {}
    Json(std::string_view text) : value(std::string(text)) {}
    Json(std::string text) : value(std::move(text)) {}
    Json(Array items) : value(std::move(items)) {}
    // Members are a list of pairs, so they keep their order, and this constructor does not remove
    // duplicate names.
    Json(Object members) : value(std::move(members)) {}

    // Throws JsonError. Broken UTF-8 is replaced, not refused.
    static Json Parse(std::string_view text);
    static std::optional<Json> TryParse(std::string_view text);
    static Json ParseMessagePack(std::string_view bytes);
    std::string ToText() const;
    std::string ToIndentedText() const;  // for people to read
    std::string ToMessagePack() const;

    bool IsNull() const { return std::holds_alternative<std::monostate>(value); }
    bool IsBool() const { return std::holds_alternative<bool>(value); }
    bool IsInt() const { return std::holds_alternative<std::int64_t>(value); }
    // Wider than IsInt: a value held as the double 2.0 is a number but no int.
    bool IsNumber() const { return IsInt() || std::holds_alternative<double>(value); }
    bool IsText() const { return std::holds_alternative<std::string>(value); }
    bool IsArray() const { return std::holds_alternative<Array>(value); }
    bool IsObject() const { return std::holds_alternative<Object>(value); }

    // Convert between numbers, booleans and texts if possible, and return `otherwise` if not.
    bool AsBool(bool otherwise = false) const;
    std::int64_t AsInt(std::int64_t otherwise = 0) const;
    double AsDouble(double otherwise = 0) const;
    std::string AsText(std::string_view otherwise = "") const;

    // Items is empty if the value is no array, Members if it is no object.
    const Array& Items() const&;
    const Object& Members() const&;
    // Temporary values return a copy, so that `for (… : Json::Parse(text).Items())` is safe.
    Array Items() && { return std::as_const(*this).Items(); }
    Object Members() && { return std::as_const(*this).Members(); }
    // Returns the member, or null if it is absent.
    const Json* Find(std::string_view name) const;
    const Json& operator[](std::string_view name) const;  // a null value if it is absent
    void Set(std::string_view name, Json member);
    void Add(Json item);

    // Position in the parsed text, in bytes.
    std::uint32_t offset = 0;
    // Needs the text again, because a Json keeps only its offset and not the text it came from.
    static int LineAt(std::string_view text, std::uint32_t offset);

private:
    friend class JsonBuilder;
    // The monostate comes first, so a default-constructed Json is null.
    std::variant<std::monostate, bool, std::int64_t, double, std::string, Array, Object> value;
};

// --- Writing ---

void WriteJson(std::string& out, const Json& value);
void WriteJson(std::string& out, std::string_view text);
void WriteJson(std::string& out, double number);
// Without this overload a float would be widened to double first, where 0.1f is
// 0.10000000149011612.
void WriteJson(std::string& out, float number);
void WriteJson(std::string& out, std::int64_t number);
// A std::string converts to Json as well as to std::string_view, so without this overload the call
// would be ambiguous.
inline void WriteJson(std::string& out, const std::string& text) { WriteJson(out, std::string_view(text)); }
inline void WriteJson(std::string& out, const char* text) { WriteJson(out, std::string_view(text)); }
// Accepts exactly bool. A plain bool parameter would also take any raw pointer and write it as
// true.
template<std::same_as<bool> T> void WriteJson(std::string& out, T flag) { out += flag ? "true" : "false"; }
template<std::integral T>
    requires(!std::same_as<T, bool> && !std::same_as<T, std::int64_t>)
void WriteJson(std::string& out, T number) {
    WriteJson(out, std::int64_t(number));
}
// Enums are stored as their number, so renumbering the enumerators changes the meaning of texts
// already written.
template<class T>
    requires std::is_enum_v<T>
void WriteJson(std::string& out, T value) {
    WriteJson(out, std::int64_t(value));
}
void WriteJson(std::string& out, Vector2Int cell);
void WriteJson(std::string& out, Vector2 point);
void WriteJson(std::string& out, Vector3 point);
void WriteJson(std::string& out, const Quaternion& turn);

// These declarations must precede the bodies below. For a list of maps of numbers,
// argument-dependent lookup searches only std, so an overload declared later would not be found.
template<Described T> void WriteJson(std::string& out, const T& record);
template<class T> void WriteJson(std::string& out, const std::shared_ptr<T>& record);
template<class T> void WriteJson(std::string& out, const std::optional<T>& value);
template<class T> void WriteJson(std::string& out, const std::vector<T>& list);
// Asking for mapped_type keeps out sets of strings, which have a key_type too.
template<class Map>
    requires std::same_as<typename Map::key_type, std::string> && requires { typename Map::mapped_type; }
void WriteJson(std::string& out, const Map& map);

template<Described T> void WriteJson(std::string& out, const T& record) {
    // The separator doubles as the opening brace: it is '{' before the first member and ','
    // afterwards, which gives {"a":1,"b":2}.
    char separator = '{';
    T::VisitMembers([&](std::string_view name, auto member) {
        out += separator;
        out += '"';
        // Written without escaping, unlike map keys, so a member name must not contain quotes or
        // backslashes.
        out += name;
        out += "\":";
        WriteJson(out, record.*member);
        separator = ',';
    });
    // Still '{' means that no member was visited, so the brace is opened here to give {}.
    if (separator == '{') out += '{';
    out += '}';
}
template<class T> void WriteJson(std::string& out, const std::shared_ptr<T>& record) {
    // A record held by two pointers is written twice and is read back as two separate objects.
    // Records must not form a cycle, or this recursion would not end.
    if (record) WriteJson(out, *record);
    else out += "null";
}
template<class T> void WriteJson(std::string& out, const std::optional<T>& value) {
    if (value) WriteJson(out, *value);
    else out += "null";
}
template<class T> void WriteJson(std::string& out, const std::vector<T>& list) {
    out += '[';
    for (std::size_t i = 0; i < list.size(); ++i) {
        if (i) out += ',';
        // An element of std::vector<bool> may be a proxy or a temporary. The cast hands on a plain
        // bool.
        WriteJson(out, static_cast<const T&>(list[i]));
    }
    out += ']';
}
// Takes any range of key and value pairs and writes it in the order of iteration, sorted by key
// for a std::map.
template<class Members> void WriteMembers(std::string& out, const Members& members) {
    char separator = '{';
    for (const auto& [key, value] : members) {
        out += separator;
        WriteJson(out, key);
        out += ':';
        WriteJson(out, value);
        separator = ',';
    }
    if (separator == '{') out += '{';
    out += '}';
}
template<class Map>
    requires std::same_as<typename Map::key_type, std::string> && requires { typename Map::mapped_type; }
void WriteJson(std::string& out, const Map& map) {
    WriteMembers(out, map);
}

// --- Reading (a value of the wrong kind changes nothing; null empties texts, lists and pointers) ---

inline void ReadJson(const Json& json, Json& value) { value = json; }
// The current text is passed as the fallback, so a value that cannot be converted leaves it as it
// was.
inline void ReadJson(const Json& json, std::string& value) { value = json.IsNull() ? std::string() : json.AsText(value); }
// The current value is the fallback in each branch. Integers are clamped to the range of T: 300
// read into a std::uint8_t gives 255, and -1 gives 0. Types of 8 bytes use the maximum of
// std::int64_t, because that of std::uint64_t would turn into -1 and put the upper limit below the
// lower one.
template<class T>
    requires std::is_arithmetic_v<T>
void ReadJson(const Json& json, T& value) {
    if constexpr (std::same_as<T, bool>) value = json.AsBool(value);
    else if constexpr (std::floating_point<T>) value = T(json.AsDouble(value));
    else
        value = T(std::clamp<std::int64_t>(
            json.AsInt(std::int64_t(value)), std::int64_t(std::numeric_limits<T>::min()),
            sizeof(T) < 8 ? std::int64_t(std::numeric_limits<T>::max()) : std::numeric_limits<std::int64_t>::max()));
}
// A number without a matching enumerator is accepted as well; a record can check for that in
// AfterRead.
template<class T>
    requires std::is_enum_v<T>
void ReadJson(const Json& json, T& value) {
    value = T(json.AsInt(std::int64_t(value)));
}
void ReadJson(const Json& json, Vector2Int& cell);
void ReadJson(const Json& json, Vector2& point);
void ReadJson(const Json& json, Vector3& point);
void ReadJson(const Json& json, Quaternion& turn);

template<Described T> void ReadJson(const Json& json, T& record);
template<class T> void ReadJson(const Json& json, std::shared_ptr<T>& record);
template<class T> void ReadJson(const Json& json, std::optional<T>& value);
template<class T> void ReadJson(const Json& json, std::vector<T>& list);
template<class Map>
    requires std::same_as<typename Map::key_type, std::string> && requires { typename Map::mapped_type; }
void ReadJson(const Json& json, Map& map);

template<Described T> void ReadJson(const Json& json, T& record) {
    // This also skips AfterRead, so that method runs only when an object was read.
    if (!json.IsObject()) return;
    T::VisitMembers([&](std::string_view name, auto member) {
        // An absent member is skipped and keeps its default, but one that is present as null does
        // reach ReadJson.
        if (const Json* found = json.Find(name)) ReadJson(*found, record.*member);
    });
    // Runs after all members, so the AfterRead of nested records has already been called.
    if constexpr (requires { record.AfterRead(); }) record.AfterRead();
}
template<class T> void ReadJson(const Json& json, std::shared_ptr<T>& record) {
    if (json.IsNull()) {
        record = nullptr;
        return;
    }
    // Fills a new record instead of the old one, so other holders of the old pointer see no
    // change.
    record = std::make_shared<T>();
    ReadJson(json, *record);
}
template<class T> void ReadJson(const Json& json, std::optional<T>& value) {
    value.reset();
    // The value starts from the defaults of T, not from what the optional held before.
    if (!json.IsNull()) ReadJson(json, value.emplace());
}
template<class T> void ReadJson(const Json& json, std::vector<T>& list) {
    // Null passes, because its Items are empty and the list is then just cleared.
    if (!json.IsArray() && !json.IsNull()) return;
    list.clear();
    list.reserve(json.Items().size());
    for (const Json& item : json.Items()) {
        // Must be initialised, since ReadJson uses the current value as its fallback. An unusable
        // item keeps its place as a default: ["x", 2] read as ints gives 0 and 2.
        T value{};
        ReadJson(item, value);
        list.push_back(std::move(value));
    }
}
template<class Map>
    requires std::same_as<typename Map::key_type, std::string> && requires { typename Map::mapped_type; }
void ReadJson(const Json& json, Map& map) {
    // Unlike a list, a map is left unchanged by null.
    if (!json.IsObject()) return;
    map.clear();
    for (const auto& [key, member] : json.Members()) ReadJson(member, map[key]);
}

template<class T> std::string ToJson(const T& value) {
    std::string out;
    WriteJson(out, value);
    return out;
}
// Broken text throws from Parse. Valid text of the wrong kind, such as a number for a record,
// returns the defaults.
template<class T> T FromJson(std::string_view text) {
    T value{};
    ReadJson(Json::Parse(text), value);
    return value;
}
