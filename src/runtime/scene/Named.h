// Objects that a file cannot point at, because the map places them or they are made on first use. They are named as in
// scripts, after an @, and looked up when they are needed:
//
//     <on event="onClick" target="@CameraController" do="…" with="@br_1_1"/>
//     <FollowObjectTut target="@ResourceShowInfo/Panel/Close"/>                   a field of the type Named<T>
//
// A name is a path of object names, matched from its end (`br_1_1`, `UIPlay/Energy`, `Row[2]`), a thing on the island
// (`r_21 at -6,-25`), a bare cell (`at -6,-25`), or begins with a class that has an Instance(), such as a popup.
#pragma once

#include "runtime/scene/Component.h"

// Of "at -6,-25".
std::optional<Vector2Int> BareCell(std::string_view name);
// Only what is there. Shown objects are preferred.
Handle<SceneObject> FindByName(std::string_view name);
// The same, but a popup is made if need be, and a bare cell gets an empty object in its middle.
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
