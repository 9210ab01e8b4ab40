#include "runtime/drawing/Camera.h"

#include "runtime/drawing/Screen.h"
#include "runtime/scene/Scene.h"

REGISTER(Camera)

namespace {
PerRun<std::vector<Handle<Camera>>> cameras;
}

void Camera::OnEnabled() { cameras->emplace_back(this); }

void Camera::OnDisabled() {
    std::erase_if(*cameras, [this](const Handle<Camera>& other) { return !other || other.Peek() == this; });
}

const std::vector<Handle<Camera>>& Camera::All() { return *cameras; }

Handle<Camera> Camera::Main() {
    for (const Handle<Camera>& camera : *cameras)
        if (camera && camera->Object().tag == "MainCamera") return camera;
    return cameras->empty() ? Handle<Camera>() : cameras->front();
}

bool Camera::CanSee(const SceneObject& object) const {
    const Scene* scene = Object().GetScene();
    return object.GetScene() == scene || (Scenes::IsPersistent(object) && Scenes::Active().Peek() == scene);
}

View Camera::GetView() const {
    const Vector2Int screen = Screen::Size();
    const float scale = float(screen.y) / 2 / orthographicSize;
    const Vector2 origin = Vector2{float(screen.x), float(screen.y)} * 0.5f - Object().Position().XY() * scale;
    if (view.scale != scale) return view = {origin, scale};  // whole pixels would make the view tremble while it zooms
    const Vector2 way = origin - view.origin;
    // Half a pixel is rounded to 0. Otherwise the view would jump back and forth.
    view.origin = view.origin + Vector2{std::nearbyint(way.x), std::nearbyint(way.y)};
    return view;
}

Vector2 Camera::WorldToScreen(Vector3 world) const { return GetView().ToScreen(world.XY()); }
Vector3 Camera::ScreenToWorld(Vector2 screen) const { return GetView().FromScreen(screen); }

Rect Camera::VisibleArea() const {
    const Vector2 corner = GetView().FromScreen({});
    const float height = 2 * orthographicSize, width = height * float(Screen::Size().x) / float(Screen::Size().y);
    return {corner.x, corner.y, width, height};
}
