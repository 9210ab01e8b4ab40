#include "runtime/scene/Collider.h"

#include "runtime/base/Frame.h"
#include "runtime/base/Run.h"
#include "runtime/scene/Scene.h"

REGISTER(Collider)
REGISTER(BoxCollider)
REGISTER(PolygonCollider)

namespace {
struct Contact {
    Handle<Collider> a, b;
};

bool Listens(const Collider& collider) { return bool(collider.Get<IContactListener>()); }

bool ContainsPoint(const std::vector<Vector2>& outline, Vector2 p) {
    bool inside = false;
    for (std::size_t i = 0, last = outline.size() - 1; i < outline.size(); last = i++) {
        const Vector2 a = outline[i], b = outline[last];
        if ((a.y > p.y) != (b.y > p.y) && p.x < (b.x - a.x) * (p.y - a.y) / (b.y - a.y) + a.x) inside = !inside;
    }
    return inside;
}

bool Cross(Vector2 a, Vector2 b, Vector2 c, Vector2 d) {
    const auto side = [](Vector2 from, Vector2 to, Vector2 p) {
        return (to.x - from.x) * (p.y - from.y) - (to.y - from.y) * (p.x - from.x) > 0;
    };
    return side(a, b, c) != side(a, b, d) && side(c, d, a) != side(c, d, b);
}

class World {
public:
    std::vector<Handle<Collider>> colliders;
    std::vector<Handle<Collider>> newcomers;  // not sorted yet, because their objects may still get components
    // Separate lists of the few colliders that can take part in a contact.
    std::vector<Handle<Collider>> movers, listeners;

    World() {
        frameSubscription = Frame::On(Frame::Contacts).Listen([this] { FindContacts(); });
    }

private:
    void SortNewcomers() {
        for (const Handle<Collider>& collider : newcomers) {
            if (collider && collider->Moves()) movers.push_back(collider);
            if (collider && Listens(*collider)) listeners.push_back(collider);
        }
        newcomers.clear();
    }

    void FindContacts() {
        SortNewcomers();
        std::vector<Contact> now;
        for (const Handle<Collider>& listener : listeners) {
            if (!listener) continue;
            for (const Handle<Collider>& other : listener->Moves() ? colliders : movers) {
                if (!other || other == listener || (other.Peek() < listener.Peek() && Listens(*other))) continue;
                if (listener->Overlaps(*other)) now.push_back({listener, other});
            }
        }
        const std::vector<Contact> before = std::exchange(contacts, now);
        const auto has = [](const std::vector<Contact>& list, const Contact& contact) {
            return std::any_of(list.begin(), list.end(),
                               [&](const Contact& other) { return other.a == contact.a && other.b == contact.b; });
        };
        for (const Contact& contact : before)
            if (!has(now, contact)) Tell(contact, false);
        for (const Contact& contact : now)
            if (!has(before, contact)) Tell(contact, true);
    }

    static void Tell(const Contact& contact, bool begins) {
        for (const auto& [own, other] : {std::pair(contact.a, contact.b), std::pair(contact.b, contact.a)}) {
            if (!own || (begins && (!other || !own->IsActive() || !other->IsActive()))) continue;
            const Handle<IContactListener> listener = own->Get<IContactListener>();
            if (!listener) continue;
            try {
                if (begins) listener->OnContactBegin(*other);
                else listener->OnContactEnd(other);
            } catch (...) {
                LogException("Contact of " + own->Object().name);
            }
        }
    }

    std::vector<Contact> contacts;
    Subscription frameSubscription;
};
PerRun<World> world;
}

void Collider::OnEnabled() {
    world->colliders.emplace_back(this);
    world->newcomers.emplace_back(this);
}

void Collider::OnDisabled() {
    for (auto* list : {&world->colliders, &world->newcomers, &world->movers, &world->listeners})
        std::erase_if(*list, [this](const Handle<Collider>& entry) { return !entry || entry.Peek() == this; });
}

std::vector<Handle<Collider>> Collider::At(Vector2 worldPoint, const Scene* onlyIn) {
    std::vector<std::pair<float, Handle<Collider>>> found;
    for (const Handle<Collider>& collider : world->colliders) {
        if (!collider || (onlyIn && collider->Object().GetScene() != onlyIn) || !collider->Contains(worldPoint)) continue;
        const Vector3 place = collider->Object().Position();
        found.emplace_back(place.y - 0.01f * place.x, collider);
    }
    std::stable_sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return a.first < b.first; });
    std::vector<Handle<Collider>> ordered;
    for (auto& entry : found) ordered.push_back(std::move(entry.second));
    return ordered;
}

bool Collider::Overlaps(const Collider& other) const {
    const std::vector<Vector2> a = Outline(), b = other.Outline();
    if (a.size() < 3 || b.size() < 3) return false;
    if (ContainsPoint(b, a.front()) || ContainsPoint(a, b.front())) return true;
    for (std::size_t i = 0; i < a.size(); ++i)
        for (std::size_t j = 0; j < b.size(); ++j)
            if (Cross(a[i], a[(i + 1) % a.size()], b[j], b[(j + 1) % b.size()])) return true;
    return false;
}

bool BoxCollider::Contains(Vector2 worldPoint) const {
    const Vector3 p = Object().World().ApplyInverse(worldPoint);
    return std::abs(p.x - offset.x) <= size.x / 2 && std::abs(p.y - offset.y) <= size.y / 2;
}

std::vector<Vector2> BoxCollider::Outline() const {
    const WorldPose& pose = Object().World();
    std::vector<Vector2> corners;
    for (const Vector2 side : {Vector2{-0.5f, -0.5f}, {0.5f, -0.5f}, {0.5f, 0.5f}, {-0.5f, 0.5f}})
        corners.push_back(pose.Apply(offset + side * size).XY());
    return corners;
}

bool PolygonCollider::Contains(Vector2 worldPoint) const {
    const std::vector<Vector2> outline = Outline();
    return outline.size() >= 3 && ContainsPoint(outline, worldPoint);
}

std::vector<Vector2> PolygonCollider::Outline() const {
    const WorldPose& pose = Object().World();
    std::vector<Vector2> corners;
    for (std::size_t i = 0; i + 1 < points.size(); i += 2) corners.push_back(pose.Apply({points[i], points[i + 1], 0}).XY());
    return corners;
}

void PolygonCollider::SetCorners(const std::vector<Vector2>& corners) {
    points.clear();
    for (const Vector2 corner : corners) points.insert(points.end(), {corner.x, corner.y});
}

void PolygonCollider::FlipX() {
    for (std::size_t i = 0; i < points.size(); i += 2) points[i] = -points[i];
}
void PolygonCollider::FlipY() {
    for (std::size_t i = 1; i < points.size(); i += 2) points[i] = -points[i];
}
