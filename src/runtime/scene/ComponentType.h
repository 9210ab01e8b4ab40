// Run-time description of a component class: its fields for scenes and templates, its operations for buttons and events.
#pragma once

#include "runtime/scene/Component.h"
#include "runtime/scene/FieldValue.h"

// Reads a reference to another object.
template<class T> void ReadAttribute(AttributeReader& reader, std::string_view text, Handle<T>& value) {
    reader.Refer(text, [&value, name = std::string(text)](SceneObject& object) {
        if constexpr (std::is_same_v<T, SceneObject>) value = &object;
        else {
            value = object.template Get<T>();
            if (!value) throw ContentError("'" + name + "' has no " + NameOf(typeid(T)));
        }
    });
}

template<class T> void Remap(Handle<T>& value) {
    if (!value) return;
    if constexpr (std::is_same_v<T, SceneObject>) value = CopyMap::CopyOf(value.Peek());
    else if (Component* original = dynamic_cast<Component*>(value.Peek())) value = dynamic_cast<T*>(CopyMap::CopyOf(original));
}

class SceneEvent;

// Reads a list of records, one child element after the other. Implemented by the file loader.
class RecordReader : public AttributeReader {
public:
    // `event` returns the record's event of that name, to bind receivers to it, or null if there is none.
    virtual bool ReadNext(std::function<void(std::string_view name, std::string_view text)> attribute,
                          std::function<SceneEvent*(std::string_view name)> event) = 0;
    virtual std::size_t Count() const = 0;
};

class Field {
public:
    explicit Field(std::string_view name) : name(name) {}
    virtual ~Field() = default;
    virtual void Read(AttributeReader& reader, Component& component, std::string_view text) const = 0;
    // True for lists of records, which are child elements named like the field.
    virtual bool TakesRecords() const = 0;
    virtual void ReadRecords(RecordReader& reader, Component& component) const = 0;
    virtual SceneEvent* Event(Component& component) const = 0;  // null if the field is no event
    virtual void Copy(const Component& from, Component& to) const = 0;
    virtual void RemapCopy(Component& copy) const = 0;
    const std::string_view name;
};

class Operation {
public:
    explicit Operation(std::string_view name) : name(name) {}
    virtual ~Operation() = default;
    virtual bool TakesArgument() const = 0;
    virtual bool TakesObject() const = 0;  // true if the argument is a Handle
    virtual void Call(Component& component, AttributeReader& reader, std::string_view argument) const = 0;
    const std::string_view name;
};

class ComponentType {
public:
    template<class T> static ComponentType Of(std::string_view name);
    // Registers a class. Throws, which ends the program at its start, if two classes have the same name.
    static bool Add(std::string_view name, const ComponentType& (*type)());
    static const ComponentType* Find(std::string_view name);
    static std::vector<std::string_view> Names();

    Component* Create() const;  // null for an abstract class
    const Field* FindField(std::string_view name) const;
    const Operation* FindOperation(std::string_view name) const;

    std::string_view name;
    const ComponentType* base = nullptr;               // null for direct subclasses of Component
    std::vector<std::shared_ptr<const Field>> fields;  // those of the base first
    std::vector<std::shared_ptr<const Operation>> operations;
    // If several objects become active together, components with smaller numbers are created and enabled first, even before
    // those of their parents: `static constexpr int creationOrder = -10;`
    int creationOrder = 0;
    bool actsEachFrame = false;
    bool actsLate = false;
    Handle<Component> (*instance)() = nullptr;  // null if the class has no Instance()

private:
    Component* (*create)() = nullptr;
};

// Calls an operation by its name; throws if the component has none of that name. An operation that takes an object
// receives `given` or, if that is empty, the object named by the argument (Named.h).
void CallOperation(Component& component, std::string_view operation, std::string_view argument = "", Handle<SceneObject> given = {});

template<class T> constexpr bool isHandle = false;
template<class T> constexpr bool isHandle<Handle<T>> = true;

