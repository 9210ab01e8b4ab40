#include "game/events/die/RigidBody.h"

#include <btBulletDynamicsCommon.h>

#include "game/events/die/Attitude.h"
#include "game/events/die/MeshHolder.h"
#include "game/events/die/SolidBox.h"

REGISTER(RigidBody)

namespace {
btVector3 ToBullet(Vector3 v) { return {v.x, v.y, v.z}; }
btQuaternion ToBullet(Quaternion q) { return {q.x, q.y, q.z, q.w}; }
Vector3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
}

struct RigidBody::World {
    struct Obstacle {
        std::string tag;
        btConvexHullShape shape;
        btRigidBody body{btRigidBody::btRigidBodyConstructionInfo(0, nullptr, &shape)};
        bool isTouched = false;
    };

    World(const RigidBody& owner, Vector3 size);
    ~World();
    void AddObstacle(const SceneObject& object);
    void Advance(float seconds, float fastestSpin);
    // What the body has begun to touch since the last call.
    std::vector<const Obstacle*> NewTouches();

    btDefaultCollisionConfiguration configuration;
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
    body->setActivationState(DISABLE_DEACTIVATION);  // the owner decides when it lies still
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
        obstacle->shape.addPoint(ToBullet(Attitude::ToWorld(object, corner)), false);
    obstacle->shape.setMargin(0.01f);
    obstacle->shape.recalcLocalAabb();
    obstacle->body.setRestitution(1);  // how it bounces and slides is up to the moving body alone
    obstacle->body.setFriction(1);
    space.addRigidBody(&obstacle->body);
    obstacles.push_back(std::move(obstacle));
}

void RigidBody::World::Advance(float seconds, float fastestSpin) {
    // In steps so short that the fastest throw does not pass through the thin ground.
    constexpr int steps = 4;
    for (int i = 0; i < steps; ++i) {
        space.stepSimulation(seconds / steps, 0);
        const btScalar spin = body->getAngularVelocity().length();
        if (spin > fastestSpin) body->setAngularVelocity(body->getAngularVelocity() * (fastestSpin / spin));
    }
}

std::vector<const RigidBody::World::Obstacle*> RigidBody::World::NewTouches() {
    std::vector<const Obstacle*> fresh;
    std::set<const btCollisionObject*> touched;
    for (int i = 0; i < dispatcher.getNumManifolds(); ++i) {
        const btPersistentManifold& contact = *dispatcher.getManifoldByIndexInternal(i);
        if (contact.getNumContacts()) touched.insert({contact.getBody0(), contact.getBody1()});
    }
    for (const auto& obstacle : obstacles) {
        const bool isTouched = touched.contains(&obstacle->body);
        if (isTouched && !obstacle->isTouched) fresh.push_back(obstacle.get());
        obstacle->isTouched = isTouched;
    }
    return fresh;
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
    world = std::make_unique<World>(*this, Get<SolidBox>()->Size());
    if (ground)
        for (const Handle<SolidMesh>& solid : ground->GetAllInChildren<SolidMesh>(true)) world->AddObstacle(solid->Object());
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
    GetWorld().body->applyImpulse(ToBullet(velocityChange), ToBullet(point - Position()));  // it weighs 1
}

void RigidBody::Advance(float seconds) {
    World& all = GetWorld();
    all.Advance(seconds, fastestSpin);
    for (const World::Obstacle* obstacle : all.NewTouches()) onTouch(obstacle->tag);
    const bool touches = std::ranges::any_of(all.obstacles, [](const auto& obstacle) { return obstacle->isTouched; });
    const bool isStill = all.body->getLinearVelocity().length() < stillSpeed && all.body->getAngularVelocity().length() < stillSpeed;
    all.stillFor = touches && isStill ? all.stillFor + seconds : 0;
}

bool RigidBody::IsSleeping() const {
    constexpr float longEnough = 0.3f;  // it may stand on an edge for a moment
    return world && world->stillFor >= longEnough;
}

Vector3 RigidBody::Position() const { return world ? FromBullet(world->body->getWorldTransform().getOrigin()) : Object().Position(); }

Quaternion RigidBody::Turn() const {
    if (!world) return Attitude::Of(Object());
    const btQuaternion turn = world->body->getWorldTransform().getRotation();
    return {turn.x(), turn.y(), turn.z(), turn.w()};
}
