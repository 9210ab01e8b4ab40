/*
 * Reuses scene objects by keeping, for each template key, a queue of idle copies and a list of
 * spawned ones. Spawn moves a copy from the first to the second, and Recycle moves it back under
 * the inactive store. Templates without a pool work too: Spawn creates a plain copy, and Recycle
 * destroys it. Handles can outlive their objects, so both lists may hold dead ones, which are
 * skipped or removed on use.
 */
#include "game/shell/ObjectPool.h"

REGISTER(ObjectPool)

namespace {
bool HasName(const Template& original, std::string_view name) {
    // Accepts the full key or its last part: "Coin" matches "effects/Coin" but not
    // "effects/BigCoin".
    return original.Key() == name || original.Key().ends_with("/" + std::string(name));
}

template<class List> std::vector<Handle<SceneObject>> WithoutDestroyed(const List& objects) {
    std::vector<Handle<SceneObject>> living;
    std::ranges::copy_if(objects, std::back_inserter(living), [](const Handle<SceneObject>& object) { return bool(object); });
    return living;
}
}

ObjectPool& ObjectPool::Get() {
    // Instantiating runs OnCreated, which registers the instance that the next line returns.
    if (!Instance()) Instantiate(Template::Load("shell/ObjectPool"));
    return *Instance();
}

void ObjectPool::OnCreated() {
    Register(this);
    Scenes::MakePersistent(Object());
    // The store must exist before any pool is created, because NewCopy places its copies under it.
    store = &Object().GetScene()->NewObject("Pooled");
    store->SetParent(&Object());
    store->SetActive(false);
    if (startupPoolMode == StartupPoolMode::WhenCreated) CreateStartupPools();
}

void ObjectPool::OnFirstFrame() {
    if (startupPoolMode == StartupPoolMode::FirstFrame) CreateStartupPools();
}

void ObjectPool::CreateStartupPools() {
    for (const StartupPool& pool : startupPools) CreatePool(pool.original, pool.size);
}

Template ObjectPool::GetTemplateByName(std::string_view name) const {
    // Searched from the end, so the last of several startup pools with a matching name wins.
    for (auto pool = startupPools.rbegin(); pool != startupPools.rend(); ++pool)
        if (HasName(pool->original, name)) return pool->original;
    return {};
}

void ObjectPool::CreatePool(const Template& original, int initialSize) {
    // An existing pool stays as it is, even if another size is asked for.
    if (!original || pools.contains(original.Key())) return;
    Pool pool{original, {}, {}};
    // A size of 0 gives an empty pool, which is still useful: Spawn adds copies on demand and
    // Recycle keeps them.
    for (int i = 0; i < initialSize; ++i) pool.idle.push_back(NewCopy(original));
    pools.emplace(original.Key(), std::move(pool));
}

Handle<SceneObject> ObjectPool::NewCopy(const Template& original) {
    const Handle<SceneObject> copy = Instantiate(original, &*store);
    // Inactive in its own right and not only through the store, so that leaving the store does not
    // activate it before Spawn has set its pose.
    copy->SetActive(false);
    return copy;
}

Handle<SceneObject> ObjectPool::Spawn(const Template& original, SceneObject* parent, Vector3 localPosition, float localAngle) {
    Handle<SceneObject> object;
    if (const auto found = pools.find(original.Key()); found != pools.end()) {
        Pool& pool = found->second;
        std::erase_if(pool.spawned, [](const auto& spawned) { return !spawned; });  // destroyed together with their scene
        // Takes the copy that has been idle longest and drops handles whose object has been
        // destroyed. A new copy is made only when no living one is left.
        while (!object && !pool.idle.empty()) {
            object = pool.idle.front();
            pool.idle.pop_front();
        }
        if (!object) object = NewCopy(original);
        pool.spawned.push_back(object);
    } else object = NewCopy(original);
    object->SetParent(parent, SceneObject::Keep::LocalPose);
    // The store belongs to a persistent object. An object without a parent is handed to the active
    // scene, so that it belongs there.
    if (!parent) Scenes::Active()->TakeOver(*object);
    object->SetLocalPosition(localPosition);
    object->SetLocalAngle(localAngle);
    // Position, angle and scale are set anew because a reused copy still has those of its last
    // use. Other state is not reset here.
    object->SetLocalScale(1);
    // Comes last, so that the object becomes active with its final parent and pose.
    object->SetActive(true);
    return object;
}

Handle<SceneObject> ObjectPool::Spawn(std::string_view name, SceneObject* parent, Vector3 localPosition, float localAngle) {
    return Spawn(Require(name), parent, localPosition, localAngle);
}

void ObjectPool::Recycle(Handle<SceneObject> object) {
    if (!object) return;
    for (auto& [key, pool] : pools)
        if (std::erase(pool.spawned, object)) {
            object->SetActive(false);
            object->SetParent(&*store, SceneObject::Keep::LocalPose);
            pool.idle.push_back(object);
            // Leaves at once, as an object is spawned from one pool at most.
            return;
        }
    // Reached by objects that no pool lists as spawned, which includes one that was already
    // recycled. Spawn later skips the dead handle this leaves in the idle queue.
    Destroy(object);
}

void ObjectPool::RecycleAll(const Template& original) {
    // GetSpawned returns a copy of the list, which is needed because Recycle removes entries from
    // the original during the loop.
    for (const Handle<SceneObject>& object : GetSpawned(original)) Recycle(object);
}

void ObjectPool::RecycleAll() {
    // Recycling changes the lists inside the pools but adds or removes no pool, so the map can be
    // iterated meanwhile.
    for (const auto& [key, pool] : pools) RecycleAll(pool.original);
}

bool ObjectPool::IsSpawned(Handle<SceneObject> object) const {
    return object && std::ranges::any_of(pools, [&](const auto& entry) { return std::ranges::count(entry.second.spawned, object) > 0; });
}

std::vector<Handle<SceneObject>> ObjectPool::GetPooled(const Template& original) const {
    const auto found = pools.find(original.Key());
    return found == pools.end() ? std::vector<Handle<SceneObject>>() : WithoutDestroyed(found->second.idle);
}

std::vector<Handle<SceneObject>> ObjectPool::GetSpawned(const Template& original) const {
    const auto found = pools.find(original.Key());
    return found == pools.end() ? std::vector<Handle<SceneObject>>() : WithoutDestroyed(found->second.spawned);
}

int ObjectPool::CountAllPooled() const {
    int count = 0;
    for (const auto& [key, pool] : pools) count += int(WithoutDestroyed(pool.idle).size());
    return count;
}

Template ObjectPool::Require(std::string_view name) const {
    // Startup pools come first, then those created later by CreatePool. An unknown name throws,
    // unlike in GetTemplateByName, which returns an empty template.
    if (const Template original = GetTemplateByName(name)) return original;
    for (const auto& [key, pool] : pools)
        if (HasName(pool.original, name)) return pool.original;
    throw WrongValueError("there is no pool for " + std::string(name));
}
