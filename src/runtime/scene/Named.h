// References by name, for objects that the map places or that are created on first use. The name is written after an @,
// in the form that scripts use, and looked up when it is needed:
//
//     <on event="onClick" target="@CameraController" do="…" with="@br_1_1"/>
//     <FollowObjectTut target="@ResourceShowInfo/Panel/Close"/>                   a field of the type Named<T>
//
// A name is a path of object names, matched from its end (`br_1_1`, `UIPlay/Energy`, `Row[2]`), an object on a cell of the island
// (`r_21 at -6,-25`), or a bare cell (`at -6,-25`). It may also begin with a class that has an Instance(), such as a popup.
#pragma once

#include "runtime/scene/Component.h"

// Parses a bare cell such as "at -6,-25".
std::optional<Vector2Int> ParseCell(std::string_view name);
// Finds an existing object. Active ones are preferred.
Handle<SceneObject> FindByName(std::string_view name);
// Like FindByName, but also creates a popup if necessary, or an empty object in the middle of a bare cell.
Handle<SceneObject> FindOrMake(std::string_view name);

// A field that is written "#name", like a Handle, or "@name".
template<class T = SceneObject>
class Named {
public:
    // Empty while there is no such object.
    Handle<T> Find() const {
        if (name.empty()) return known;
        const Handle<SceneObject> object = FindOrMake(name);
        if constexpr (std::is_same_v<T, SceneObject>) return object;
        else return object ? object->template Get<T>() : Handle<T>();
    }
    Named& operator=(Handle<T> object) {
        known = object;
        name.clear();
        return *this;
    }

    friend void ReadAttribute(AttributeReader& reader, std::string_view text, Named& value) {
        value.name = text.starts_with('@') ? text.substr(1) : "";
        if (value.name.empty()) ReadAttribute(reader, text, value.known);
    }
    friend void Remap(Named& value) { Remap(value.known); }

private:
    Handle<T> known;
    std::string name;
};
