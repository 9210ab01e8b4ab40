#include "runtime/scene/Named.h"

#include "runtime/scene/Scene.h"
#include "runtime/tiles/Cells.h"

namespace {
// Finds an object on the island by its name and its cell.
Handle<SceneObject> FindAtCell(std::string_view name, Vector2Int cell) {
    Handle<SceneObject> found;
    const std::function<void(SceneObject&)> search = [&](SceneObject& object) {
        if (found || !object.IsActive() || object.IsDestroyed()) return;
        if (object.name == name && !object.HasRect() && WorldToCell(object.Position().XY()) == cell) found = &object;
        for (SceneObject* child : object.Children()) search(*child);
    };
    for (const Scene* scene : Scenes::Loaded())
        for (SceneObject* root : scene->Roots()) search(*root);
    return found;
}
}

std::optional<Vector2Int> ParseCell(std::string_view name) {
    if (!name.starts_with("at ")) return {};
    const std::vector<std::string> parts = Split(name.substr(3), ',');
    if (parts.size() != 2) return {};
    const auto x = ParseInt(Trim(parts[0])), y = ParseInt(Trim(parts[1]));
    if (!x || !y) return {};
    return Vector2Int{int(*x), int(*y)};
}

Handle<SceneObject> FindByName(std::string_view name) {
    if (const std::size_t at = name.rfind(" at "); at != std::string_view::npos)
        if (const auto cell = ParseCell(name.substr(at + 1))) return FindAtCell(name.substr(0, at), *cell);
    return Scenes::FindObject(name);
}

Handle<SceneObject> FindOrMake(std::string_view name) {
    if (const Handle<SceneObject> found = FindByName(name)) return found;
    if (const auto cell = ParseCell(name)) {
        SceneObject& mark = Scenes::Active()->NewObject(std::string(name));
        mark.SetPosition(CellCenterToWorld(*cell));
        return &mark;
    }
    const std::size_t slash = name.find('/');
    const ComponentType* type = ComponentType::Find(name.substr(0, slash));
    const Handle<Component> instance = type && type->instance ? type->instance() : Handle<Component>();
    if (!instance) return {};
    return slash == std::string_view::npos ? &instance->Object() : instance->Object().Find(name.substr(slash + 1));
}
