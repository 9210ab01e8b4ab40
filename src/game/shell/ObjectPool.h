// Things that come and go all the time, such as flying rewards, are kept for the next time instead of being made anew.
#pragma once

#include "runtime/scene/Singleton.h"
#include "runtime/scene/Template.h"

struct StartupPool {
    int size = 0;
    Template original;
    FIELDS(StartupPool, size, original)
};

enum class StartupPoolMode { WhenCreated, FirstFrame, CallManually };
ENUM_NAMES(StartupPoolMode, WhenCreated, FirstFrame, CallManually)

class ObjectPool : public Component, public Singleton<ObjectPool> {
public:
    // Made from `shell/ObjectPool`, which lists what is pooled from the start, when there is none yet.
    static ObjectPool& Get();

    void CreateStartupPools();
    // Of the last start-up pool of that name; empty when there is none.
    Template GetTemplateByName(std::string_view name) const;

    void CreatePool(const Template& original, int initialSize);
    // Shown, and placed in its parent. Without a pool it is simply made anew.
    Handle<SceneObject> Spawn(const Template& original, SceneObject* parent = nullptr, Vector3 localPosition = {}, float localAngle = 0);
    // From a pool by its template's key, or the last part of it: "ItemProp".
    Handle<SceneObject> Spawn(std::string_view name, SceneObject* parent = nullptr, Vector3 localPosition = {}, float localAngle = 0);
    // Back into its pool; destroyed if it came from none.
    void Recycle(Handle<SceneObject> object);
    void RecycleAll(const Template& original);
    void RecycleAll();

    bool IsSpawned(Handle<SceneObject> object) const;
    // The copies that wait, and those in use; none without a pool.
    std::vector<Handle<SceneObject>> GetPooled(const Template& original) const;
    std::vector<Handle<SceneObject>> GetSpawned(const Template& original) const;
    int CountPooled(std::string_view name) const { return int(GetPooled(Require(name)).size()); }
    int CountSpawned(std::string_view name) const { return int(GetSpawned(Require(name)).size()); }
    int CountAllPooled() const;

    void OnCreated() override;
    void OnFirstFrame() override;

private:
    struct Pool {
        Template original;
        std::deque<Handle<SceneObject>> idle;
        std::vector<Handle<SceneObject>> spawned;
    };
    Template Require(std::string_view name) const;
    Handle<SceneObject> NewCopy(const Template& original);

    StartupPoolMode startupPoolMode = StartupPoolMode::WhenCreated;
    std::vector<StartupPool> startupPools;
    Handle<SceneObject> store;          // hidden, so that what waits in it sleeps
    std::map<std::string, Pool> pools;  // by their template's key
    DESCRIBE(ObjectPool, Component, startupPoolMode, startupPools, CreateStartupPools)
};
