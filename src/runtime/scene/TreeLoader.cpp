/*
 * Turns an XML file into object trees in two passes. In the first, Build creates an object or
 * copies a template, Fill places it and goes through its children, and ReadComponent hands
 * attributes and records to the fields. Other objects may not exist yet, so Refer only queues
 * references with their line. The second pass, at the end of Loader::Load, resolves that queue
 * when all roots are complete. Attributes connects the field readers to the Loader, so that they
 * can report errors and queue references.
 */
#include "runtime/scene/TreeLoader.h"

#include <tinyxml2.h>

#include "runtime/base/Content.h"
#include "runtime/scene/Copier.h"
#include "runtime/scene/SceneEvent.h"
#include "runtime/scene/Template.h"

using tinyxml2::XMLElement;

namespace {
// Named anchors of UI objects. For corners and edges, they also set the pivot.
struct Anchors {
    std::string_view name;
    Vector2 min, max, pivot;
};
// Y runs from 0 at the bottom to 1 at the top, so "top-stretch", from (0, 1) to (1, 1), spans the
// full width at the upper edge.
constexpr Anchors namedAnchors[] = {
    {"center", {0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, 0.5f}},
    {"stretch", {0, 0}, {1, 1}, {0.5f, 0.5f}},
    {"top", {0.5f, 1}, {0.5f, 1}, {0.5f, 1}},
    {"bottom", {0.5f, 0}, {0.5f, 0}, {0.5f, 0}},
    {"left", {0, 0.5f}, {0, 0.5f}, {0, 0.5f}},
    {"right", {1, 0.5f}, {1, 0.5f}, {1, 0.5f}},
    {"top-left", {0, 1}, {0, 1}, {0, 1}},
    {"top-right", {1, 1}, {1, 1}, {1, 1}},
    {"bottom-left", {0, 0}, {0, 0}, {0, 0}},
    {"bottom-right", {1, 0}, {1, 0}, {1, 0}},
    {"top-stretch", {0, 1}, {1, 1}, {0.5f, 1}},
    {"bottom-stretch", {0, 0}, {1, 0}, {0.5f, 0}},
    {"left-stretch", {0, 0}, {0, 1}, {0, 0.5f}},
    {"right-stretch", {1, 0}, {1, 1}, {1, 0.5f}},
};

class Loader {
public:
    explicit Loader(std::string file) : file(std::move(file)) {}

    std::vector<std::unique_ptr<SceneObject>> Load();
    [[noreturn]] void Fail(int line, const std::string& what) const { throw ContentError(file, line, what); }
    // The callback runs at the end of Load, so everything it captures by reference must still
    // exist then. If it throws a GameError, the line given here is reported.
    void Refer(int line, std::string_view name, std::function<void(SceneObject&)> found) {
        references.push_back({line, std::string(name), std::move(found)});
    }
    using FindEvent = std::function<SceneEvent*(std::string_view name)>;
    // Reads one <on/> element of a component, or of one of its records.
    void Wire(Component& component, const XMLElement& element, const FindEvent& findEvent);

private:
    struct Reference {
        int line;
        std::string name;
        std::function<void(SceneObject&)> found;
    };

    std::unique_ptr<SceneObject> Build(const XMLElement& element);
    void Fill(SceneObject& object, const XMLElement& element);
    void Place(SceneObject& object, const XMLElement& element);
    void AddComponent(SceneObject& object, const XMLElement& element);
    void ReadComponent(Component& component, const XMLElement& element);
    // Searches only the finished roots. While a root is being built it isn't among them, so call
    // this from queued references.
    SceneObject* FindNamed(std::string_view name) const;

    std::string file;
    std::vector<std::unique_ptr<SceneObject>> roots;
    std::vector<Reference> references;
};

// Without records, this gives field readers a fixed line for errors and references. With records,
// it also steps through them, and the line follows the current record.
class Attributes final : public RecordReader {
public:
    Attributes(Loader& loader, int line, Component* owner = nullptr) : loader(&loader), line(line), owner(owner) {}
    void Add(const XMLElement& record) { records.push_back(&record); }

