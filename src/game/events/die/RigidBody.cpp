#include "game/events/die/RigidBody.h"

#include <btBulletDynamicsCommon.h>

#include "game/events/die/BoxVolume.h"
#include "game/events/die/MeshHolder.h"
#include "game/events/die/Rotation3D.h"

REGISTER(RigidBody)

namespace {
constexpr float stillSpeed = 0.1f;  // a slower body does not count as moving
constexpr float longEnough = 0.3f;  // seconds without movement after which the body counts as at rest; it may stand on an edge for a moment

// Bullet's default pools take megabytes, for thousands of contacts. This world has only one body and a dozen slabs.
btDefaultCollisionConstructionInfo SmallPools() {
    btDefaultCollisionConstructionInfo pools;
    pools.m_defaultMaxPersistentManifoldPoolSize = pools.m_defaultMaxCollisionAlgorithmPoolSize = 64;
    return pools;
}

btVector3 ToBullet(Vector3 v) { return {v.x, v.y, v.z}; }
btQuaternion ToBullet(Quaternion q) { return {q.x, q.y, q.z, q.w}; }
Vector3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
}

struct RigidBody::World {
    struct Obstacle {
        std::string tag;
        btConvexHullShape shape;
        btRigidBody body{btRigidBody::btRigidBodyConstructionInfo(0, nullptr, &shape)};
        bool isTouched = false, wasTouched = false;
    };

    World(const RigidBody& owner, Vector3 size);
    ~World();
    void AddObstacle(const SceneObject& object);
    void Advance(float seconds, float fastestSpin, const Event<const std::string&>& onTouch);
    bool IsOnSomething() const;

    btDefaultCollisionConfiguration configuration{SmallPools()};
    btCollisionDispatcher dispatcher{&configuration};
    btDbvtBroadphase pairs;
    btSequentialImpulseConstraintSolver solver;
    btDiscreteDynamicsWorld space{&dispatcher, &pairs, &solver, &configuration};
    std::vector<std::unique_ptr<Obstacle>> obstacles;
    btBoxShape shape;
    std::unique_ptr<btRigidBody> body;
    float stillFor = 0;
};

RigidBody::World::World(const RigidBody& owner, Vector3 size) : shape(ToBullet(size * 0.5f)) {
    btVector3 inertia;
    shape.calculateLocalInertia(1, inertia);
    btRigidBody::btRigidBodyConstructionInfo how(1, nullptr, &shape, inertia);
    how.m_restitution = owner.bounce;
    how.m_friction = owner.friction;
    how.m_linearDamping = owner.drag;
    how.m_angularDamping = owner.spinDrag;
    body = std::make_unique<btRigidBody>(how);
    body->setActivationState(DISABLE_DEACTIVATION);  // RigidBody itself detects when the body is at rest
    space.setGravity(ToBullet(owner.gravity));
    space.addRigidBody(body.get());
}

RigidBody::World::~World() {
    space.removeRigidBody(body.get());
    for (const auto& obstacle : obstacles) space.removeRigidBody(&obstacle->body);
}

void RigidBody::World::AddObstacle(const SceneObject& object) {
    auto obstacle = std::make_unique<Obstacle>();
    obstacle->tag = object.tag;
    for (const Vector3& corner : object.Get<MeshHolder>()->GetMesh().vertices)
        obstacle->shape.addPoint(ToBullet(Rotation3D::ToWorld(object, corner)), false);
    obstacle->shape.setMargin(0.01f);
    obstacle->shape.recalcLocalAabb();
    obstacle->body.setRestitution(1);  // bounce and friction only depend on the moving body
    obstacle->body.setFriction(1);
    obstacle->body.setUserIndex(int(obstacles.size()));
    space.addRigidBody(&obstacle->body);
    obstacles.push_back(std::move(obstacle));
}

