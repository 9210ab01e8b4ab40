// Reads fields from the attributes of scenes and templates, and copies them with their object. To support another type,
// overload ReadAttribute, and also Remap if the type refers to objects.
#pragma once

#include "runtime/base/Describe.h"
#include "runtime/base/EnumNames.h"
#include "runtime/base/Handle.h"
#include "runtime/base/Math.h"
#include "runtime/base/Text.h"

class Component;
class SceneObject;

// Gives ReadAttribute access to other objects of the same file, and reports errors.
class AttributeReader {
public:
    virtual ~AttributeReader() = default;
    // Finds an object by a name such as `#Panel/Title`, and calls back when the whole tree exists. A missing object, or
    // an exception in the callback, is an error of the file.
    virtual void Refer(std::string_view name, std::function<void(SceneObject&)> found) = 0;
    // Throws a ContentError with file and line.
    [[noreturn]] virtual void Fail(const std::string& what) const = 0;
};

// Used while a tree is copied. Returns the copy of an object or component, or the original if it is outside the tree.
class CopyMap {
public:
    static SceneObject* CopyOf(SceneObject* original);
    static Component* CopyOf(Component* original);
};

inline void ReadAttribute(AttributeReader&, std::string_view text, std::string& value) { value = text; }
void ReadAttribute(AttributeReader& reader, std::string_view text, bool& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, float& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, double& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, std::int64_t& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, Vector2& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, Vector3& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, Vector2Int& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, Color& value);
void ReadAttribute(AttributeReader& reader, std::string_view text, Rect& value);
template<std::integral T>
    requires(!std::same_as<T, bool> && !std::same_as<T, std::int64_t>)
void ReadAttribute(AttributeReader& reader, std::string_view text, T& value) {
    std::int64_t wide = 0;
    ReadAttribute(reader, text, wide);
    if (!std::in_range<T>(wide)) reader.Fail("'" + std::string(text) + "' is out of range");
    value = T(wide);
}

template<class T>
    requires std::is_enum_v<T>
void ReadAttribute(AttributeReader& reader, std::string_view text, T& value) {
    if constexpr (requires { EnumNames<T>::Each([](std::string_view, T) {}); }) {
        std::string known;
        bool found = false;
        EnumNames<T>::Each([&](std::string_view name, T candidate) {
            if (name == text) value = candidate, found = true;
            known += (known.empty() ? "" : ", ") + std::string(name);
        });
        if (!found) reader.Fail("'" + std::string(text) + "' is not one of " + known);
    } else {
        std::int64_t number = 0;
        ReadAttribute(reader, text, number);
        value = T(number);
    }
}

template<class T> void ReadAttribute(AttributeReader& reader, std::string_view text, Handle<T>& value);

// Lists of plain values are separated by commas; lists of records are child elements named like the field.
template<class T> void ReadAttribute(AttributeReader& reader, std::string_view text, std::vector<T>& list) {
    if constexpr (Described<T>) reader.Fail("write the records of this list as child elements");
    else {
        const std::vector<std::string> parts = Trim(text).empty() ? std::vector<std::string>() : Split(text, ',');
        list.assign(parts.size(), T{});
        for (std::size_t i = 0; i < parts.size(); ++i) {
            if constexpr (std::same_as<T, bool>) {
                bool flag = false;
                ReadAttribute(reader, Trim(parts[i]), flag);
                list[i] = flag;
            } else ReadAttribute(reader, Trim(parts[i]), list[i]);
        }
    }
}

template<class T> void Remap(T& value) {
    if constexpr (Described<T>)
        T::VisitMembers([&](std::string_view, auto member) {
            if constexpr (std::is_member_object_pointer_v<decltype(member)>) Remap(value.*member);
        });
}
template<class T> void Remap(Handle<T>& value);
template<class T> void Remap(std::vector<T>& list) {
    if constexpr (!std::same_as<T, bool>)
        for (T& value : list) Remap(value);
}
