/*
 * Duplicates an object tree in two passes: CopyTree builds the objects with blank components, then
 * Copy fills in the component fields. Between the passes each copied original points to its twin
 * through its `copy` member, which CopyMap reads to redirect references. Forget clears these marks
 * at the end, so they are only meaningful during a copy.
 */
#include "runtime/scene/Copier.h"

std::unique_ptr<SceneObject> Copier::Copy(const SceneObject& original) {
    std::vector<std::pair<const Component*, Component*>> pairs;
    std::unique_ptr<SceneObject> copy(CopyTree(original, pairs));
    // Fields wait until the whole tree is built, because a component may refer to an object that
    // comes later in the tree, and CopyOf would still return the original for it.
    for (const auto& [from, to] : pairs)
        for (const auto& field : from->Type().fields) {
            field->Copy(*from, *to);
            field->RemapCopy(*to);
        }
    // Without this, a later copy of another tree that refers to this one would be led to the old
    // twins.
    Forget(original);
    return copy;
}

SceneObject* Copier::CopyTree(const SceneObject& original, std::vector<std::pair<const Component*, Component*>>& pairs) {
    auto* copy = new SceneObject(original.name);
    original.copy = copy;
    copy->tag = original.tag;
    copy->activeSelf = original.activeSelf;
    copy->position = original.position;
    copy->angle = original.angle;
    copy->scale = original.scale;
    if (original.rect) copy->rect = std::make_unique<RectTransform>(*original.rect);
    copy->components.reserve(original.components.size());
    for (const Component* component : original.components) {
        if (component->IsDestroyed()) continue;
        // This only constructs the component. Its OnCreated follows when the copy enters a scene.
        Component* twin = component->Type().Create();
        twin->object = copy;
        twin->enabled = component->enabled;
        copy->components.push_back(twin);
        pairs.emplace_back(component, twin);
    }
    copy->children.reserve(original.children.size());
    for (const SceneObject* child : original.children) {
        if (child->IsDestroyed()) continue;
        SceneObject* twin = CopyTree(*child, pairs);
        twin->parent = copy;
        copy->children.push_back(twin);
    }
    return copy;
}

void Copier::Forget(const SceneObject& original) {
    original.copy = nullptr;
    for (const SceneObject* child : original.children) Forget(*child);
}

SceneObject* CopyMap::CopyOf(SceneObject* original) { return original->copy ? original->copy : original; }

// Finds the twin by position, counting only components that CopyTree did not skip. With A, a
// destroyed B and C, the original C is third but its twin has index 1.
Component* CopyMap::CopyOf(Component* original) {
    const SceneObject& owner = original->Object();
    if (!owner.copy) return original;
    // The copy has the same components, except those that are gone.
    std::size_t index = 0;
    for (const Component* component : owner.Components()) {
        if (component == original) return owner.copy->Components()[index];
        if (!component->IsDestroyed()) ++index;
    }
    return original;
}
