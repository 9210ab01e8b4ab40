// Copies a tree of objects. References between objects of the tree lead to the copies.
#pragma once

#include "runtime/scene/SceneObject.h"

class Copier {
public:
    // The copy has no parent and no scene, and its components are not created yet.
    static std::unique_ptr<SceneObject> Copy(const SceneObject& original);

private:
    friend class CopyMap;
    static SceneObject* CopyTree(const SceneObject& original, std::vector<std::pair<const Component*, Component*>>& pairs);
    static void Forget(const SceneObject& original);
};