    void Refer(std::string_view name, std::function<void(SceneObject&)> found) override { loader->Refer(line, name, std::move(found)); }
    [[noreturn]] void Fail(const std::string& what) const override { loader->Fail(line, what); }
    std::size_t Count() const override { return records.size(); }
    // Passes on the attributes of one record, then wires its event elements. The line is set
    // first, so that mistakes name this record and not the first of the list. A record with event
    // elements needs an owner.
    bool ReadNext(std::function<void(std::string_view, std::string_view)> attribute, Loader::FindEvent event) override {
        if (next == records.size()) return false;
        const XMLElement& record = *records[next++];
        line = record.GetLineNum();
        for (const auto* entry = record.FirstAttribute(); entry; entry = entry->Next()) attribute(entry->Name(), entry->Value());
        for (const XMLElement* on = record.FirstChildElement("on"); on; on = on->NextSiblingElement("on")) loader->Wire(*owner, *on, event);
        return true;
    }

private:
    Loader* loader;
    int line;
    Component* owner;  // of the records
    std::vector<const XMLElement*> records;
    std::size_t next = 0;
};

template<class T> T Read(AttributeReader& reader, std::string_view text) {
    T value{};
    ReadAttribute(reader, text, value);
    return value;
}

// One number applies to both directions.
Vector2 ReadScale(AttributeReader& reader, std::string_view text) {
    // "0.5" gives (0.5, 0.5), while "0.5,2" is read as a vector.
    if (text.find(',') != std::string_view::npos) return Read<Vector2>(reader, text);
    const float both = Read<float>(reader, text);
    return {both, both};
}

// Anchors are given by name, or as "left,bottom,right,top" in fractions of the parent.
void ReadAnchors(AttributeReader& reader, std::string_view text, RectTransform& rect, bool hasOwnPivot) {
    // Other texts are read as four numbers: "0,0.5,1,1" gives anchorMin (0, 0.5) and anchorMax (1,
    // 1). The width and height of the Rect hold the right and top edge here, not a size. The pivot
    // stays as it is.
    const auto found = std::ranges::find(namedAnchors, text, &Anchors::name);
    if (found == std::end(namedAnchors)) {
        const Rect corners = Read<Rect>(reader, text);
        rect.anchorMin = {corners.x, corners.y};
        rect.anchorMax = {corners.width, corners.height};
        return;
    }
    rect.anchorMin = found->min;
    rect.anchorMax = found->max;
    // The pivot attribute wins, whether it stands before or after the anchors.
    if (!hasOwnPivot) rect.pivot = found->pivot;
}

std::vector<std::unique_ptr<SceneObject>> Loader::Load() {
    tinyxml2::XMLDocument document;
    if (document.LoadFile(file.c_str()) != tinyxml2::XML_SUCCESS) Fail(document.ErrorLineNum(), document.ErrorName());
    const XMLElement* top = document.RootElement();
    for (const XMLElement* child = top->FirstChildElement(); child; child = child->NextSiblingElement()) {
        if (std::string_view(child->Name()) != "object")
            Fail(child->GetLineNum(), "expected <object>, not <" + std::string(child->Name()) + ">");
        roots.push_back(Build(*child));
    }
    // Every root exists now, so a reference may also point to an object further down in the file.
    for (const Reference& reference : references) {
        SceneObject* object = FindNamed(reference.name);
        if (!object) Fail(reference.line, "there is no object " + reference.name + " in this file");
        try {
            reference.found(*object);
        } catch (const GameError& error) {
            Fail(reference.line, error.what());
        }
    }
    // A member isn't moved implicitly on return, and a vector of unique_ptr can't be copied.
    return std::move(roots);
}

std::unique_ptr<SceneObject> Loader::Build(const XMLElement& element) {
    const char* name = element.Attribute("name");
    std::unique_ptr<SceneObject> object;
    // The copy brings its own children and components, which Fill then changes or extends. The
    // cached original stays as it was for the next copy.
    if (const char* key = element.Attribute("template")) {
        if (!Template::Exists(key)) Fail(element.GetLineNum(), "there is no template " + std::string(key));
        try {
            object = Copier::Copy(Template::Load(key).Original());
        } catch (const ContentError& error) {
            // Mistakes inside the other file name their own line. Others, such as a template that contains
            // itself, are reported here.
            if (std::string_view(error.what()).find(".xml:") != std::string_view::npos) throw;
            Fail(element.GetLineNum(), error.what());
        }
        if (name) object->name = name;
    } else {
        if (!name) Fail(element.GetLineNum(), "an object needs a name");
        object = std::make_unique<SceneObject>(name);
    }
    Fill(*object, element);
    return object;
}

// Also runs on objects that came with a template, so it changes only what the element mentions.
void Loader::Fill(SceneObject& object, const XMLElement& element) {
    Place(object, element);
    for (const XMLElement* child = element.FirstChildElement(); child; child = child->NextSiblingElement()) {
        if (std::string_view(child->Name()) != "object") {
            AddComponent(object, *child);
            continue;
        }
        const char* name = child->Attribute("name");
        // A name that is found below the object means an edit in place. This includes objects from
        // the same file: a second child with the same name and no template changes the first one.
        // With a template attribute, a new child is added even if the name is taken.
        const Handle<SceneObject> existing = name && !child->Attribute("template") ? object.Find(name) : Handle<SceneObject>();
        if (existing) Fill(*existing, *child);
        else Build(*child).release()->SetParent(&object, SceneObject::Keep::LocalPose);
    }
}

void Loader::Place(SceneObject& object, const XMLElement& element) {
    Attributes reader(*this, element.GetLineNum());
    // Stays empty for an object without UI attributes. The first such attribute creates the rect
    // through change. All of them work on this copy, which is set once at the end, when the size
    // rule below has been applied.
    std::optional<RectTransform> rect;
    if (object.HasRect()) rect = object.GetRect();
    const auto change = [&]() -> RectTransform& { return rect ? *rect : rect.emplace(); };
    for (const auto* attribute = element.FirstAttribute(); attribute; attribute = attribute->Next()) {
        const std::string_view name = attribute->Name(), text = attribute->Value();
        if (name == "name" || name == "template") continue;
        if (name == "tag") object.tag = text;
        else if (name == "active") object.SetActive(Read<bool>(reader, text));
        else if (name == "at") object.SetLocalPosition(Read<Vector3>(reader, text));
        else if (name == "angle") object.SetLocalAngle(Read<float>(reader, text));
        else if (name == "scale") object.SetLocalScale(ReadScale(reader, text));
        else if (name == "anchors") ReadAnchors(reader, text, change(), element.Attribute("pivot"));
        else if (name == "pivot") ReadAttribute(reader, text, change().pivot);
        else if (name == "position") ReadAttribute(reader, text, change().position);
        else if (name == "size") ReadAttribute(reader, text, change().size);
        else reader.Fail("an object has no attribute '" + std::string(name) + "'");
    }
    // Stretched objects without a size are exactly as large as their anchors.
    if (rect && !object.HasRect() && !element.Attribute("size")) {
        // For "top-stretch", x runs from 0 to 1, so the width becomes 0, while y is 1 at both ends
        // and keeps the default height. An object that had a rect already, such as a template
        // copy, keeps its size.
        if (rect->anchorMin.x != rect->anchorMax.x) rect->size.x = 0;
        if (rect->anchorMin.y != rect->anchorMax.y) rect->size.y = 0;
    }
    if (rect) object.SetRect(*rect);
}

void Loader::AddComponent(SceneObject& object, const XMLElement& element) {
    const ComponentType* type = ComponentType::Find(element.Name());
    if (!type) Fail(element.GetLineNum(), "unknown component " + std::string(element.Name()));
    // A component that is there already, from a template or an earlier element, takes the new
    // attributes instead of getting a twin.
    for (Component* component : object.Components())
        if (&component->Type() == type) return ReadComponent(*component, element);
    try {
        ReadComponent(object.Add(*type), element);
    } catch (const ContentError&) {
        // Has its file and line already. The clause must stand before the one for GameError, which
        // would add a position again.
        throw;
    } catch (const GameError& error) {
        Fail(element.GetLineNum(), error.what());
    }
}

void Loader::ReadComponent(Component& component, const XMLElement& element) {
    const ComponentType& type = component.Type();
    Attributes reader(*this, element.GetLineNum());
    for (const auto* attribute = element.FirstAttribute(); attribute; attribute = attribute->Next()) {
        // Handled before the field lookup, because it is a property of every component and not a
        // described field.
        if (std::string_view(attribute->Name()) == "enabled") {
            bool enabled = true;
            ReadAttribute(reader, attribute->Value(), enabled);
            component.SetEnabled(enabled);
            continue;
        }
        const Field* field = type.FindField(attribute->Name());
        if (!field) reader.Fail(std::string(type.name) + " has no field '" + attribute->Name() + "'");
        field->Read(reader, component, attribute->Value());
    }
    // Collects the records of each field over the whole element, even if other elements stand
    // between them, so that ReadRecords gets the complete list in one call. The fields keep the
    // order in which they first appear.
    std::vector<std::pair<const Field*, Attributes>> lists;
    for (const XMLElement* child = element.FirstChildElement(); child; child = child->NextSiblingElement()) {
        if (std::string_view(child->Name()) == "on") {
            Wire(component, *child, [&](std::string_view name) {
                const Field* field = type.FindField(name);
                return field ? field->Event(component) : nullptr;
            });
            continue;
        }
        const Field* field = type.FindField(child->Name());
        if (!field || !field->TakesRecords()) Fail(child->GetLineNum(), std::string(type.name) + " has no list '" + child->Name() + "'");
        auto list = std::find_if(lists.begin(), lists.end(), [&](const auto& entry) { return entry.first == field; });
        if (list == lists.end()) lists.emplace_back(field, Attributes(*this, child->GetLineNum(), &component)).second.Add(*child);
        else list->second.Add(*child);
    }
    for (auto& [field, records] : lists) field->ReadRecords(records, component);
}

// Finds an operation for a target that may not exist yet: in the class named like it, otherwise in any class.
const Operation& OperationOfNamed(const std::string& target, const std::string& operation) {
    // The first class that has the operation is kept unless the class named like the target has it
    // too. If A and Shop both have Open, the target "Shop" gets the one of Shop, in whatever order
    // the names come.
    const std::vector<std::string_view> classes = ComponentType::Names();
    const Operation* found = nullptr;
    for (const std::string_view name : classes)
        if (const Operation* own = ComponentType::Find(name)->FindOperation(operation); own && (!found || name == target)) found = own;
    if (!found) throw ContentError("no component has an operation '" + operation + "'");
    return *found;
}

void Loader::Wire(Component& component, const XMLElement& element, const FindEvent& findEvent) {
    const int line = element.GetLineNum();
    const auto text = [&](const char* name) { return std::string(element.Attribute(name) ? element.Attribute(name) : ""); };
    // The pointer is used only when the references are resolved, so the event, and a record that
    // contains it, must not move until then.
    SceneEvent* event = findEvent(text("event"));
    if (!event) Fail(line, std::string(component.Type().name) + " has no event '" + text("event") + "'");
    const std::string target = text("target");
    // Such a target may not exist yet, so the binding stores just its name, without the sign.
    // Other targets are bound to a component right away.
    const bool isNamed = target.starts_with('@');
    // Bound later, when the whole tree exists, in the order of the file.
    Refer(line, isNamed ? "" : target, [=, this, &component, operation = text("do"), argument = text("with")](SceneObject& found) {
        // Without a target, the operation is looked up on the component's own object, and found is
        // ignored.
        SceneEvent::Binding binding{.operation = operation, .argument = argument};
        if (isNamed) binding.targetName = target.substr(1);
        else binding.target = &OwnerOfOperation(target.empty() ? component.Object() : found, operation);
        const Operation& called =
            isNamed ? OperationOfNamed(binding.targetName, operation) : *binding.target->Type().FindOperation(operation);
        // A named target is exempt, because the operation found for it may belong to another class
        // than the later target.
        if (!isNamed && !called.TakesArgument() && !argument.empty()) throw ContentError(operation + " takes no argument");
        // "#Buy" is resolved to an object of this file here, while an argument with @ stays text.
        // An empty argument is an error if the operation needs an object.
        if (called.TakesObject() && !argument.starts_with('@')) {
            binding.argumentObject = argument.empty() ? nullptr : FindNamed(argument);
            if (!binding.argumentObject) throw ContentError(operation + " needs an object, but '" + argument + "' is not in this file");
        }
        event->Bind(std::move(binding));
    });
}

// "#Panel/Title" is the first object, from the top, whose path ends like this.
SceneObject* Loader::FindNamed(std::string_view name) const {
    // An empty name means the first root. A name without # finds nothing, so the caller reports it
    // as missing.
    if (name.empty()) return roots.empty() ? nullptr : roots.front().get();
    if (!name.starts_with('#')) return nullptr;
    const std::vector<std::string> path = Split(name.substr(1), '/');
    // Compares from the last part upwards: for "#Panel/Title", the object must be named Title and
    // its parent Panel, whatever is above. If the path has more parts than there are ancestors,
    // the pointer becomes null and the match fails.
    const auto matches = [&](const SceneObject& object) {
        const SceneObject* at = &object;
        for (auto part = path.rbegin(); part != path.rend(); ++part, at = at->Parent())
            if (!at || at->name != *part) return false;
        return true;
    };
    // Goes depth first: an object is tested before its children, and its whole subtree before the
    // next sibling.
    const std::function<SceneObject*(SceneObject&)> search = [&](SceneObject& object) -> SceneObject* {
        if (matches(object)) return &object;
        for (SceneObject* child : object.Children())
            if (SceneObject* found = search(*child)) return found;
        return nullptr;
    };
    for (const auto& root : roots)
        if (SceneObject* found = search(*root)) return found;
    return nullptr;
}
}

std::vector<std::unique_ptr<SceneObject>> TreeLoader::Load(std::string_view path) {
    const auto file = Content::Find(path);
    if (!file) throw ContentError("there is no file " + std::string(path));
    return Loader(file->string()).Load();
}
