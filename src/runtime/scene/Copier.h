// Copies a tree of objects: fields are copied, references inside the tree lead to the copies.
#pragma once

#include "runtime/scene/SceneObject.h"

class Copier {
public:
    // The copy stands alone, in no scene, with nothing created.
    static std::unique_ptr<SceneObject> Copy(const SceneObject& original);

private:
    friend class CopyMap;
    static SceneObject* CopyTree(const SceneObject& original, std::vector<std::pair<const Component*, Component*>>& pairs);
    static void Forget(const SceneObject& original);
};
