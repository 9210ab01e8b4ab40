#include "runtime/drawing/CullingMask.h"

REGISTER(CullingMask)

static std::string_view CullingLayerOf(const Drawable& drawable) {
    for (const SceneObject* object = &drawable.Object(); object; object = object->Parent())
        if (!object->tag.empty()) return object->tag;
    return drawable.Layer() == SortingLayer::Background ? "Background" : drawable.Layer() == SortingLayer::UI ? "UI" : "Default";
}

bool CullingMask::Shows(const Drawable& drawable) const { return std::ranges::find(layers, CullingLayerOf(drawable)) != layers.end(); }
