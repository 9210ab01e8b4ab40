#include "runtime/scene/Component.h"

template<class T> Handle<T> Component::Get() const { return object->Get<T>(); }

template<class T> T& SceneObject::Add() { return static_cast<T&>(Add(T::StaticType())); }

template<class T> Handle<T> SceneObject::Get() const {
    for (Component* component : components)
        if (!component->IsDestroyed())
            if (T* found = dynamic_cast<T*>(component)) return found;
    return {};
}

template<class T> Handle<T> SceneObject::GetInParents() const {
    for (const SceneObject* object = this; object; object = object->parent)
        if (Handle<T> found = object->Get<T>()) return found;
    return {};
}

// Visits matching components, parents before children, until `visit` returns true.
template<class T, class Visit> bool SceneObject::Walk(bool withInactive, Visit&& visit) const {
    if (IsDestroyed() || (!withInactive && !active)) return false;
    for (Component* component : components)
        if (!component->IsDestroyed())
            if (T* found = dynamic_cast<T*>(component); found && visit(found)) return true;
    for (const SceneObject* child : children)
        if (child->Walk<T>(withInactive, visit)) return true;
    return false;
}

template<class T> Handle<T> SceneObject::GetInChildren(bool withInactive) const {
    Handle<T> first;
    Walk<T>(withInactive, [&](T* found) { return first = found, true; });
    return first;
}

template<class T> std::vector<Handle<T>> SceneObject::GetAllInChildren(bool withInactive) const {
    std::vector<Handle<T>> all;
    Walk<T>(withInactive, [&](T* found) { return all.push_back(found), false; });
    return all;
}
