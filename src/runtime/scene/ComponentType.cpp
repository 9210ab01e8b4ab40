/*
 * Keeps a program-wide table of component classes by name and turns text into the calls and values
 * that scenes, templates and buttons need. Add stores a getter for each name, and Find runs that
 * getter to reach the class description. CallOperation looks up an operation in the description of
 * the component's own type and hands it an ArgumentReader, through which the matching
 * ReadAttribute overload converts the argument. These overloads report bad text through the
 * reader's Fail, so the same parsing serves files and operation calls with different errors.
 */
#include "runtime/scene/ComponentType.h"

#include "runtime/scene/Named.h"

namespace {
using TypeGetter = const ComponentType& (*)();

std::map<std::string_view, TypeGetter>& Known() {
    // The map is built on the first call, so Add also works while other files are still
    // initialising their globals. Its keys are only views, so the text of a registered name must
    // stay alive as long as the map.
    static std::map<std::string_view, TypeGetter> types;
    return types;
}

// The list keeps ownership of the entry that is returned, so the pointer is good only as long as
// the description that holds the list.
template<class T> const T* FindNamed(const std::vector<std::shared_ptr<const T>>& list, std::string_view name) {
    const auto found = std::find_if(list.begin(), list.end(), [&](const auto& entry) { return entry->name == name; });
    return found == list.end() ? nullptr : found->get();
}

// Reads the argument of an operation when it is called.
class ArgumentReader final : public AttributeReader {
public:
    explicit ArgumentReader(Handle<SceneObject> given) : given(given) {}
    // Calls back before it returns, unlike a file reader, which waits for the whole tree.
    // OperationOf::Call depends on this, as it passes the value on right after reading it.
    void Refer(std::string_view name, std::function<void(SceneObject&)> found) override {
        // A given object wins and the name is then not looked at. Otherwise one leading '@' is
        // dropped, so '@Door' and 'Door' both look for 'Door'.
        const Handle<SceneObject> object = given ? given : FindOrMake(name.starts_with('@') ? name.substr(1) : name);
        if (!object) Fail("there is no '" + std::string(name) + "'");
        found(*object);
    }
    [[noreturn]] void Fail(const std::string& what) const override { throw WrongValueError(what); }

private:
    Handle<SceneObject> given;
};
}

bool ComponentType::Add(std::string_view name, TypeGetter type) {
    // An emplace on a taken name changes nothing and reports false, so the first registration
    // stays in place when this throws.
    if (!Known().emplace(name, type).second) throw WrongValueError("two components are called " + std::string(name));
    return true;
}

// The getter runs here and not in Add, so registering a class does not yet build its description
// or that of its base.
const ComponentType* ComponentType::Find(std::string_view name) {
    const auto found = Known().find(name);
    return found == Known().end() ? nullptr : &found->second();
}

// The names come out sorted, because the map is ordered by key.
std::vector<std::string_view> ComponentType::Names() {
    std::vector<std::string_view> names;
    for (const auto& [name, type] : Known()) names.push_back(name);
    return names;
}

Component* ComponentType::Create() const { return create ? create() : nullptr; }
const Field* ComponentType::FindField(std::string_view wanted) const { return FindNamed(fields, wanted); }
const Operation* ComponentType::FindOperation(std::string_view wanted) const { return FindNamed(operations, wanted); }

void CallOperation(Component& component, std::string_view operation, std::string_view argument, Handle<SceneObject> given) {
    const Operation* found = component.Type().FindOperation(operation);
    if (!found) throw WrongValueError(std::string(component.Type().name) + " has no operation " + std::string(operation));
    ArgumentReader reader(given);
    found->Call(component, reader, argument);
}

// --- Plain values ---

namespace {
// Demands exactly Count parts: for two numbers '1, 2.5' gives 1 and 2.5, while '1' and '1,2,3'
// both fail. Parts are trimmed, so spaces around the commas do no harm.
template<std::size_t Count> std::array<float, Count> ReadNumbers(AttributeReader& reader, std::string_view text) {
    const std::vector<std::string> parts = Split(text, ',');
    if (parts.size() != Count) reader.Fail("'" + std::string(text) + "' should be " + std::to_string(Count) + " numbers");
    std::array<float, Count> numbers{};
    for (std::size_t i = 0; i < Count; ++i) ReadAttribute(reader, Trim(parts[i]), numbers[i]);
    return numbers;
}
}

// The match is exact, so 'True' or ' true' fails instead of counting as false.
void ReadAttribute(AttributeReader& reader, std::string_view text, bool& value) {
    if (text != "true" && text != "false") reader.Fail("'" + std::string(text) + "' is neither true nor false");
    value = text == "true";
}
void ReadAttribute(AttributeReader& reader, std::string_view text, double& value) {
    const auto number = ParseDouble(text);
    if (!number) reader.Fail("'" + std::string(text) + "' is not a number");
    // Fail never returns, so the optional holds a number here.
    value = *number;
}
void ReadAttribute(AttributeReader& reader, std::string_view text, float& value) {
    double wide = 0;
    ReadAttribute(reader, text, wide);
    value = float(wide);
}
void ReadAttribute(AttributeReader& reader, std::string_view text, std::int64_t& value) {
    const auto number = ParseInt(text);
    if (!number) reader.Fail("'" + std::string(text) + "' is not a whole number");
    value = *number;
}
void ReadAttribute(AttributeReader& reader, std::string_view text, Vector2& value) {
    const auto [x, y] = ReadNumbers<2>(reader, text);
    value = {x, y};
}
void ReadAttribute(AttributeReader& reader, std::string_view text, Vector3& value) {
    // One comma means two numbers, so '3,4' is read as a Vector2 and converted. Any other count
    // goes on to the reader for three, which rejects '5' or '1,2,3,4'.
    if (std::count(text.begin(), text.end(), ',') == 1) {
        Vector2 flat;
        ReadAttribute(reader, text, flat);
        value = flat;
        return;
    }
    const auto [x, y, z] = ReadNumbers<3>(reader, text);
    value = {x, y, z};
}
void ReadAttribute(AttributeReader& reader, std::string_view text, Vector2Int& value) {
    // Does not use ReadNumbers, because that reads floats and would let '1.5,2' through as a cell.
    const std::vector<std::string> parts = Split(text, ',');
    if (parts.size() != 2) reader.Fail("'" + std::string(text) + "' should be a cell: two whole numbers");
    ReadAttribute(reader, Trim(parts[0]), value.x);
    ReadAttribute(reader, Trim(parts[1]), value.y);
}
void ReadAttribute(AttributeReader& reader, std::string_view text, Color& value) {
    const auto color = ParseColor(text);
    if (!color) reader.Fail("'" + std::string(text) + "' is not a colour such as #8DCC5F");
    value = *color;
}
void ReadAttribute(AttributeReader& reader, std::string_view text, Rect& value) {
    const auto [x, y, width, height] = ReadNumbers<4>(reader, text);
    value = {x, y, width, height};
}
