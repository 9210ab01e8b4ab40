// Areas of the island that can be tapped, and that report when they touch each other. Contacts do not move anything.
#pragma once

#include "runtime/scene/Component.h"

class Collider : public Component {
public:
    virtual bool Contains(Vector2 worldPoint) const = 0;
    // Corners in world coordinates, in order.
    virtual std::vector<Vector2> Outline() const = 0;
    bool Overlaps(const Collider& other) const;
    bool Moves() const { return moves; }

    // Overrides must call these.
    void OnEnabled() override;
    void OnDisabled() override;

    // Returns all active colliders at a point of the world, from front to back: smaller y − 0.01·x first.
    static std::vector<Handle<Collider>> At(Vector2 worldPoint, const Scene* onlyIn = nullptr);

protected:
    // Two colliders can only touch if at least one of them moves.
    bool moves = false;
    DESCRIBE(Collider, Component, moves)
};

class BoxCollider : public Collider {
public:
    bool Contains(Vector2 worldPoint) const override;
    std::vector<Vector2> Outline() const override;
    void SetBox(Vector2 newOffset, Vector2 newSize) { offset = newOffset, size = newSize; }

private:
    Vector2 offset;
    Vector2 size{1, 1};
    DESCRIBE(BoxCollider, Collider, offset, size)
};

class PolygonCollider : public Collider {
public:
    bool Contains(Vector2 worldPoint) const override;
    std::vector<Vector2> Outline() const override;
    void SetCorners(const std::vector<Vector2>& corners);
    void FlipX();
    void FlipY();

private:
    std::vector<float> points;  // x, y, x, y…
    DESCRIBE(PolygonCollider, Collider, points, FlipX, FlipY)
};

// Interface of components that are notified when the collider of their object begins or stops touching another one.
class IContactListener {
public:
    virtual ~IContactListener() = default;
    virtual void OnContactBegin(Collider& other) = 0;
    virtual void OnContactEnd([[maybe_unused]] Handle<Collider> other) {}
};
