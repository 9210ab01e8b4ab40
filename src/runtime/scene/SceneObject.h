// An object in a scene. It has a name, a position, children, and components that define its behaviour. It is active
// only if all its parents are active, too.
#pragma once

#include "runtime/base/Handle.h"
#include "runtime/scene/RectTransform.h"

class Component;
class ComponentType;
class Scene;

// Converts local to world coordinates: rotation, scale and position. Depths (z) are only added.
struct WorldPose {
    float xx = 1, xy = 0, yx = 0, yy = 1;  // the object's x and y axes in the world
    Vector3 position;

    constexpr Vector3 Apply(Vector3 p) const {
        return {position.x + xx * p.x + yx * p.y, position.y + xy * p.x + yy * p.y, position.z + p.z};
    }
    Vector3 ApplyInverse(Vector3 p) const;
    Vector2 Scale() const { return {std::hypot(xx, xy), std::hypot(yx, yy)}; }
    bool operator==(const WorldPose&) const = default;
};

class SceneObject final : public Referable {
public:
    explicit SceneObject(std::string name) : name(std::move(name)) {}
    ~SceneObject() override;

    std::string name;
    std::string tag;  // "MainCamera", or a layer for CullingMask; colliders can check it, too

    // --- Showing and hiding ---
    // Hiding an object stops the routines of all components below, and what they added with SubscribeWhileEnabled. Tweens,
    // named calls and other subscriptions continue.
    void SetActive(bool on);
    bool IsActiveSelf() const { return activeSelf; }
    bool IsActive() const { return active; }

    // --- Tree ---
    enum class Keep { LocalPose, WorldPose };
    SceneObject* Parent() const { return parent; }
    // Without a parent, it becomes a root of the same scene.
    void SetParent(SceneObject* newParent, Keep keep = Keep::WorldPose);
    const std::vector<SceneObject*>& Children() const { return children; }
    SceneObject& Child(std::size_t index) const;
    int ChildIndex() const;
    void SetChildIndex(int index);
    void MoveToFirst() { SetChildIndex(0); }
    void MoveToLast() { SetChildIndex(std::numeric_limits<int>::max()); }
    bool IsBelow(const SceneObject& other) const;  // also true for the same object
    // Finds a direct child by its name, or one further down by a path such as "Panel/Title".
    Handle<SceneObject> Find(std::string_view path) const;
    Scene* GetScene() const { return scene; }

    // --- Place ---
    Vector3 LocalPosition() const;
    void SetLocalPosition(Vector3 position);
    float LocalAngle() const { return angle; }  // in degrees, counterclockwise
    void SetLocalAngle(float degrees);
    Vector2 LocalScale() const { return scale; }
    void SetLocalScale(Vector2 newScale);
    void SetLocalScale(float both) { SetLocalScale(Vector2{both, both}); }
    const WorldPose& World() const;
    Vector3 Position() const { return World().position; }
    void SetPosition(Vector3 worldPosition);

    // --- UI objects ---
    bool HasRect() const { return rect != nullptr; }
    const RectTransform& GetRect() const;
    void SetRect(const RectTransform& newRect);  // makes it a UI object if it was none
    void SetAnchoredPosition(Vector2 position);
    void SetSize(Vector2 size);  // the resulting size; the anchors stay the same
    Vector2 Size() const;        // after the layout
    Rect LocalRect() const;      // relative to the pivot

    // --- Components ---
    template<class T> T& Add();
    Component& Add(const ComponentType& type);
    // Returns the first component of a class or interface, or an empty handle.
    template<class T> Handle<T> Get() const;
    template<class T> Handle<T> GetInParents() const;                            // from this object upwards
    template<class T> Handle<T> GetInChildren(bool withInactive = false) const;  // from this object downwards
    template<class T> std::vector<Handle<T>> GetAllInChildren(bool withInactive = false) const;
    const std::vector<Component*>& Components() const { return components; }

private:
    friend class Lifecycle;
    friend class Scene;
    friend class Copier;
    friend class CopyMap;

    void MarkMoved() const;
    void MarkResized() const;
    void PlaceByAnchors() const;
    Vector2 SizeOfParent() const;
    template<class T, class Visit> bool Walk(bool withInactive, Visit&& visit) const;

    Scene* scene = nullptr;
    SceneObject* parent = nullptr;
    std::vector<SceneObject*> children;
    std::vector<Component*> components;
    bool activeSelf = true;
    bool active = false;

    mutable Vector3 position;
    float angle = 0;
    Vector2 scale{1, 1};
    mutable WorldPose world;
    mutable bool moved = true;

    std::unique_ptr<RectTransform> rect;
    mutable Vector2 rectSize;
    mutable bool resized = true;

    mutable SceneObject* copy = nullptr;  // while it is being copied
};

// Empties the handles at once, and destroys at the end of the frame. A delay, in seconds of game time, postpones both.
void Destroy(Handle<SceneObject> object, float delay = 0);
void Destroy(Handle<Component> component);
inline void Destroy(SceneObject& object, float delay = 0) { Destroy(Handle<SceneObject>(&object), delay); }

#include "runtime/scene/SceneObject.inl"
