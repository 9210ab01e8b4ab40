// Scenes: trees of objects, loaded from `scenes/<name>.xml`, one alone or several side by side.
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
    bool IsBeside() const { return isBeside; }
    // An empty new object at the top.
    SceneObject& NewObject(std::string objectName);
    // Takes in trees that were built outside of any scene.
    void Adopt(const std::vector<SceneObject*>& objects);
    void Adopt(SceneObject& object) { Adopt(std::vector{&object}); }
    // Takes a root object over from another scene.
    void TakeOver(SceneObject& object);

private:
    friend class Life;
    friend class Scenes;
    friend class SceneObject;
    std::vector<SceneObject*> roots;
    bool isBeside = false;
};

// A scene that is being loaded or unloaded. Never done inside the call or the same frame.
struct SceneLoading {
    float progress = 0;  // 0..1
    bool isDone = false;
    Handle<Scene> scene;  // empty when it failed; the reason is in the log
};

class Scenes {
public:
    enum class Mode { Single, Additive, Beside };
    // Single: unloads all other scenes; surviving objects stay. Beside: the others go on as if it were not there, so that
    // nothing that waits on Routines::SceneHolder ends with it.
    static std::shared_ptr<const SceneLoading> Load(std::string_view name, Mode mode = Mode::Single,
                                                    std::function<void(Handle<Scene>)> then = {});
    static std::shared_ptr<const SceneLoading> Unload(Handle<Scene> scene, std::function<void()> then = {});
    // An empty scene at once, for tests and tools.
    static Scene& Make(std::string name);

    static Handle<Scene> Find(std::string_view name);
    static const std::vector<Scene*>& Loaded();
    // The one that new objects without a parent go to. The first loaded scene unless set.
    static Handle<Scene> Active();
    static void SetActive(Handle<Scene> scene);

    // Moves an object to the scene that outlives all others.
    static void Survive(SceneObject& object);

    static inline PerRun<Event<const std::string&>> onLoaded;
    static inline PerRun<Event<const std::string&>> onUnloaded;
    static inline PerRun<Event<>> onActiveChanged;

    // All components of a class or interface in the loaded scenes, in stable order.
    template<class T> static std::vector<Handle<T>> FindAll(bool withInactive = false);
    template<class T> static Handle<T> FindFirst(bool withInactive = false);
    static bool IsSurviving(const SceneObject& object);
    // An object by the end of its path: "UIPlay/Energy/Text". Active ones are preferred.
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
