// Everything that can stand on an island has a template of its own, `templates/objects/<id>`: "r_21", "b_02", "r_010".
#pragma once

#include "runtime/scene/Template.h"

inline std::string ObjectTemplateOf(std::string_view id) { return "objects/" + std::string(id); }

// It stands in its place before it is created: things find their cell by where they are.
Handle<SceneObject> PlaceObject(const Template& original, Vector3 worldPosition, SceneObject& parent);
inline Handle<SceneObject> PlaceObject(std::string_view id, Vector3 worldPosition, SceneObject& parent) {
    return PlaceObject(Template::Load(ObjectTemplateOf(id)), worldPosition, parent);
}
// On a later frame. `then` does not run when there is no such template or the parent is gone by then.
void PlaceObjectLater(std::string_view id, Vector3 worldPosition, Handle<SceneObject> parent, std::function<void(SceneObject&)> then = {});
