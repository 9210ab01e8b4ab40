#include "game/shell/ObjectPool.h"

REGISTER(ObjectPool)

ObjectPool& ObjectPool::Get() {
    if (!Instance()) Instantiate(Template::Load("shell/ObjectPool"));
    return *Instance();
}

void ObjectPool::OnCreated() {
    Register(this);
    Scenes::Survive(Object());
    store = &Object().GetScene()->NewObject("Pooled");
    store->SetParent(&Object());
    store->SetActive(false);
    for (const StartupPool& pool : startupPools) CreatePool(pool.original, pool.size);
}

void ObjectPool::CreatePool(const Template& original, int initialSize) {
    if (Find(original.Key())) return;
    Pool pool{original, {}, {}};
    for (int i = 0; i < initialSize; ++i) pool.idle.push_back(NewCopy(original));
    pools.push_back(std::move(pool));
}

Handle<SceneObject> ObjectPool::NewCopy(const Template& original) {
    const Handle<SceneObject> copy = Instantiate(original, &*store);
    copy->SetActive(false);
    return copy;
}

Handle<SceneObject> ObjectPool::Spawn(const Template& original, SceneObject* parent, Vector3 localPosition, float localAngle) {
    Handle<SceneObject> object;
    if (Pool* pool = Find(original.Key())) {
        std::erase_if(pool->spawned, [](const auto& spawned) { return !spawned; });  // gone with their scene
        while (!object && !pool->idle.empty()) {
            object = pool->idle.front();
            pool->idle.pop_front();
        }
        if (!object) object = NewCopy(original);
        pool->spawned.push_back(object);
    } else object = NewCopy(original);
    object->SetParent(parent, SceneObject::Keep::LocalPose);
    if (!parent) Scenes::Active()->TakeOver(*object);
    object->SetLocalPosition(localPosition);
    object->SetLocalAngle(localAngle);
    object->SetLocalScale(1);
    object->SetActive(true);
    return object;
}

Handle<SceneObject> ObjectPool::Spawn(std::string_view name, SceneObject* parent, Vector3 localPosition, float localAngle) {
    return Spawn(Require(name).original, parent, localPosition, localAngle);
}

void ObjectPool::Recycle(Handle<SceneObject> object) {
    if (!object) return;
    for (Pool& pool : pools)
        if (std::erase(pool.spawned, object)) {
            object->SetActive(false);
            object->SetParent(&*store, SceneObject::Keep::LocalPose);
            pool.idle.push_back(object);
            return;
        }
    Destroy(object);
}

void ObjectPool::RecycleAll() {
    for (Pool& pool : pools)
        for (const Handle<SceneObject>& object : std::vector(pool.spawned)) Recycle(object);
}

ObjectPool::Pool* ObjectPool::Find(std::string_view name) {
    for (Pool& pool : pools) {
        const std::string& key = pool.original.Key();
        if (key == name || key.ends_with("/" + std::string(name))) return &pool;
    }
    return nullptr;
}

const ObjectPool::Pool& ObjectPool::Require(std::string_view name) const {
    if (const Pool* pool = const_cast<ObjectPool*>(this)->Find(name)) return *pool;
    throw WrongValueError("nothing called " + std::string(name) + " is pooled");
}

int ObjectPool::CountPooled(std::string_view name) const { return int(Require(name).idle.size()); }
int ObjectPool::CountSpawned(std::string_view name) const { return int(Require(name).spawned.size()); }
