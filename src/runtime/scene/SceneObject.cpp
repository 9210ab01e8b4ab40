#include "runtime/scene/SceneObject.h"

#include <numbers>

#include "runtime/scene/Lifecycle.h"
#include "runtime/scene/Scene.h"

Vector3 WorldPose::ApplyInverse(Vector3 p) const {
    const float determinant = xx * yy - xy * yx;
    if (determinant == 0) return {0, 0, p.z - position.z};
    const float x = p.x - position.x, y = p.y - position.y;
    return {(yy * x - yx * y) / determinant, (xx * y - xy * x) / determinant, p.z - position.z};
}

SceneObject::~SceneObject() {
    for (SceneObject* child : std::exchange(children, {})) {
        child->parent = nullptr;
        child->scene = nullptr;
        delete child;
    }
    for (Component* component : std::exchange(components, {})) delete component;
    if (parent) std::erase(parent->children, this);
    else if (scene) std::erase(scene->roots, this);
}

void SceneObject::SetActive(bool on) {
    if (activeSelf == on) return;
    activeSelf = on;
    Lifecycle::Refresh(*this);
}

void SceneObject::SetParent(SceneObject* newParent, Keep keep) {
    if (newParent && newParent->IsBelow(*this)) throw GameError("'" + name + "' cannot become its own child");
    const WorldPose old = World();
    if (parent) std::erase(parent->children, this);
    else if (scene) std::erase(scene->roots, this);
    Scene* newScene = newParent ? newParent->scene : scene;
    parent = newParent;
    if (parent) parent->children.push_back(this);
    else if (scene) scene->roots.push_back(this);
    MarkResized();
    if (keep == Keep::WorldPose) {
        const Vector2 outer = parent ? parent->World().Scale() : Vector2{1, 1};
        const Vector2 wanted = old.Scale();
        const float outerAngle = parent ? std::atan2(parent->World().xy, parent->World().xx) : 0;
        angle = (std::atan2(old.xy, old.xx) - outerAngle) * 180 / std::numbers::pi_v<float>;
        scale = {outer.x ? wanted.x / outer.x : scale.x, outer.y ? wanted.y / outer.y : scale.y};
        MarkMoved();
        SetPosition(old.position);
    }
    if (newScene && newScene != scene) Lifecycle::Enter({this}, *newScene);
    Lifecycle::Refresh(*this);
}

SceneObject& SceneObject::Child(std::size_t index) const {
    if (index >= children.size()) throw GameError("'" + name + "' has no child " + std::to_string(index));
    return *children[index];
}

int SceneObject::ChildIndex() const {
    const auto& siblings = parent ? parent->children : scene ? scene->roots : children;
    const auto found = std::find(siblings.begin(), siblings.end(), this);
    return found == siblings.end() ? 0 : int(found - siblings.begin());
}

void SceneObject::SetChildIndex(int index) {
    if (!parent && !scene) return;
    auto& siblings = parent ? parent->children : scene->roots;
    std::erase(siblings, this);
    siblings.insert(siblings.begin() + std::clamp<std::ptrdiff_t>(index, 0, std::ptrdiff_t(siblings.size())), this);
}

bool SceneObject::IsBelow(const SceneObject& other) const {
    for (const SceneObject* object = this; object; object = object->parent)
        if (object == &other) return true;
    return false;
}

Handle<SceneObject> SceneObject::Find(std::string_view path) const {
    const std::size_t slash = path.find('/');
    const std::string_view first = path.substr(0, slash);
    for (SceneObject* child : children) {
        if (child->name != first || child->IsDestroyed()) continue;
        if (slash == std::string_view::npos) return child;
        if (Handle<SceneObject> found = child->Find(path.substr(slash + 1))) return found;
    }
    return {};
}

// --- Place ---

// If an object is marked, everything below it is marked, too, so marking can stop there.
void SceneObject::MarkMoved() const {
    if (moved) return;
    moved = true;
    for (const SceneObject* child : children) child->MarkMoved();
}

void SceneObject::MarkResized() const {
    MarkMoved();
    if (resized) return;
    resized = true;
    for (const SceneObject* child : children)
        if (child->rect) child->MarkResized();
}

