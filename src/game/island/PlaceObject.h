// Each object that can stand on an island has a template `templates/objects/<id>`, such as "r_21", "b_02" or "r_010".
#pragma once

#include "runtime/scene/Template.h"

inline std::string ObjectTemplateOf(std::string_view id) { return "objects/" + std::string(id); }

// Sets the position before OnCreated runs, since objects determine their cell from it.
Handle<SceneObject> PlaceObject(const Template& original, Vector3 worldPosition, SceneObject& parent);
inline Handle<SceneObject> PlaceObject(std::string_view id, Vector3 worldPosition, SceneObject& parent) {
    return PlaceObject(Template::Load(ObjectTemplateOf(id)), worldPosition, parent);
}
// Does the same on a later frame. `then` is not called if there is no such template or the parent has been destroyed by then.
void PlaceObjectLater(std::string_view id, Vector3 worldPosition, Handle<SceneObject> parent, std::function<void(SceneObject&)> then = {});
