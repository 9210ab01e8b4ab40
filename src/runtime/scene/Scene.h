// A scene holds trees of objects, loaded from `scenes/<name>.xml`. Several scenes can be loaded at the same time.
#pragma once

#include "runtime/base/Event.h"
#include "runtime/base/Run.h"
#include "runtime/scene/SceneObject.h"

class Scene final : public Referable {
public:
    explicit Scene(std::string name) : name(std::move(name)) {}
    ~Scene() override;

    const std::string name;
    const std::vector<SceneObject*>& Roots() const { return roots; }
    bool IsOverlay() const { return isOverlay; }
    // Creates an empty object without a parent.
    SceneObject& NewObject(std::string objectName);
    // Adds trees that were built outside of any scene.
    void Adopt(const std::vector<SceneObject*>& objects);
    void Adopt(SceneObject& object) { Adopt(std::vector{&object}); }
    // Moves a root object from another scene to this one.
    void TakeOver(SceneObject& object);

private:
    friend class Lifecycle;
    friend class Scenes;
    friend class SceneObject;
    std::vector<SceneObject*> roots;
    bool isOverlay = false;
};

// The progress of loading or unloading a scene, which always happens on a later frame.
struct SceneLoading {
    float progress = 0;  // 0..1
    bool isDone = false;
    Handle<Scene> scene;  // empty if loading has failed; the reason is in the log, and the old scenes stay
};

class Scenes {
public:
    enum class Mode { Single, Additive, Overlay };
    // Single unloads all other scenes, but keeps persistent objects. Additive keeps the other scenes. Overlay does the
    // same, and unloading the new scene later does not stop the routines of Routines::SceneHolder.
    static std::shared_ptr<const SceneLoading> Load(std::string_view name, Mode mode = Mode::Single,
                                                    std::function<void(Handle<Scene>)> then = {});
    static std::shared_ptr<const SceneLoading> Unload(Handle<Scene> scene, std::function<void()> then = {});
    // Creates an empty scene at once, for tests and tools.
    static Scene& Make(std::string name);

    static Handle<Scene> Find(std::string_view name);
    static const std::vector<Scene*>& Loaded();
    // The scene for new objects without a parent: the first one loaded, unless another one is set.
    static Handle<Scene> Active();
    static void SetActive(Handle<Scene> scene);

    // Moves an object to the persistent scene, which is never unloaded.
    static void MakePersistent(SceneObject& object);

    static inline PerRun<Event<const std::string&>> onLoaded;
    static inline PerRun<Event<const std::string&>> onUnloaded;
    static inline PerRun<Event<>> onActiveChanged;

    // Returns all components of a class or interface in the loaded scenes, always in the same order.
    template<class T> static std::vector<Handle<T>> FindAll(bool withInactive = false);
    template<class T> static Handle<T> FindFirst(bool withInactive = false);
    static bool IsPersistent(const SceneObject& object);
    // Finds an object by the end of its path, such as "UIPlay/Energy/Text". Active ones are preferred.
    static Handle<SceneObject> FindObject(std::string_view path);

private:
    static void FinishLoading(const std::string& name, Mode mode, SceneLoading& loading);
};

template<class T> std::vector<Handle<T>> Scenes::FindAll(bool withInactive) {
    std::vector<Handle<T>> all;
    for (const Scene* scene : Loaded())
        for (const SceneObject* root : scene->Roots())
            for (Handle<T>& found : root->GetAllInChildren<T>(withInactive)) all.push_back(found);
    return all;
}

template<class T> Handle<T> Scenes::FindFirst(bool withInactive) {
    for (const Scene* scene : Loaded())
        for (const SceneObject* root : scene->Roots())
            if (Handle<T> found = root->GetInChildren<T>(withInactive)) return found;
    return {};
}
