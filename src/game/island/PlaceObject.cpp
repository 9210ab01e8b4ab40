#include "game/island/PlaceObject.h"

#include "runtime/scene/Copier.h"

Handle<SceneObject> PlaceObject(const Template& original, Vector3 worldPosition, SceneObject& parent) {
    SceneObject* copy = Copier::Copy(original.Original()).release();
    const Handle<SceneObject> object = copy;
    copy->SetLocalPosition(parent.World().ApplyInverse(worldPosition));
    copy->SetParent(&parent, SceneObject::Keep::LocalPose);
    return object;
}

void PlaceObjectLater(std::string_view id, Vector3 worldPosition, Handle<SceneObject> parent, std::function<void(SceneObject&)> then) {
    Template::Request(ObjectTemplateOf(id), [worldPosition, parent, then = std::move(then)](const Template& found) {
        if (!found || !parent) return;
        const Handle<SceneObject> object = PlaceObject(found, worldPosition, *parent);
        if (object && then) then(*object);
    });
}