Vector3 SceneObject::LocalPosition() const {
    if (rect) PlaceByAnchors();
    return position;
}

void SceneObject::SetLocalPosition(Vector3 newPosition) {
    if (rect) PlaceByAnchors();
    if (newPosition == position) return;
    if (rect) rect->position = rect->position + newPosition.XY() - position.XY();
    position = newPosition;
    MarkMoved();
}

void SceneObject::SetLocalAngle(float degrees) {
    if (degrees == angle) return;
    angle = degrees;
    MarkMoved();
}

void SceneObject::SetLocalScale(Vector2 newScale) {
    if (newScale == scale) return;
    scale = newScale;
    MarkMoved();
}

const WorldPose& SceneObject::World() const {
    if (rect) PlaceByAnchors();
    if (!moved) return world;
    float cosine = 1, sine = 0;
    if (angle != 0) {
        const float radians = angle * std::numbers::pi_v<float> / 180;
        cosine = std::cos(radians);
        sine = std::sin(radians);
    }
    const WorldPose own{cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, position};
    if (parent) {
        const WorldPose& outer = parent->World();
        world.xx = outer.xx * own.xx + outer.yx * own.xy;
        world.xy = outer.xy * own.xx + outer.yy * own.xy;
        world.yx = outer.xx * own.yx + outer.yx * own.yy;
        world.yy = outer.xy * own.yx + outer.yy * own.yy;
        world.position = outer.Apply(own.position);
    } else world = own;
    moved = false;
    return world;
}

void SceneObject::SetPosition(Vector3 worldPosition) {
    SetLocalPosition(parent ? parent->World().ApplyInverse(worldPosition) : worldPosition);
}

// --- UI objects ---

const RectTransform& SceneObject::GetRect() const {
    if (!rect) throw GameError("'" + name + "' is not a UI object");
    return *rect;
}

void SceneObject::SetRect(const RectTransform& newRect) {
    if (!rect) rect = std::make_unique<RectTransform>();
    else if (*rect == newRect) return;
    *rect = newRect;
    MarkResized();
}

void SceneObject::SetAnchoredPosition(Vector2 newPosition) {
    RectTransform changed = GetRect();
    changed.position = newPosition;
    SetRect(changed);
}

Vector2 SceneObject::SizeOfParent() const { return parent && parent->rect ? parent->Size() : Vector2{}; }

void SceneObject::SetSize(Vector2 size) {
    RectTransform changed = GetRect();
    changed.size = size - (changed.anchorMax - changed.anchorMin) * SizeOfParent();
    SetRect(changed);
}

Vector2 SceneObject::Size() const {
    if (!rect) return {};
    PlaceByAnchors();
    return rectSize;
}

Rect SceneObject::LocalRect() const {
    const Vector2 size = Size();
    return rect ? Rect{-rect->pivot.x * size.x, -rect->pivot.y * size.y, size.x, size.y} : Rect{};
}

void SceneObject::PlaceByAnchors() const {
    if (!resized) return;
    resized = false;
    const Vector2 outer = SizeOfParent();
    rectSize = (rect->anchorMax - rect->anchorMin) * outer + rect->size;
    const Vector2 corner = parent && parent->rect ? Vector2{} - parent->rect->pivot * outer : Vector2{};
    const Vector2 anchor = rect->anchorMin + (rect->anchorMax - rect->anchorMin) * rect->pivot;
    position = Vector3(corner + anchor * outer + rect->position, position.z);
}

// --- Components ---

Component& SceneObject::Add(const ComponentType& type) {
    Component* component = type.Create();
    if (!component) throw GameError(std::string(type.name) + " is abstract");
    component->object = this;
    components.push_back(component);
    if (active) Lifecycle::Refresh(*component);
    return *component;
}

void Destroy(Handle<SceneObject> object, float delay) {
    if (object) Lifecycle::ScheduleDestruction(*object, delay);
}

void Destroy(Handle<Component> component) {
    if (component) Lifecycle::ScheduleDestruction(*component);
}

void Component::SetEnabled(bool on) {
    if (std::exchange(enabled, on) != on && object->IsActive()) Lifecycle::Refresh(*this);
}

bool Component::IsActive() const { return enabled && object->IsActive(); }