void RigidBody::World::Advance(float seconds, float fastestSpin, const Event<const std::string&>& onTouch) {
    space.stepSimulation(seconds, 0);
    const btScalar spin = body->getAngularVelocity().length();
    if (spin > fastestSpin) body->setAngularVelocity(body->getAngularVelocity() * (fastestSpin / spin));

    for (const auto& obstacle : obstacles) obstacle->wasTouched = std::exchange(obstacle->isTouched, false);
    for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
        const btPersistentManifold& contact = *dispatcher.getManifoldByIndexInternal(i);
        const btCollisionObject* other = contact.getBody0() == body.get() ? contact.getBody1() : contact.getBody0();
        if (contact.getNumContacts()) obstacles[std::size_t(other->getUserIndex())]->isTouched = true;
    }
    for (const auto& obstacle : obstacles)
        if (obstacle->isTouched && !obstacle->wasTouched) onTouch(obstacle->tag);
}

bool RigidBody::World::IsOnSomething() const {
    return std::ranges::any_of(obstacles, [](const auto& obstacle) { return obstacle->isTouched; });
}

RigidBody::RigidBody() = default;
RigidBody::~RigidBody() = default;

void RigidBody::SetGround(Handle<SceneObject> newGround, Vector3 newGravity) {
    ground = newGround;
    gravity = newGravity;
    world.reset();
}

RigidBody::World& RigidBody::GetWorld() {
    if (world) return *world;
    world = std::make_unique<World>(*this, Get<BoxVolume>()->Size());
    if (ground)
        for (const Handle<ConvexCollider>& solid : ground->GetAllInChildren<ConvexCollider>(true)) world->AddObstacle(solid->Object());
    return *world;
}

void RigidBody::Place(Vector3 position, Quaternion turn) {
    World& all = GetWorld();
    all.body->setWorldTransform(btTransform(ToBullet(turn), ToBullet(position)));
    all.body->setInterpolationWorldTransform(all.body->getWorldTransform());
    all.body->setLinearVelocity({0, 0, 0});
    all.body->setAngularVelocity({0, 0, 0});
    all.body->clearForces();
    all.stillFor = 0;
    for (const auto& obstacle : all.obstacles) obstacle->isTouched = false;
}

void RigidBody::Push(Vector3 velocityChange, Vector3 point) {
    GetWorld().body->applyImpulse(ToBullet(velocityChange), ToBullet(point - Position()));  // the mass is 1
}

void RigidBody::Advance(float seconds) {
    World& all = GetWorld();
    // The steps are short, so that even the fastest throw does not pass through the thin ground, and every contact is noticed.
    constexpr int steps = 4;
    for (int i = 0; i < steps; ++i) all.Advance(seconds / steps, fastestSpin, onTouch);
    const bool isStill = all.body->getLinearVelocity().length() < stillSpeed && all.body->getAngularVelocity().length() < stillSpeed;
    all.stillFor = isStill && all.IsOnSomething() ? all.stillFor + seconds : 0;
    if (all.stillFor >= longEnough && !IsFlat()) SlipOff();
}

bool RigidBody::IsSleeping() const { return world && world->stillFor >= longEnough; }

bool RigidBody::IsFlat() const {
    const Vector3 down = Inverse(Turn()) * Normalized(gravity);
    return std::max({std::abs(down.x), std::abs(down.y), std::abs(down.z)}) > 0.999f;
}

// Called when the body leans against the rim of the ground: pushes it towards the middle.
void RigidBody::SlipOff() {
    const Vector3 towardsMiddle = ground->Position() - Position();
    Push(Normalized(towardsMiddle) - Normalized(gravity), Position());
    world->stillFor = 0;
}

Vector3 RigidBody::Position() const { return world ? FromBullet(world->body->getWorldTransform().getOrigin()) : Object().Position(); }

Quaternion RigidBody::Turn() const {
    if (!world) return Rotation3D::Of(Object());
    const btQuaternion turn = world->body->getWorldTransform().getRotation();
    return {turn.x(), turn.y(), turn.z(), turn.w()};
}
