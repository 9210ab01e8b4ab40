// Reuses objects that appear and disappear often, such as flying rewards, instead of creating and destroying them. A reused copy
// gets OnEnabled again, but not OnCreated or OnFirstFrame, so reset its state after Spawn.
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
    // Created on first use from the template `shell/ObjectPool`, which lists the start-up pools.
    static ObjectPool& Get();

    void CreateStartupPools();
    // Searches only the start-up pools, the last one first; empty when there is no such template.
    Template GetTemplateByName(std::string_view name) const;

    void CreatePool(const Template& original, int initialSize);
    // Takes a copy from the template's pool and activates it under `parent`. Creates a new copy if the pool is empty or missing.
    Handle<SceneObject> Spawn(const Template& original, SceneObject* parent = nullptr, Vector3 localPosition = {}, float localAngle = 0);
    // Finds the pool by its template's key or the last part of the key: "ItemProp". Throws when there is no such pool.
    Handle<SceneObject> Spawn(std::string_view name, SceneObject* parent = nullptr, Vector3 localPosition = {}, float localAngle = 0);
    // Returns the object to its pool, or destroys it if it did not come from a pool.
    void Recycle(Handle<SceneObject> object);
    void RecycleAll(const Template& original);
    void RecycleAll();

    bool IsSpawned(Handle<SceneObject> object) const;
    // The unused copies, and the copies in use. Empty when there is no pool.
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
    Handle<SceneObject> store;          // inactive parent of the unused copies
    std::map<std::string, Pool> pools;  // key: the template's key
    DESCRIBE(ObjectPool, Component, startupPoolMode, startupPools, CreateStartupPools)
};
