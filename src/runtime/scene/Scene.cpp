#include "runtime/scene/Scene.h"

#include "runtime/base/Log.h"
#include "runtime/base/Text.h"
#include "runtime/scene/Lifecycle.h"
#include "runtime/scene/TreeLoader.h"

namespace {
struct ScenesState {
    std::vector<Scene*> loaded;  // the persistent one first
    Handle<Scene> active;
    Scene* persistent = nullptr;

    ~ScenesState() {
        for (const Scene* scene : std::exchange(loaded, {})) delete scene;
    }
};
PerRun<ScenesState> scenesState;

void Remove(Scene& scene) {
    const std::string name = scene.name;
    const bool isOverlay = scene.IsOverlay();
    while (!scene.Roots().empty()) Lifecycle::Remove(*scene.Roots().back());
    std::erase(scenesState->loaded, &scene);
    delete &scene;
    if (!isOverlay) Routines::SceneHolder().StopAllRoutines();
    Scenes::onUnloaded->Invoke(name);
    if (!scenesState->active) Scenes::onActiveChanged->Invoke();
}

}

void Scenes::FinishLoading(const std::string& name, Mode mode, SceneLoading& loading) {
    std::vector<std::unique_ptr<SceneObject>> roots;
    if (!TryOrLog("Scenes", [&] { roots = TreeLoader::Load("scenes/" + name + ".xml"); })) return;
    if (mode == Mode::Single) {
        const std::vector<Scene*> old = scenesState->loaded;
        for (Scene* scene : old)
            if (scene != scenesState->persistent) Remove(*scene);
    }
    Scene& scene = Make(name);
    scene.isOverlay = mode == Mode::Overlay;
    loading.scene = &scene;
    std::vector<SceneObject*> entering;
    for (auto& root : roots) entering.push_back(root.release());
    scene.Adopt(entering);
}

Scene::~Scene() {
    Invalidate();
    while (!roots.empty()) delete roots.back();
}

SceneObject& Scene::NewObject(std::string objectName) {
    auto* object = new SceneObject(std::move(objectName));
    Adopt(*object);
    return *object;
}

void Scene::Adopt(const std::vector<SceneObject*>& objects) {
    roots.insert(roots.end(), objects.begin(), objects.end());
    Lifecycle::Enter(objects, *this);
}

void Scene::TakeOver(SceneObject& object) {
    if (object.scene == this) return;
    if (object.scene) std::erase(object.scene->roots, &object);
    roots.push_back(&object);
    Lifecycle::Enter({&object}, *this);
}

std::shared_ptr<const SceneLoading> Scenes::Load(std::string_view name, Mode mode, std::function<void(Handle<Scene>)> then) {
    auto loading = std::make_shared<SceneLoading>();
    Routines::DelayInvoke([loading, name = std::string(name), mode, then = std::move(then)] {
        FinishLoading(name, mode, *loading);
        loading->progress = 1;
        loading->isDone = true;
        if (loading->scene) onLoaded->Invoke(name);
        if (then) then(loading->scene);
    });
    return loading;
}

std::shared_ptr<const SceneLoading> Scenes::Unload(Handle<Scene> scene, std::function<void()> then) {
    auto loading = std::make_shared<SceneLoading>();
    Routines::DelayInvoke([loading, scene, then = std::move(then)] {
        if (scene) Remove(*scene);
        loading->progress = 1;
        loading->isDone = true;
        if (then) then();
    });
    return loading;
}

Scene& Scenes::Make(std::string name) {
    auto* scene = new Scene(std::move(name));
    scenesState->loaded.push_back(scene);
    if (!scenesState->active) scenesState->active = scene;
    return *scene;
}

Handle<Scene> Scenes::Find(std::string_view name) {
    for (Scene* scene : scenesState->loaded)
        if (scene->name == name) return scene;
    return {};
}

const std::vector<Scene*>& Scenes::Loaded() { return scenesState->loaded; }

Handle<Scene> Scenes::Active() {
    if (!scenesState->active)
        for (Scene* scene : scenesState->loaded)
            if (scene != scenesState->persistent) return scenesState->active = scene;
    if (!scenesState->active) return &Make("");
    return scenesState->active;
}

void Scenes::SetActive(Handle<Scene> scene) {
    if (scenesState->active == scene) return;
    scenesState->active = scene;
    onActiveChanged->Invoke();
}

void Scenes::MakePersistent(SceneObject& object) {
    if (!scenesState->persistent) {
        scenesState->persistent = new Scene("persistent");
        scenesState->loaded.insert(scenesState->loaded.begin(), scenesState->persistent);
    }
    object.SetParent(nullptr);
    scenesState->persistent->TakeOver(object);
}

bool Scenes::IsPersistent(const SceneObject& object) { return scenesState->persistent && object.GetScene() == scenesState->persistent; }

// "Row" is the name alone; "Row[2]" is the second active object of that name among its siblings.
static bool IsCalled(const SceneObject& object, std::string_view name) {
    if (!name.starts_with(object.name)) return false;
    const std::string_view rest = name.substr(object.name.size());
    if (rest.empty()) return true;
    if (!rest.starts_with('[') || !rest.ends_with(']') || !object.Parent() || !object.IsActive()) return false;
    const auto& siblings = object.Parent()->Children();
    const auto earlier = std::count_if(siblings.begin(), siblings.begin() + object.ChildIndex(),
                                       [&](const SceneObject* other) { return other->name == object.name && other->IsActive(); });
    return ParseInt(rest.substr(1, rest.size() - 2)) == earlier + 1;
}

Handle<SceneObject> Scenes::FindObject(std::string_view path) {
    const std::vector<std::string> names = Split(path, '/');
    Handle<SceneObject> hidden;
    const std::function<Handle<SceneObject>(SceneObject&)> search = [&](SceneObject& object) -> Handle<SceneObject> {
        if (object.IsDestroyed()) return {};
        const SceneObject* at = &object;
        auto part = names.rbegin();
        while (part != names.rend() && at && IsCalled(*at, *part)) ++part, at = at->Parent();
        if (part == names.rend()) {
            if (object.IsActive()) return &object;
            if (!hidden) hidden = &object;
        }
        for (SceneObject* child : object.Children())
            if (Handle<SceneObject> found = search(*child)) return found;
        return {};
    };
    for (const Scene* scene : scenesState->loaded)
        for (SceneObject* root : scene->Roots())
            if (Handle<SceneObject> found = search(*root)) return found;
    return hidden;
}
