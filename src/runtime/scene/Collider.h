// Areas on the island that can be tapped, and that feel when something enters them. Nothing is pushed about.
#pragma once

#include "runtime/scene/Component.h"

class Collider : public Component {
public:
    virtual bool Contains(Vector2 worldPoint) const = 0;
    // Corners in the world, in order.
    virtual std::vector<Vector2> Outline() const = 0;
    bool Overlaps(const Collider& other) const;
    bool Moves() const { return moves; }

    void OnEnabled() override;
    void OnDisabled() override;

    // All active ones at a point of the world, in the order of smaller y − 0.01·x first: front to back.
    static std::vector<Handle<Collider>> At(Vector2 worldPoint, const Scene* onlyIn = nullptr);

protected:
    // Only pairs in which at least one moves can touch.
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

// A component that hears when its object's collider touches another one, and when they part.
class IContactListener {
public:
    virtual ~IContactListener() = default;
    virtual void OnContactBegin(Collider& other) = 0;
    virtual void OnContactEnd([[maybe_unused]] Handle<Collider> other) {}
};