template<class Owner, class Value>
class FieldOf final : public Field {
public:
    FieldOf(std::string_view name, Value Owner::* member) : Field(name), member(member) {}
    void Read(AttributeReader& reader, Component& component, std::string_view text) const override {
        ReadAttribute(reader, text, static_cast<Owner&>(component).*member);
    }
    bool TakesRecords() const override { return takesRecords; }
    void ReadRecords(RecordReader& reader, Component& component) const override {
        if constexpr (takesRecords) {
            Value& list = static_cast<Owner&>(component).*member;
            using Record = typename Value::value_type;
            list.clear();
            list.resize(reader.Count());  // references are set later, so the records must stay in place
            for (Record& record : list) {
                const auto attribute = [&](std::string_view name, std::string_view text) {
                    bool known = false;
                    Record::VisitMembers([&](std::string_view field, auto recordMember) {
                        if (field == name) ReadAttribute(reader, text, record.*recordMember), known = true;
                    });
                    if (!known) reader.Fail("unknown field '" + std::string(name) + "'");
                };
                reader.ReadNext(attribute, [&](std::string_view name) {
                    SceneEvent* event = nullptr;
                    Record::VisitMembers([&](std::string_view field, auto recordMember) {
                        if constexpr (std::is_same_v<decltype(record.*recordMember), SceneEvent&>)
                            if (field == name) event = &(record.*recordMember);
                    });
                    return event;
                });
            }
        }
    }
    SceneEvent* Event(Component& component) const override {
        if constexpr (std::is_same_v<Value, SceneEvent>) return &(static_cast<Owner&>(component).*member);
        else return nullptr;
    }
    void Copy(const Component& from, Component& to) const override {
        static_cast<Owner&>(to).*member = static_cast<const Owner&>(from).*member;
    }
    void RemapCopy(Component& copy) const override { Remap(static_cast<Owner&>(copy).*member); }

private:
    static constexpr bool takesRecords = requires(Value list) {
        requires Described<typename Value::value_type>;
        list.resize(1);
    };
    Value Owner::* member;
};

template<class Owner, class Result, class... Arguments>
class OperationOf final : public Operation {
public:
    static_assert(sizeof...(Arguments) <= 1, "an operation that is bound by name takes at most one argument");
    OperationOf(std::string_view name, Result (Owner::*method)(Arguments...)) : Operation(name), method(method) {}
    bool TakesArgument() const override { return sizeof...(Arguments) == 1; }
    bool TakesObject() const override { return (isHandle<std::decay_t<Arguments>> || ...); }
    void Call(Component& component, [[maybe_unused]] AttributeReader& reader, [[maybe_unused]] std::string_view argument) const override {
        if constexpr (sizeof...(Arguments) == 0) (static_cast<Owner&>(component).*method)();
        else {
            std::tuple<std::decay_t<Arguments>...> value;
            ReadAttribute(reader, argument, std::get<0>(value));
            (static_cast<Owner&>(component).*method)(std::get<0>(value));
        }
    }

private:
    Result (Owner::*method)(Arguments...);
};

template<class T> ComponentType ComponentType::Of(std::string_view name) {
    ComponentType type;
    type.name = name;
    if constexpr (!std::is_same_v<typename T::DescribedBase, Component>) {
        const ComponentType& base = T::DescribedBase::StaticType();
        type.base = &base;
        type.fields = base.fields;
        type.operations = base.operations;
        type.creationOrder = base.creationOrder;
    }
    const auto addField = [&]<class Value>(std::string_view member, Value T::* pointer) {
        type.fields.push_back(std::make_shared<FieldOf<T, Value>>(member, pointer));
    };
    const auto addOperation = [&]<class Result, class... Arguments>(std::string_view member, Result (T::*method)(Arguments...)) {
        std::erase_if(type.operations, [&](const auto& old) { return old->name == member; });
        type.operations.push_back(std::make_shared<OperationOf<T, Result, Arguments...>>(member, method));
    };
    T::VisitMembers([&](std::string_view member, auto pointer) {
        if constexpr (std::is_member_object_pointer_v<decltype(pointer)>) addField(member, pointer);
        else addOperation(member, pointer);
    });
    if constexpr (requires { T::creationOrder; }) type.creationOrder = T::creationOrder;
    if constexpr (requires {
                      { T::Instance() } -> std::same_as<Handle<T>>;
                  })
        type.instance = []() -> Handle<Component> { return T::Instance() ? &*T::Instance() : nullptr; };
    type.actsEachFrame = T::ActsEachFrame();
    type.actsLate = T::ActsLate();
    if constexpr (!std::is_abstract_v<T>) type.create = []() -> Component* { return new T(); };
    return type;
}
